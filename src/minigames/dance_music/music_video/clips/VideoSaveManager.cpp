#include "minigames/dance_music/music_video/clips/VideoSaveManager.h"

#include "foundation/records/SavedRecord.h"

namespace RurerEdar::MusicVideo {

COMPONENT(VideoSaveManager, Component, Init)

constexpr float longestClip = 3600; // s; far beyond what can be recorded

static bool DropEndlessClips(Clips& clips) {
    const int before = clips.Counts();
    for (const SharedClip& clip : std::vector(clips.GetClips()))
        if (clip->ClipTime() < 0 || clip->ClipTime() > longestClip) clips.RemoveClip(clip);
    return clips.Counts() < before;
}

Clips VideoSaveManager::GetClip() const { return SavedRecord::Load<Clips>(key, DropEndlessClips); }

void VideoSaveManager::Init() {
    if (!clips) clips = GetClip();
}

Clips& VideoSaveManager::Loaded() {
    Init();
    return *clips;
}

void VideoSaveManager::Save(SharedClip clip) {
    Loaded().SetClip(std::move(clip));
    Save();
}

void VideoSaveManager::Save() { SavedRecord::Save(key, Loaded()); }

void VideoSaveManager::Remove(const SharedClip& clip) {
    Loaded().RemoveClip(clip);
    Save();
}

} // namespace RurerEdar::MusicVideo
