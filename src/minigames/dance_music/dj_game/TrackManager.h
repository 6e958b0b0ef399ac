#pragma once

#include "framework/audio/PlayingSound.h"
#include "minigames/dance_music/dj_game/Track.h"

namespace RurerEdar::DJGame {

/// Plays one of its tracks and calls for the notes of its chart, one a frame at most, by a clock of its own.
/// That jumps ahead when the music has played on while the game hung.
class TrackManager : public Component {
public:
    /// Each has a leaderboard; further ones are never chosen.
    static constexpr int mostTracks = 4;

    Event<float> TrackTime;         ///< a track is chosen, or the notes have jumped ahead: what is left of it
    Event<LineType, float> SetClip; ///< a note is to set out
    float OffsetTime = 0;           ///< s that a note takes for its lane

    /// Starts music and chart, and tells which track it is.
    int Init();
    /// Only chooses it.
    void PlayRandomTrack();
    /// Only the music.
    void PlayTrack();
    /// No more notes; the music goes on.
    void Finish() { playTrack = false; }
    /// Half tones above c; 0 before a track is chosen.
    int Key() const { return currentTrack ? currentTrack->key : 0; }
    /// Some have yet to set out.
    bool HasNotes() const { return currentTrack && index < currentTrack->SoundsSettings.size(); }

private:
    void OnFrame() override;
    void OnDestroyed() override;
    void OnPlayEnded();
    /// `heard` seconds of the music are over.
    void KeepUp(float heard);

    std::vector<Ref<Track>> track;
    FIELDS(track)

    Ref<Track> currentTrack;
    int randomTrackIndex = -1;
    size_t index = 0; ///< of the chart's next note
    bool playTrack = false;
    float playTime = 0; ///< s; the note clock
    int loopCount = 0;  ///< plays that have begun
    KOZ::PlayingSound audioHandler;
};

} // namespace RurerEdar::DJGame
