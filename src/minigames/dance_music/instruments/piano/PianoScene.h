#pragma once

#include "engine/draw/Camera.h"
#include "engine/ui/Canvas.h"
#include "metagame/Names.h"
#include "minigames/dance_music/instruments/piano/MelodySelect.h"
#include "minigames/dance_music/instruments/piano/MusicTask.h"
#include "minigames/dance_music/instruments/piano/PlayButton.h"
#include "minigames/dance_music/instruments/piano/Playback.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// The list of melodies and the play button.
class PianoUI : public Component {
public:
    Ref<MusicTaskModule::PlayButton> playButton;

    void Initialize(Ref<Engine::Camera> camera, Ref<INoteSheetHolder> holder);
    /// The card after that melody's, brought into view; after the last one the first.
    Ref<Transform> CardAfter(const Ref<NoteSheet>& sheet) const;

private:
    std::vector<Ref<Engine::Canvas>> canvasArray;
    std::vector<Ref<MelodySelect::NoteSheetSelectButton>> noteSheetSelectButtons;
    FIELDS(canvasArray, noteSheetSelectButtons, playButton)
};

/// Greets the child, and lets the play button start and cancel the chosen melody. Who does nothing is shown
/// that button, in a melody the key that shines, and after it another melody; after the second one the way
/// out.
class PianoSceneLogic : public Component, public INoteSheetHolder {
public:
    void Initialize(Ref<MusicTaskModule::PlayButton> button, Ref<const PianoUI> melodies);
    /// In the middle of another one only the button pulses: it ends that one.
    void PlayBeginning(const Ref<NoteSheet>& sheet) override;

protected:
    void OnCreated() override;

private:
    void PlayButton_OnClick();
    void MusicTask_OnCompleted();
    /// The play button, and once this melody has been played another one.
    IdleHint::Move WhatToPlay() const;
    /// The chosen melody was the last one that was played to its end.
    bool IsFinished() const { return finished && finished == noteSheet && !musicTask->IsActiveTask(); }

    Ref<MusicTaskModule::Playback> playback;
    Ref<MusicTaskModule::MusicTask> musicTask;
    Ref<IdleHint> playHint, keyHint, exitHint;
    Ref<Engine::SpriteRenderer> prize; ///< shows what has been played
    FIELDS(playback, musicTask, playHint, keyHint, exitHint, prize)

    Ref<MusicTaskModule::PlayButton> playButton;
    Ref<const PianoUI> melodies;
    Ref<NoteSheet> finished; ///< the last one that was played to its end
    int finishedCount = 0;
};

/// Makes the piano's UI and ties it to the scene.
class PianoSceneInitializer : public Component {
protected:
    void OnCreated() override;

private:
    Ref<Engine::Camera> camera;
    Ref<PianoSceneLogic> pianoSceneLogic;
    Ref<PianoUI> uiTemplate;
    FIELDS(camera, pianoSceneLogic, uiTemplate)
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
