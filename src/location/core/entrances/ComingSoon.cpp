#include "location/core/entrances/ComingSoon.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinController.h"
#include "foundation/records/ScenesGetter.h"
#include "framework/scenes/SceneLoader.h"

namespace Location {

using namespace Game::Scripts::CharactersModule;
using Game::Scripts::Infrastructure::ScenesGetter;
using KOZ::SceneLoader;
using KOZ::Scenes;

COMPONENT(ComingSoon, Component, GoBack)

constexpr float wavePause = 4; // s

void ComingSoon::OnStarted() {
    Get<SkeletonAnimationInitializer>()->Initialize(CharacterTransferInfo::Character);
    const auto skins = Get<SkinController>();
    skins->SetSkin(CharacterTransferInfo::SkinVariant->Clone());
    skins->SetStanding(StandingPose::Front);
    CallEvery(0.5f, wavePause, &ComingSoon::Wave);
    CallAfter(stay, &ComingSoon::GoBack);
}

void ComingSoon::Wave() {
    const auto doll = Get<Engine::SkeletonPlayer>();
    doll->Play("welcome_1", false);
    doll->GetAnimations().Add(0, "idle_1", true);
}

void ComingSoon::GoBack() {
    if (std::exchange(isLeaving, true)) return;
    const LocationType club = CharacterTransferInfo::LocationType;
    SceneLoader::SwitchToScene(
        ScenesGetter::IsHasSceneByLocation(club) ? ScenesGetter::GetSceneByLocation(club) : Scenes::Map);
}

} // namespace Location
