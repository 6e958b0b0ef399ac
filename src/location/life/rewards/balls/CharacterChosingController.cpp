#include "location/life/rewards/balls/CharacterChosingController.h"

#include "characters/closet/SkinItemButton.h"
#include "characters/dolls/MasterDolls.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "foundation/records/SaveSystem.h"
#include "framework/Utils.h"
#include "location/life/rewards/Points.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

using Common::PurchasedItemsGetter;
using Game::Scripts::CharactersModule::MasterCharacterPurchasedItem;
using Game::Scripts::SaveModule::SaveSystem;
using Roulette = CharacterChosingController;

COMPONENT(CharacterChosingController, Component)

constexpr float ballStays = 0.5f, eachPicture = 0.05f, afterglow = 1; // s
constexpr float dollBelow = 1.5f, thingAbove = 0.67f;                 // units from the roulette
constexpr float thingScale = 0.8f, thingScaleInWater = 1;

static const std::map<RewardType, ItemType> itemTypes = {
    {RewardType::DOLL, ItemType::Skin},        {RewardType::DRESS, ItemType::Dress},
    {RewardType::EARRINGS, ItemType::Earring}, {RewardType::SHOES, ItemType::Shoes},
    {RewardType::GLASSES, ItemType::Glasses},  {RewardType::BEADS, ItemType::Beads}};

void Roulette::OnShown() { ballController->ballOpened.Add(this, &Roulette::OnBallOpened); }

void Roulette::OnHidden() {
    if (ballController) ballController->ballOpened.Remove(this, &Roulette::OnBallOpened);
}

Ref<Common::ContentItem> Roulette::DrawReward() {
    if (rewardDatas.empty()) return nullptr;
    order = KOZ::Utils::Shuffle(rewardDatas);
    reward = PurchasedItemsGetter::TryGetTargetNotPurchasedContent(itemTypes.at(order.back().type));
    PurchasedItemsGetter::ClearData();
    return reward ? reward->Get<Common::ContentItem>() : nullptr;
}

void Roulette::KeepReward() {
    reward->Get<Common::ContentItem>()->SetBoughtState();
    if (reward->Get<FittingScene::SkinItemButton>())
        OnThingWon.Raise(*reward, transform->Position() + Vec3{0, thingAbove});
}

Vec3 Roulette::ThingScale() {
    const float scale = SaveSystem::OpenClub() == LocationType::WATER_CLUB ? thingScaleInWater : thingScale;
    return {scale, scale, scale};
}

void Roulette::OnBallOpened() {
    Engine::Destroy(skeletonBall, ballStays);
    Start(RandomizeReward());
}

Steps Roulette::RandomizeReward() {
    targetRewardPreview->object->SetActive(true);
    LocationSounds::PlaySound("SFX_wheel_of_fortune", false, false, 1);
    for (int cycle = 0; cycle < randomCycles; ++cycle)
        for (const RewardTypeData& entry : order) {
            targetRewardPreview->sprite = entry.img;
            co_await Seconds(eachPicture);
        }
    finalShine->Play();
    targetRewardPreview->object->SetActive(false);
    if (reward) HandOut(*reward);
    co_await Seconds(afterglow);
    targetRewardImage->object->SetActive(false);
}

void Roulette::HandOut(Object& content) {
    const Vec3 at = transform->Position();
    if (content.Get<FittingScene::SkinItemButton>()) {
        const auto holder = PlaceCopy(*outfitHolderPrefab, at, {1, 1, 1});
        OnThingGenerated.Raise(content, *holder->transform, ThingScale(), {0, thingAbove, 0});
    } else if (const auto master = content.Get<MasterCharacterPurchasedItem>())
        OnCharacterGenerated.Raise(master->Character(), {at.x, at.y - dollBelow, 0});
}

} // namespace Location
