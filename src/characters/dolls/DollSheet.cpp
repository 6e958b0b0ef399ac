#include "characters/dolls/DollSheet.h"

#include "characters/closet/SkinsDataForClub.h"
#include "characters/creator/GetRandomName.h"
#include "characters/dolls/CharacterConfig.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinController.h"
#include "characters/looks/SkinVariantSetter.h"
#include "engine/draw/Camera.h"
#include "engine/draw/TextRenderer.h"
#include "engine/skeleton/WorldSkeleton.h"

namespace Game::Scripts::CharactersModule {

COMPONENT(DollSheet, Component)

constexpr int rows = 3;
constexpr int randomDolls = 24;
constexpr float width = 22.6f, height = 12.9f; // of the sheet
constexpr float dollHeight = 7.5f;             // with her name

void DollSheet::OnStarted() {
    const Ref<Engine::Camera> camera = Engine::Camera::Main();
    camera->halfHeight =
        std::max(camera->halfHeight, width / 2 / camera->Aspect()); // all of it on narrow screens
    ShowMasters(StandingPose::Front);
}

void DollSheet::OnPointerDown(Engine::PointerEvent&) {
    for (const Ref<Object>& one : std::exchange(shown, {})) Destroy(one.Get());
    page = (page + 1) % 8;
    const StandingPose pose = page % 2 ? StandingPose::ThreeQuarters : StandingPose::Front;
    if (page < 2)
        ShowMasters(pose);
    else if (page < 4)
        ShowRandom(pose);
    else
        ShowThings(LocationType(page - 4));
}

void DollSheet::ShowMasters(StandingPose pose) {
    columns = 12;
    for (const CharacterConfig& config : CharactersSkeletonDataAssetLoader::Config().CharacterConfigs) {
        if (config.CharacterType != CharacterType::Master) continue;
        std::shared_ptr<CharacterSkin> skin = config.CharacterSkin();
        ChangeStandingTo(*skin, pose);
        Put(skin, "");
    }
}

/// Chance takes one thing of each kind, as a child may.
void DollSheet::ShowRandom(StandingPose pose) {
    columns = randomDolls / rows;
    const auto clubs = Resources::Load<LocationSkinSetter>("Characters/LocationSkinSetter");
    for (int i = 0; i < randomDolls; ++i) {
        auto skin = std::make_shared<CharacterSkin>(i, GetRandomName::GetName());
        for (const auto& item : clubs->GetSkinsDataForClubByLocation(LocationType(i % 4))->Variants())
            SkinController::Equip(*skin,
                                  item.Variants[size_t(Random::Int(0, int(item.Variants.size())))]->Skin(),
                                  item.ItemType);
        ChangeStandingTo(*skin, pose);
        Put(skin, "idle_1");
    }
}

void DollSheet::ShowThings(LocationType club) {
    const auto clubs = Resources::Load<LocationSkinSetter>("Characters/LocationSkinSetter");
    for (const auto& item : clubs->GetSkinsDataForClubByLocation(club)->Variants())
        for (const auto& thing : item.Variants)
            shown.push_back(Copy(*thing->object, things.Get(), Engine::Keep::Local));
}

void DollSheet::Put(std::shared_ptr<CharacterSkin> skin, const std::string& move) {
    const int number = int(shown.size()), column = number % columns, row = number / columns;
    const float wide = width / float(columns), high = height / rows;
    Ref<Object> made = Copy(*doll);
    made->transform->SetLocalPosition(
        {wide * (float(column) + 0.5f) - width / 2, height / 2 - high * float(row + 1) + 0.55f, 0});
    made->transform->SetScale(high / dollHeight);
    made->GetBelow<SkeletonAnimationInitializer>()->Initialize(Character::Avatar);
    made->GetBelow<SkinVariantSetter>()->SetSkinVariant(Character::Avatar, skin);
    if (!move.empty()) made->GetBelow<Engine::WorldSkeleton>()->Play(move, true);
    made->GetBelow<Engine::TextRenderer>()->text = skin->Name();
    shown.push_back(made);
}

} // namespace Game::Scripts::CharactersModule
