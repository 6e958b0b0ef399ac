#include "minigames/dance_music/instruments/piano/MusicTask.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule {

COMPONENT(MusicTask, Component, CancelTask, PointOutKey)

void MusicTask::OnCreated() {
    for (const auto& key : playableInputs) key->OnInput.Add(this, &MusicTask::PlayableInput_OnInput);
}

void MusicTask::StartTask(Ref<NoteSheet> sheet) {
    if (!sheet || sheet->notes.empty()) return;
    CancelTask();
    isActiveTask = true;
    noteSheet = std::move(sheet);
    index = 0;
    for (const auto& key : playableInputs) key->SetInteractable(false);
    Start(taskRoutine, LightNote());
}

Steps MusicTask::LightNote() {
    const RecordingNote note = noteSheet->notes[index];
    co_await Seconds(noteSheet->DurationOf(note));
    currentPlayableInput = FindKey(playableInputs, note.tone);
    if (!currentPlayableInput) {
        Log::Error(Text("no key plays note ", index + 1, " of ", noteSheet->path));
        co_return;
    }
    currentPlayableInput->SetInteractable(true);
    currentPlayableInput->SetHighlighted(true);
}

void MusicTask::PlayableInput_OnInput(PlayableInput& key) {
    if (currentPlayableInput != &key) return;
    currentPlayableInput = nullptr;
    if (++index < noteSheet->notes.size()) return Start(delayInputRoutine, LeaveKey(&key));
    isActiveTask = false;
    Start(taskRoutine, FreeKeysAfter(::Game::Scripts::PointerSystem::PointerSystem::Telling().id));
    OnCompleted.Raise();
}

/// It may lie beside the last key, on one that would sound at once.
Steps MusicTask::FreeKeysAfter(int finger) {
    while (Engine::Fingers::Holds(finger)) co_await NextFrame();
    CompleteTask();
}

Steps MusicTask::LeaveKey(Ref<PlayableInput> pressed) {
    co_await Seconds(delayForInput);
    pressed->SetInteractable(false);
    pressed->SetHighlighted(false);
    Start(taskRoutine, LightNote());
}

void MusicTask::PointOutKey() {
    if (currentPlayableInput) currentPlayableInput->PointOut();
}

void MusicTask::CancelTask() {
    Engine::Stop(taskRoutine);
    Engine::Stop(delayInputRoutine);
    CompleteTask();
}

void MusicTask::CompleteTask() {
    isActiveTask = false;
    currentPlayableInput = nullptr; // or free play on that key would take the melody up again
    for (const auto& key : playableInputs) {
        key->SetInteractable(true);
        key->SetHighlighted(false);
    }
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule
