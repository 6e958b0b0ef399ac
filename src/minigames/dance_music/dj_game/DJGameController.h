#pragma once

#include "foundation/widgets/PanelMover.h"
#include "metagame/Names.h"
#include "minigames/dance_music/dj_game/ScoreController.h"
#include "minigames/dance_music/dj_game/SoundSlider.h"
#include "minigames/dance_music/dj_game/TrackManager.h"

namespace RurerEdar::DJGame {

/// The game from its countdown, through one play of a track, to that track's leaderboard.
class DJGameController : public Component {
public:
    /// Play begins.
    void Init();
    /// Sends a note down that lane.
    void SetLine(LineType lineType, float time);
    void SetTrackTime(float time) { soundSlider->StartSlider(time); }
    /// Saves the score, pays and opens the panel, once.
    void Finish();
    void SetOffsetTime(float time);
    /// The whole pier does, for a higher multiplier, and from the last note to the tune's end.
    void Celebrate() { onCelebration.Raise(); }

private:
    IdleHint::Move ChooseButton() const;
    void CountMisses(int inARow);
    void OnShown() override;
    void OnHidden() override { links.Drop(); }
    void OnStarted() override { Start(Begin()); }
    Steps Begin();
    Steps End();

    std::vector<Ref<Line>> lines; ///< first, second, third
    std::vector<Ref<NoteButton>> notes;
    Ref<TrackManager> trackManager;
    Ref<SoundSlider> soundSlider;
    Ref<ScoreController> scoreController;
    Ref<Countdown> countdown;
    Ref<PanelMover> panelMover;
    Ref<IdleHint> hint; ///< taps with the notes for who only listens; off at first
    Event<> onCelebration;
    float offsetTime = 4; ///< s that a note takes for its lane
    FIELDS(lines, notes, trackManager, soundSlider, scoreController, countdown, panelMover, hint,
           onCelebration, offsetTime)

    int trackIndex = 0;
    int misses = 0;            ///< since the last hit
    bool shoeWinPanel = false; ///< the end has been handled
    Connections links;
};

} // namespace RurerEdar::DJGame
