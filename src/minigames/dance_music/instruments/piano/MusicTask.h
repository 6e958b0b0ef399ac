#pragma once

#include "minigames/dance_music/instruments/piano/PlayableInput.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule {

/// Lights the keys of a melody one after the other, and waits for each. Meanwhile no other key takes touches,
/// until the finger that has played the last one is lifted.
class MusicTask : public Component {
public:
    Event<> OnCompleted; ///< the last note was played; not after `CancelTask`

    /// Nothing happens without a sheet that has notes.
    void StartTask(Ref<NoteSheet> sheet);
    void CancelTask();
    /// All keys are dark and free again.
    void CompleteTask();
    /// For who touches a dark key: the lit one hops.
    void PointOutKey();
    bool IsActiveTask() const { return isActiveTask; }
    /// What is played, or was played last.
    Ref<NoteSheet> Sheet() const { return noteSheet; }
    /// The lit key; none while the next note isn't due yet.
    Ref<PlayableInput> Wanted() const { return currentPlayableInput; }

protected:
    void OnCreated() override;

private:
    void PlayableInput_OnInput(PlayableInput& key);
    Steps LightNote();
    Steps LeaveKey(Ref<PlayableInput> pressed);
    Steps FreeKeysAfter(int finger);

    float delayForInput = 0.5f; // s that a pressed key stays lit
    PlayableInputs playableInputs;
    FIELDS(delayForInput, playableInputs, OnCompleted)

    Ref<NoteSheet> noteSheet;
    Running taskRoutine, delayInputRoutine;
    size_t index = 0;
    Ref<PlayableInput> currentPlayableInput;
    bool isActiveTask = false;
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts::MusicTaskModule
