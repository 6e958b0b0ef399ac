#include "minigames/dance_music/music_video/clips/VideoSaveManager.h"

#include "foundation/records/SavedRecord.h"

namespace RurerEdar::MusicVideo {

COMPONENT(VideoSaveManager, Component, Init)

Clips VideoSaveManager::GetClip() const { return SavedRecord::Load<Clips>(key); }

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
