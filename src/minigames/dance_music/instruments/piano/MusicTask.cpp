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
    Start(taskRoutine, LightNote(nullptr));
}

Steps MusicTask::LightNote(Ref<PlayableInput> last) {
    const RecordingNote note = noteSheet->notes[index];
    const Ref<PlayableInput> next = FindKey(playableInputs, note.tone);
    const double due = Time::Now() + noteSheet->DurationOf(note);
    if (last) {
        // It sounds as long as she holds it. The same note once more waits until she lets go.
        while (Engine::Fingers::Holds(lastFinger) && (last == next || Time::Now() < due))
            co_await NextFrame();
        last->SetInteractable(false);
        co_await NextFrame(); // whoever is still on it leaves it
    }
    co_await Until([due] { return Time::Now() >= due; });
    currentPlayableInput = next;
    if (!next) co_return;
    next->SetInteractable(true);
    next->SetHighlighted(true);
}

void MusicTask::PlayableInput_OnInput(PlayableInput& key) {
    if (currentPlayableInput != &key) return;
    currentPlayableInput = nullptr;
    lastFinger = ::Game::Scripts::PointerSystem::PointerSystem::Telling().id;
    if (++index < noteSheet->notes.size()) return Start(delayInputRoutine, LeaveKey(&key));
    isActiveTask = false;
    Start(taskRoutine, FreeKeysAfter(lastFinger));
    OnCompleted.Raise();
}

/// It may lie beside the last key, on one that would sound at once.
Steps MusicTask::FreeKeysAfter(int finger) {
    while (Engine::Fingers::Holds(finger)) co_await NextFrame();
    CompleteTask();
}

Steps MusicTask::LeaveKey(Ref<PlayableInput> pressed) {
    co_await Seconds(delayForInput);
    pressed->SetHighlighted(false);
    Start(taskRoutine, LightNote(pressed));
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
