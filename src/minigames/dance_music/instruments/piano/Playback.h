#pragma once

#include "minigames/dance_music/instruments/piano/PlayableInput.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule {

/// Plays a melody on the keys by itself. Meanwhile they take no touches.
class Playback : public Component {
public:
    Event<> OnPlaybackStopOrComplete;

    /// One that runs gives way without a word.
    void StartPlayback(Ref<NoteSheet> sheet);
    /// Only its first notes, while the child may play on.
    void PlayBeginning(Ref<NoteSheet> sheet);
    void StopPlayback();
    void MarkAsCompletedOrStopped();
    bool IsPlaying() const { return isPlaying; }

private:
    void Begin(Ref<NoteSheet> sheet, size_t count);
    Steps PlayNotes(size_t count);
    /// Until so long after the last one was due, however late the frame came that noticed it.
    Engine::Wait Next(float seconds);
    void ReleaseKey();

    PlayableInputs playableInputs;
    FIELDS(playableInputs, OnPlaybackStopOrComplete)

    Ref<NoteSheet> noteSheet;
    Ref<PlayableInput> currentPlayableInput; ///< held down now
    Running playbackRoutine;
    bool isPlaying = false;
    double due = 0; ///< s of game time; the wait that runs, or was the last
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule
