#include "minigames/dance_music/instruments/piano/PianoScene.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(PianoUI, Component)
COMPONENT(PianoSceneLogic, Component)
COMPONENT(PianoSceneInitializer, Component)

constexpr float greetingPause = 0.5f; // s between its two lines

void PianoUI::Initialize(Ref<Engine::Camera> camera, Ref<INoteSheetHolder> holder) {
    for (const auto& canvas : canvasArray) canvas->SetCamera(camera);
    for (const auto& button : noteSheetSelectButtons) button->Initialize(holder);
}

void PianoSceneLogic::OnCreated() {
    musicTask->OnCompleted.Add(this, &PianoSceneLogic::MusicTask_OnCompleted);
    const std::vector<std::string> greeting{"variduv_53", "variduv_54"};
    AudioController::Play(greeting).SetGroup(StreamGroup::VOICE).SetIntervals({0, greetingPause}).Play();
}

void PianoSceneLogic::Initialize(Ref<MusicTaskModule::PlayButton> button) {
    playButton = std::move(button);
    playButton->OnClick.Add(this, &PianoSceneLogic::PlayButton_OnClick);
    using Move = IdleHint::Move;
    playHint->Choose = [this] { return musicTask->IsActiveTask() ? Move{} : Move{playButton->transform}; };
    keyHint->Choose = [this] {
        const auto key = musicTask->Wanted();
        return key ? Move{key->transform} : Move{};
    };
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
    if (musicTask->IsActiveTask()) return;
    playback->PlayBeginning(sheet);
    playButton->Pulse();
}

void PianoSceneLogic::MusicTask_OnCompleted() {
    playButton->SetPlaying(false);
    prize->SetSprite(musicTask->Sheet()->picture);
}

void PianoSceneInitializer::OnCreated() {
    const Ref<PianoUI> ui = Copy(*uiTemplate);
    pianoSceneLogic->Initialize(ui->playButton);
    ui->Initialize(camera, pianoSceneLogic);
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
