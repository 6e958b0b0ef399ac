#include "metagame/map/MapController.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/device/Preferences.h"
#include "engine/input/Fingers.h"
#include "foundation/sounds/VoicePlayer.h"
#include "framework/scenes/SceneLoader.h"
#include "framework/services/DelayedCallHandler.h"
#include "location/core/scene/ClubLessons.h"

namespace Map {

using KOZ::AudioController;
using KOZ::SceneLoader;

COMPONENT(MapController, Component, SportClub, RurerEdar, WaterClub, ArtClub)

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

/// Where her first doll waits for her; later each time another one.
Game::Tutorial::IdleHint::Move MapController::Suggest() {
    if (goToClub) return {};
    if (hint->Shown().point) return hint->Shown();
    const bool isNew = !Engine::Preferences::Has(Location::ClubLessons::playingWithHer);
    return {(isNew ? firstClub : NextClub())->object->Find("Point")->transform};
}

Ref<Engine::Button> MapController::NextClub() {
    if (!suggested) {
        suggested = Random::Int(0, int(clubButtons.size()));
        World::onQuit.AddOnce(+[] { suggested.reset(); });
    }
    return clubButtons[(*suggested)++ % clubButtons.size()];
}

void MapController::Choose(std::string_view voice, KOZ::Scenes club) {
    if (std::exchange(goToClub, true)) return;
    AudioController::PlaySound(click);
    const float speaks = Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo(voice).TimeLeft();
    const auto enter = [club] {
        if (!SceneLoader::IsLoadingLevel()) SceneLoader::SwitchToScene(club); // else she is on another way
    };
    leaving = KOZ::DelayedCallHandler::DelayedCall({this, enter}, speaks);
    for (const auto& button : clubButtons) button->SetInteractable(false);
}

} // namespace Map
