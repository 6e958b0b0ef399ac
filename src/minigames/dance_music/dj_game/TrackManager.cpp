/*
 * Runs the music and, beside it, a note clock that adds up frame times. Notes set out when that
 * clock reaches their time. KeepUp compares it with what has been heard and only ever moves it
 * forward, also at the end of each play.
 */
#include "minigames/dance_music/dj_game/TrackManager.h"

#include "framework/audio/AudioControllerBase.h"

namespace RurerEdar::DJGame {

COMPONENT(TrackManager, Component)

constexpr float headStart = 0.9f;  // of a note's travel time: so far the note clock is ahead of the music
constexpr float longestLag = 0.1f; // s behind that

int TrackManager::Init() {
    PlayRandomTrack();
    // With an OffsetTime of 4 the clock starts at 3.6, so a note with Time 5 sets out 1.4 s into
    // the music.
    playTime += headStart * OffsetTime;
    playTrack = true;
    PlayTrack();
    return randomTrackIndex;
}

void TrackManager::PlayRandomTrack() {
    randomTrackIndex = Random::Int(0, std::min(int(track.size()), mostTracks));
    currentTrack = track.at(size_t(randomTrackIndex));
    TrackTime.Raise(currentTrack->SoundTime());
}

void TrackManager::PlayTrack() {
    if (!currentTrack) return;
    audioHandler = KOZ::AudioControllerBase::Play(currentTrack->Sound).LikeMusic().Start();
    audioHandler.OnComplete({this, &TrackManager::OnPlayEnded});
    ++loopCount;
}

void TrackManager::OnPlayEnded() {
    KeepUp(float(loopCount) * currentTrack->SoundTime());
    // loopCount is at least 1 here, so a LoopCount of 0 or less never matches and the music
    // repeats.
    if (loopCount == currentTrack->LoopCount)
        Finish();
    else
        PlayTrack();
}

void TrackManager::OnFrame() {
    if (!playTrack) return;
    playTime += Time::Delta();
    // Earlier plays count in full: 10 s into the third play of a 60 s tune, 130 s are over.
    KeepUp(float(loopCount - 1) * currentTrack->SoundTime() + audioHandler.Time());
    if (!HasNotes()) return;
    const TimelineSettings next = currentTrack->SoundsSettings[index];
    if (playTime < next.Time) return;
    ++index;
    SetClip.Raise(next.Type, 0);
}

void TrackManager::KeepUp(float heard) {
    // With an OffsetTime of 4 and 10 s heard, 13.6 is due: a clock at 13.4 jumps there, one at
    // 13.55 is left alone.
    const float due = headStart * OffsetTime + heard;
    if (due - playTime <= longestLag) return;
    playTime = due;
    // Negative from the second play on, when the slider is not to be started again.
    if (const float left = currentTrack->SoundTime() - heard; left >= 0) TrackTime.Raise(left);
}

void TrackManager::OnDestroyed() {
    if (audioHandler.IsPlaying()) audioHandler.Stop();
}

} // namespace RurerEdar::DJGame
