#pragma once

#include "foundation/Kinds.h"
#include "foundation/economy/ResourceBilling.h"
#include "framework/scenes/Scenes.h"
#include "location/core/TouchChecker.h"

namespace Location {

/// A door to another scene. It is opened once, for diamonds, and stays open. While a doll waits at an
/// entrance, it takes no taps.
class RoomEnterController : public Component, public ITapHitPriority {
public:
    static inline Event<CabinetType> onOpen;

    int HitIndexTap() const override { return indexTap; }

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    void OnTouchUp();
    bool IsOpen() const;
    void Buy();

    int indexTap = 0;
    KOZ::Scenes scene = KOZ::Scenes::None;
    CabinetType type = CabinetType::NONE; ///< under this it is remembered
    Ref<Object> price;                    ///< the sign with it, while the door is locked
    Ref<GameResources::ResourceBilling> resourceBilling;
    FIELDS(indexTap, scene, type, price, resourceBilling)

    bool isBlocked = false;
    Connections links;
};

} // namespace Location
