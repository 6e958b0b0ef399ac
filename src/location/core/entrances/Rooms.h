#pragma once

#include "engine/draw/TextRenderer.h"
#include "engine/physics/Collider.h"
#include "engine/tween/Tween.h"
#include "foundation/economy/ResourceBilling.h"
#include "framework/scenes/Scenes.h"
#include "location/core/TouchChecker.h"
#include "location/core/entrances/RoomsActivation.h"

namespace Location {

/// A door to another scene. A tap opens it for diamonds, once and for all; the next one leads through it. One
/// without a price is open. Its signs and its panel may be none.
class RoomEnterController : public Component, public ITapHitPriority {
public:
    using Needs = Engine::Companions<RoomEnterActivator>;

    int HitIndexTap() const override { return indexTap; }

    /// What a tap does.
    void Action();
    /// False, and nothing changes, with too few diamonds.
    bool TryToBuy();
    void GoToScene();
    /// Unlocks or locks it, with its signs; keeps nothing.
    void Activate(bool activate);
    void ShowPanel(bool show);

    /// For the events of its price: goes through in 3 s, or takes the panel away.
    void EnterSuccess();
    void EnterFailure() { ShowPanel(false); }

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override { TouchChecker::endTap.Remove(this, &RoomEnterController::OnTouchUp); }

private:
    void OnTouchUp();

    int indexTap = 0;
    KOZ::Scenes scene = KOZ::Scenes::None;
    Ref<GameResources::ResourceBilling> resourceBilling;
    Ref<Object> price;                   ///< the sign with it, while the door is locked
    Ref<Engine::TextRenderer> priceText; ///< on that sign
    Ref<Transform> playButton;           ///< a sign that goes to the middle when the door opens
    Ref<Object> panel;
    Ref<Engine::Collider> coll; ///< on while the panel is shown
    FIELDS(indexTap, scene, resourceBilling, price, priceText, playButton, panel, coll)

    bool active = false, panelShowed = false;
    float playButtonStartPos = 0; ///< its height
    Engine::Tween panelScaling;
};

} // namespace Location
