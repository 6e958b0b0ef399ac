#include "metagame/map/MapController.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/device/Preferences.h"
#include "engine/input/Fingers.h"
#include "foundation/records/ScenesGetter.h"
#include "foundation/sounds/VoicePlayer.h"
#include "framework/scenes/SceneLoader.h"
#include "framework/services/DelayedCallHandler.h"
#include "location/core/scene/ClubLessons.h"

namespace Map {

using Game::Scripts::Infrastructure::ScenesGetter;
using KOZ::AudioController;
using KOZ::SceneLoader;

namespace Preferences = Engine::Preferences;

COMPONENT(MapController, Component, SportClub, RurerEdar, WaterClub, ArtClub)

constexpr auto lastClubKey = "LastClub";

void MapController::OnShown() { Engine::Fingers::TakeSeveral(false); }

void MapController::OnHidden() {
    Engine::Fingers::TakeSeveral(true);
    Engine::Stop(leaving);
}

void MapController::OnStarted() {
    AudioController::PlayVoice("variduv_1");
    Game::Scripts::CharactersModule::CharacterTransferInfo::Reset();
    tutorial->Init();
    hint->Choose = [this] { return Suggest(); };
    hint->IsInVain = [](const Engine::Finger&) { return true; }; // else she would be in a club
}

/// Where her first doll waits for her; later the one after her last club: who follows the hand comes to know
/// all of them.
Game::Tutorial::IdleHint::Move MapController::Suggest() const {
    if (goToClub) return {};
    const bool isNew = !Preferences::Has(Location::ClubLessons::playingWithHer);
    return {(isNew ? firstClub : NextClub())->object->Find("Point")->transform};
}

Ref<Engine::Button> MapController::NextClub() const {
    const int count = int(clubButtons.size());
    const int last = Preferences::GetIntWithin(lastClubKey, 0, count - 1).value_or(0);
    return clubButtons[size_t((last + 1) % count)];
}

void MapController::Choose(std::string_view voice, LocationType club) {
    if (std::exchange(goToClub, true)) return;
    Preferences::SetInt(lastClubKey, int(club));
    AudioController::PlaySound(click);
    const float speaks = Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo(voice).TimeLeft();
    const auto enter = [scene = ScenesGetter::GetSceneByLocation(club)] {
        if (!SceneLoader::IsLoadingLevel()) SceneLoader::SwitchToScene(scene); // else she is on another way
    };
    leaving = KOZ::DelayedCallHandler::DelayedCall({this, enter}, speaks);
    for (const auto& button : clubButtons) button->SetInteractable(false);
}

} // namespace Map
