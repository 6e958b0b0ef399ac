#include "minigames/dance_music/instruments/piano/Playback.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule {

COMPONENT(Playback, Component, StartPlayback, StopPlayback, MarkAsCompletedOrStopped)

constexpr float delta = 0.05f;     // s of silence at the end of each note
constexpr size_t beginning = 4;    // notes
constexpr double longestLag = 0.1; // s; after a hang no notes tumble over each other

void Playback::StartPlayback(Ref<NoteSheet> sheet) {
    for (const auto& key : playableInputs) key->SetInteractable(false);
    const size_t count = sheet->notes.size();
    Begin(std::move(sheet), count);
}

void Playback::PlayBeginning(Ref<NoteSheet> sheet) { Begin(std::move(sheet), beginning); }

void Playback::Begin(Ref<NoteSheet> sheet, size_t count) {
    ReleaseKey();
    noteSheet = std::move(sheet);
    Start(playbackRoutine, PlayNotes(count));
}

Steps Playback::PlayNotes(size_t count) {
    isPlaying = true;
    due = Time::Now();
    for (const RecordingNote& note :
         std::span(noteSheet->notes).first(std::min(count, noteSheet->notes.size()))) {
        currentPlayableInput = FindKey(playableInputs, note.tone);
        if (currentPlayableInput) currentPlayableInput->Press();
        co_await Next(noteSheet->DurationOf(note) - delta);
        ReleaseKey();
        co_await Next(delta);
    }
    MarkAsCompletedOrStopped();
}

Engine::Wait Playback::Next(float seconds) {
    const double now = Time::Now();
    if (now - due > longestLag) due = now;
    due += seconds;
    return Seconds(float(due - now));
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
