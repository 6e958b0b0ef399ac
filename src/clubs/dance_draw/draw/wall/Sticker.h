#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/core/Places.h"
#include "location/life/things/held/HeldItem.h"

namespace Location::DrawClub {

/// What a sticker shows.
class StickerController : public AStartTakerInializator {
public:
    static constexpr int noPoster = -1;

    Color stickerColor; ///< of its scraps; for a poster the shredder seeks it
    int ID = noPoster;  ///< of the saved poster, which is shredded with it

    Ref<Engine::Sprite> StickerRenderer() const { return Get<Engine::SpriteRenderer>()->sprite; }
    /// Its touch area grows with the picture.
    void SetStickerRenderer(Ref<Engine::Sprite> picture);

    FIELDS(stickerColor, ID)
};

/// A sticker or poster: for the wall, a doll's hand, the basket and the shredder. Its words can be read
/// everywhere.
class StickerActivity : public HeldItem {
public:
    void Action(ActivityTaker* place) override;
    void OnDragEnd() override;
    void BackOnStart() override;
    void SetMaskInteraction(Engine::MaskInteraction mode) override;
    /// A new one flies over everything to this point of the wall, which is its home.
    void FlyTo(ActivityTaker& wall, Vec3 point, float seconds);

protected:
    void OnStarted() override;
    void OnLateFrame() override;
    void Initialize() override;
    const ItemRules& Rules() const override;

private:
    void SetOwnDragArea() { SetDragArea({overrideMINx, overrideMAXx, overrideMINy, overrideMAXy}); }

    Ref<StickerController> stickerController;
    /// How far it can be dragged, in the world.
    float overrideMINx = Area().xMIN, overrideMAXx = Area().xMAX;
    float overrideMINy = Area().yMIN, overrideMAXy = Area().yMAX;
    std::optional<Vec3> landingPoint;
    FIELDS(stickerController, overrideMAXx, overrideMINx, overrideMAXy, overrideMINy)
};

} // namespace Location::DrawClub
