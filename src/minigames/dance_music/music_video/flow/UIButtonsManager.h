#pragma once

#include "engine/tween/ScaleShake.h"
#include "engine/ui/Control.h"
#include "foundation/widgets/PanelMover.h"

namespace RurerEdar::MusicVideo {

class MusicVideoController;
class MusicVideoTutorial;
class PlayVideoController;

/// The buttons that record and play. In the lesson each acts only at its step.
class UIButtonsManager : public Component {
public:
    void Record();
    void StopRecord();
    void Play();
    void Pause();
    /// Rewinds. Its button waits until something has been played.
    void ResetClip();
    void ClearClip();
    /// All can be pressed.
    void ResetButton();
    /// Tells the player to press the record button. In the lesson that is said by its step.
    void PlaySound();

    void OnCreated() override;

private:
    Ref<MusicVideoController> musicVideoController;
    Ref<PlayVideoController> playVideoController;
    Ref<Engine::Button> recording, playClip, pauseClip, resetTrack, clearTrack;
    Ref<Engine::Button> stopRecord; ///< may be none: the recorder slides in one of its own
    Ref<PanelMover> panelMoverAnimation;
    Ref<MusicVideoTutorial> musicVideoTutorial;
    FIELDS(musicVideoController, playVideoController, recording, stopRecord, playClip, pauseClip, resetTrack,
           clearTrack, panelMoverAnimation, musicVideoTutorial)

    Engine::ScaleShake hop{{0.25f, 0.25f, 0}, 0.6f, 5};
};

} // namespace RurerEdar::MusicVideo
