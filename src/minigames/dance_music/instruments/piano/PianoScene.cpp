#include "minigames/dance_music/instruments/piano/PianoScene.h"

#include "metagame/tutorials/VainTaps.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(PianoUI, Component)
COMPONENT(PianoSceneLogic, Component)
COMPONENT(PianoSceneInitializer, Component)

using Move = IdleHint::Move;

constexpr float greetingPause = 0.5f; // s between its two lines
constexpr int enoughMelodies = 2;     // then the hand leads out, or who only follows it would never leave

void PianoUI::Initialize(Ref<Engine::Camera> camera, Ref<INoteSheetHolder> holder) {
    for (const auto& canvas : canvasArray) canvas->SetCamera(camera);
    for (const auto& button : noteSheetSelectButtons) button->Initialize(holder);
}

Ref<Transform> PianoUI::CardAfter(const Ref<NoteSheet>& sheet) const {
    const auto& cards = noteSheetSelectButtons;
    const auto played =
        std::ranges::find_if(cards, [&](const auto& card) { return card->Melody() == sheet; });
    const auto& next = cards.at(size_t(played - cards.begin() + 1) % cards.size());
    next->GetAbove<Engine::ScrollView>()->Reveal(*Engine::Rectangle::Of(*next->object));
    return next->transform;
}

void PianoSceneLogic::OnCreated() {
    musicTask->OnCompleted.Add(this, &PianoSceneLogic::MusicTask_OnCompleted);
    const std::vector<std::string> greeting{"variduv_53", "variduv_54"};
    AudioController::Play(greeting).SetGroup(StreamGroup::VOICE).SetIntervals({0, greetingPause}).Play();
}

void PianoSceneLogic::Initialize(Ref<MusicTaskModule::PlayButton> button, Ref<const PianoUI> melodies) {
    this->melodies = std::move(melodies);
    playButton = std::move(button);
    playButton->OnClick.Add(this, &PianoSceneLogic::PlayButton_OnClick);
    playHint->Choose = [this] { return WhatToPlay(); };
    Tutorial::IgnoreTouchesOfNothing(*playHint);
    keyHint->Choose = [this] {
        const auto key = musicTask->Wanted();
        return key ? Move{key->transform} : Move{};
    };
    exitHint->Choose = [this] { return IsFinished() ? Move{exitHint->transform} : Move{}; };
}

IdleHint::Move PianoSceneLogic::WhatToPlay() const {
    if (musicTask->IsActiveTask()) return {};
    if (!IsFinished()) return {playButton->transform};
    if (exitHint->IsShown()) return {};
    return {melodies->CardAfter(finished), nullptr, "variduv_54"};
}

void PianoSceneLogic::PlayButton_OnClick() {
    if (playback->IsPlaying()) playback->StopPlayback();
    if (musicTask->IsActiveTask())
        musicTask->CancelTask();
    else
        musicTask->StartTask(noteSheet);
    playButton->SetPlaying(musicTask->IsActiveTask());
}

void PianoSceneLogic::PlayBeginning(const Ref<NoteSheet>& sheet) {
    if (!musicTask->IsActiveTask()) playback->PlayBeginning(sheet);
    playButton->Pulse();
}

void PianoSceneLogic::MusicTask_OnCompleted() {
    playButton->SetPlaying(false);
    finished = musicTask->Sheet();
    if (++finishedCount == enoughMelodies) exitHint->object->SetActive(true);
    prize->SetSprite(finished->picture);
}

void PianoSceneInitializer::OnCreated() {
    const Ref<PianoUI> ui = Copy(*uiTemplate);
    pianoSceneLogic->Initialize(ui->playButton, ui);
    ui->Initialize(camera, pianoSceneLogic);
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
