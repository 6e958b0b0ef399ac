/*
 * Connects the picture with the rest of the painting scene. `Initialize` subscribes to the puzzle,
 * whose events are passed on with a sound; `LoadProgress` comes after it, once those who listen to
 * this class have subscribed. Until the picture is complete, leaving, pausing and quitting save it
 * as unfinished. Completion from either source ends in `HandleComplete`.
 */
#include "minigames/drawing_art/numbers_painting/Game.h"

#include "engine/device/Preferences.h"
#include "foundation/sounds/PlayEffect.h"
#include "foundation/sounds/VoicePlayer.h"
#include "framework/scenes/SceneLoader.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"
#include "minigames/drawing_art/numbers_painting/StaticData.h"
#include "minigames/drawing_art/numbers_painting/picture/PaintingWriter.h"

namespace Game::DrawClub::NumbersPainting {

using ::Game::Scripts::Services::VoicePlayer;
using KOZ::AudioController;
using KOZ::SceneLoader;

COMPONENT(Game, Component, Handle)

namespace {

constexpr float replayTime = 2;    // s
constexpr float admireTime = 0.5f; // s in which she sees what she has just finished

} // namespace

void Game::Initialize(Ref<Puzzle> toPaint) {
    puzzle = std::move(toPaint);
    puzzle->OnPuzzlePartColored.Add(this, [this](int number) {
        PlayEffect(AudioMaterials::COMPLETE_COLOR_PART); // once for all the regions of a bucket
        OnPartColored.Raise(number);
    });
    puzzle->OnNumberColored.Add(this, [this](int number) {
        PlayEffect(AudioMaterials::COMPLETE_COLOR_NUMBER);
        OnNumberColored.Raise(number);
    });
    puzzle->OnCompleted.Add(this, [this] {
        // Counts only what is finished in play; a picture that was opened finished goes past this
        // line.
        ++StaticData::FinishedPictures;
        HandleComplete(GameCompletionType::FromGameProcess);
    });
    puzzle->PaintingWriter->OnCompletedPictureLoaded.Add(
        this, [this] { HandleComplete(GameCompletionType::FromInitialization); });
}

void Game::LoadProgress() { puzzle->PaintingWriter->LoadProgress(); }

// The number is stored and the picture switched before the event, so a listener that asks `ID()`
// gets the new number.
void Game::ChangeNumber(int number) {
    colorID = number;
    puzzle->ChangeColouringPart(number);
    OnNumberChanged.Raise(number);
}

void Game::Handle() {
    // Another press while the scene is already changing neither saves nor switches again.
    if (SceneLoader::IsLoadingLevel()) return;
    SaveUnfinished();
    SceneLoader::SwitchToScene(KOZ::Scenes::NumbersPainting_SelectPicture);
}

void Game::OnAppPaused(bool paused) {
    if (paused) SaveUnfinished();
}

void Game::SaveUnfinished() {
    // Pausing and quitting can come while there is no puzzle, before `Initialize` or when none
    // could be made. A completed picture is left alone, or the `false` would replace its finished
    // state.
    if (puzzle && !isCompleted) puzzle->PaintingWriter->SaveProgress(false);
}

void Game::HandleComplete(GameCompletionType type) {
    AudioController::PlaySound(AudioMaterials::COMPLETE_PAINTING);
    VoicePlayer::PlayVoiceAsSolo("variduv_21");
    // Set before the event, so listeners already find `IsCompleted()` true.
    isCompleted = true;

    // Lives until the function returns, so it spans both the save and the reward that
    // `CompleteGameState` pays inside `OnCompleted`.
    const Engine::Preferences::Group pictureAndReward;
    puzzle->PaintingWriter->SaveProgress(true); // before the replay makes it white
    const bool isNew = type == GameCompletionType::FromGameProcess;
    puzzle->PaintingWriter->PlayVideo(replayTime, isNew ? admireTime : 0);
    OnCompleted.Raise(type);
}

} // namespace Game::DrawClub::NumbersPainting
