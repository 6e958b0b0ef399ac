#include "minigames/dance_music/dj_game/TrackManager.h"

#include "framework/audio/AudioControllerBase.h"

namespace RurerEdar::DJGame {

COMPONENT(TrackManager, Component)

constexpr float headStart = 0.9f; // of a note's travel time: so far the note clock is ahead of the music

int TrackManager::Init() {
    PlayRandomTrack();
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
    if (loopCount == currentTrack->LoopCount)
        Finish();
    else
        PlayTrack();
}

void TrackManager::OnFrame() {
    if (!playTrack || !HasNotes()) return;
    playTime += Time::Delta();
    const TimelineSettings next = currentTrack->SoundsSettings[index];
    if (playTime < next.Time) return;
    ++index;
    SetClip.Raise(next.Type, 0);
}

void TrackManager::OnDestroyed() {
    if (audioHandler.IsPlaying()) audioHandler.Stop();
}

} // namespace RurerEdar::DJGame
