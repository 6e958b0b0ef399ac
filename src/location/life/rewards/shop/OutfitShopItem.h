#pragma once

#include "characters/looks/StandingPose.h"
#include "engine/draw/SpriteRenderer.h"
#include "location/core/MovableActivity.h"

namespace Location {

/// Says which thing to wear a shop item is, and shows it.
class OutfitShopController : public Component {
public:
    void Initialize(::ItemType type, const std::string& skin, Ref<Engine::Sprite> picture);

    ::ItemType ItemType() const { return itemType; }
    const std::string& SkinName() const { return skinName; }
    Ref<Engine::Sprite> Picture() const { return spriteRenderer->sprite; }
    /// Its skin for a doll who is seen from there.
    std::string GetTargetStandingSkin(Game::Scripts::CharactersModule::StandingPose pose) const;

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    float pictureSize = 0; ///< units across, so that earrings are as easy to see as a dress; 0: as drawn
    ::ItemType itemType{};
    std::string skinName;
    FIELDS(spriteRenderer, pictureSize, itemType, skinName)
};

/// Something to wear that can be dragged. A doll of the player's puts it on for good, and it is used up; a
/// shop's shelf or mannequin becomes its home.
class OutfitShopItemActivity : public MovableActivity {
public:
    static inline Event<Object&> onAdd;    ///< it came onto a shelf or mannequin
    static inline Event<Object&> onRemove; ///< it left that, or a doll has put it on

    /// As what it counts for places.
    void SetKindFor(ItemType type);

    /// It hangs on no shelf or mannequin, and no doll has put it on.
    bool IsLoose() const { return IsCanMove && !startTaker; }
    /// Flies to that shelf or mannequin. Under a finger it does so once it is dropped on nothing.
    void HangOn(ActivityTaker& place);

    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    /// To its shelf or mannequin, which holds it again; else to where it appeared, also if that has moved on.
    void BackOnStart() override;

protected:
    void OnCreated() override;
    void Initialize() override;
    void PlayStartDragSound() override;

private:
    void SettleOn(ActivityTaker& place, float scale);
    void UseUp(ActivityTaker& doll);

    Event<> onSettled; ///< on a shelf or mannequin
    FIELDS(onSettled)

    Vec3 startLocalPosition;
};

} // namespace Location
