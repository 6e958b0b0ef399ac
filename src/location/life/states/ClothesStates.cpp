#include "characters/fitting/FittingManager.h"
#include "characters/looks/SkinController.h"
#include "foundation/records/SaveSystem.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/rewards/shop/OutfitShopItem.h"
#include "location/life/states/GenericStates.h"
#include "location/life/states/PersonageStates.h"
#include "location/life/states/StateComponents.h"
#include "location/life/things/outfits/OutfitVariantActivity.h"
#include "location/life/wishes/PersonageWishController.h"

// What a doll of the player's puts on. The thing itself goes back at once; masters keep their own looks.

namespace Location {
namespace {

using Game::Scripts::CharactersModule::StandingPose;
using OwnDolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

class AClothesState : public AActivityState {
public:
    using AActivityState::AActivityState;

protected:
    /// For good. Only these go into her stored record, since the hair that she wears may be a wig.
    void PutOn(const std::vector<OutfitVariant>& pieces) {
        SkinController& skins = *doll.skinsController;
        FittingScene::FittingManager::OwnGifts(*skins.Skin());
        auto dolls = OwnDolls::Load();
        const auto stored = dolls.GetSkinByID(skins.SkinIndex());
        for (const OutfitVariant& piece : pieces) {
            if (piece.itemType == ItemType::Shoes) GiveBackLentShoes();
            skins.Equip(piece.skinName, piece.itemType);
            SkinController::Equip(*stored, piece.skinName, piece.itemType);
        }
        if (!std::ranges::count(dolls.CharactersSkins, stored)) return skins.SaveSkin();
        ChangeStandingTo(*stored, StandingPose::ThreeQuarters); // as the pieces are
        OwnDolls::Save(dolls);
    }

    /// Unless she is walking, she shows herself for a while.
    void ShowNewLooks(bool isHappy) {
        doll.propsController->RemoveProps();
        if (doll.movementController->isMoving) return;
        Show(isHappy ? Move::ThenIdle : Move::Idle, ActionsTypes::HAPPY, Random::Int(0, 3));
        doll.CarryOn(3, 7);
    }

private:
    void GiveBackLentShoes() {
        if (const auto lent = doll.takerComponent->TryToFindActivity(ActivityType::BOWLING_SHOES))
            doll.takerComponent->Release(*lent);
    }
};

class OutfitActivityState : public AClothesState {
public:
    using AClothesState::AClothesState;

    void Play(MovableActivity& item) override {
        if (!doll.IsAvatar()) return;
        const bool isWished = IsWished(item);
        if (isWished) doll.AddResources();
        if (const auto mannequin = MannequinOf(item)) {
            PutOn(mannequin->GetVariantForPersonage());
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
        if (!doll.IsAvatar()) return;
        if (IsWished(item))
            doll.AddResources();
        else
            doll.wishController->DropWish();
        if (const auto piece = item.Get<OutfitShopController>())
            PutOn({{piece->ItemType(), piece->GetTargetStandingSkin(StandingPose::ThreeQuarters), {}}});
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
