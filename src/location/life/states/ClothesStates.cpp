#include "characters/looks/SkinController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/life/rewards/shop/OutfitShopItem.h"
#include "location/life/states/GenericStates.h"
#include "location/life/states/PersonageStates.h"
#include "location/life/states/StateComponents.h"
#include "location/life/things/outfits/OutfitVariantActivity.h"
#include "location/life/wishes/PersonageWishController.h"

// What a doll of the player's puts on. The thing itself goes back at once; masters keep their own looks.

namespace Location {
namespace {

class AClothesState : public AActivityState {
public:
    using AActivityState::AActivityState;

protected:
    /// Unless she is walking, she shows herself for a while.
    void ShowNewLooks(bool isHappy) {
        doll.skinsController->ApplySkin();
        if (doll.movementController->direction == 1) doll.skinsController->Flip();
        if (doll.movementController->isMoving) return;
        Show(isHappy ? Move::ThenIdle : Move::Idle, ActionsTypes::HAPPY, Random::Int(0, 3));
        doll.CarryOn(3, 7);
    }
};

class OutfitActivityState : public AClothesState {
public:
    using AClothesState::AClothesState;

    void Play(MovableActivity& item) override {
        if (!doll.IsAvatar()) return;
        const bool isWished = IsWished(item);
        if (isWished) {
            doll.AddResources();
            doll.wishController->StartRestartWish(true);
        } else
            doll.wishController->StopResetWish();
        if (const auto mannequin = MannequinOf(item)) {
            for (const OutfitVariant& piece : mannequin->GetVariantForPersonage())
                doll.skinsController->Equip(piece.skinName, piece.itemType);
            doll.skinsController->SaveSkin();
            mannequin->GetRandomOutfitsForAvatar();
        }
        ShowNewLooks(isWished);
    }

private:
    static Ref<OutfitVariantController> MannequinOf(const MovableActivity& item) {
        const auto outfit = item.Get<OutfitVariantActivity>();
        return outfit ? outfit->controller : item.Get<OutfitVariantController>();
    }
};

/// It is not saved.
class WigActivityState : public AClothesState {
public:
    using AClothesState::AClothesState;

    void Play(MovableActivity& item) override {
        if (!doll.IsAvatar()) return;
        if (const auto wig = item.Get<WigController>(); wig && !wig->outfitVariant.skinName.empty())
            doll.skinsController->Equip(wig->outfitVariant.skinName, ItemType::Hair);
        ShowNewLooks(false);
    }
};

/// One piece out of a ball or a shop.
class ShopOutfitActivityState : public AClothesState {
public:
    using AClothesState::AClothesState;

    void Play(MovableActivity& item) override {
        using Game::Scripts::CharactersModule::StandingPose;
        if (!doll.IsAvatar()) return;
        if (IsWished(item)) doll.AddResources();
        doll.CancelWish();
        if (const auto piece = item.Get<OutfitShopController>()) {
            const std::string skin = piece->GetTargetStandingSkin(StandingPose::ThreeQuarters);
            doll.skinsController->Equip(skin, piece->ItemType());
            doll.skinsController->SaveSkin();
        }
        ShowNewLooks(false);
    }
};

class ClothesBreakState : public AActivityState {
public:
    using AActivityState::AActivityState;

    void Play(MovableActivity&) override { doll.StopDelayBreakActivityCoroutine(); }
};

} // namespace

void AddClothesStates() {
    auto& things = PersonageActivitiesSatesController::table;
    things.Add<OutfitActivityState, ClothesBreakState>({ActivityType::OUTFIT});
    things.Add<WigActivityState, ClothesBreakState>({ActivityType::WIG});
    things.Add<ShopOutfitActivityState, ClothesBreakState>(
        {ActivityType::SHOP_OUTFIT, ActivityType::SHOP_ACCESSORY});
}

} // namespace Location
