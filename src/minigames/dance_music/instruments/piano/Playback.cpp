#include "minigames/dance_music/instruments/piano/Playback.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule {

COMPONENT(Playback, Component, StartPlayback, StopPlayback, MarkAsCompletedOrStopped)

constexpr float delta = 0.05f; // s of silence at the end of each note

void Playback::StartPlayback(Ref<NoteSheet> sheet) {
    ReleaseKey();
    noteSheet = std::move(sheet);
    for (const auto& key : playableInputs) key->SetInteractable(false);
    Start(playbackRoutine, PlayNotes());
}

Steps Playback::PlayNotes() {
    isPlaying = true;
    for (const RecordingNote& note : noteSheet->notes) {
        currentPlayableInput = FindKey(playableInputs, note.tone);
        if (currentPlayableInput) currentPlayableInput->Press();
        co_await Seconds(noteSheet->DurationOf(note) - delta);
        ReleaseKey();
        co_await Seconds(delta);
    }
    MarkAsCompletedOrStopped();
}

void Playback::ReleaseKey() {
    if (const auto key = std::exchange(currentPlayableInput, nullptr)) key->Cancel();
}

void Playback::StopPlayback() {
    Engine::Stop(playbackRoutine);
    ReleaseKey();
    MarkAsCompletedOrStopped();
}

void Playback::MarkAsCompletedOrStopped() {
    isPlaying = false;
    for (const auto& key : playableInputs) key->SetInteractable(true);
    OnPlaybackStopOrComplete.Raise();
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule
