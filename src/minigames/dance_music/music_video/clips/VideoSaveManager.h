#pragma once

#include "minigames/dance_music/music_video/clips/Clip.h"

namespace RurerEdar::MusicVideo {

/// Keeps the clips on the device. They are read once a visit; each change writes all of them.
class VideoSaveManager : public Component {
public:
    /// What the store holds now.
    Clips GetClip() const;
    /// Reads the store, unless that has been done.
    void Init();
    void Save(SharedClip clip);
    void Save();
    void Remove(const SharedClip& clip);
    int GetClipsCount() { return Loaded().Counts(); }
    const std::vector<SharedClip>& GetClips() { return Loaded().GetClips(); }

private:
    Clips& Loaded();

    std::string key = "DanceVideos";
    std::optional<Clips> clips;
    FIELDS(key)
};

} // namespace RurerEdar::MusicVideo
