#pragma once

#include "foundation/records/SharedRecord.h"
#include "minigames/dance_music/music_video/Names.h"

namespace RurerEdar::MusicVideo {

/// An element at one moment of a clip. Entries with `Time` 0 tell how the stage is built.
struct DataElementActions {
    int Id = 0;
    Vec2 Position;
    bool State = false; ///< switched on
    float Time = 0;     ///< s

    FIELDS(Id, Position, State, Time)
};

/// The same for a doll: where she is, and which move she begins.
struct DataDollActions {
    MusicVideo::Character Character = MusicVideo::Character::Avatar;
    Vec2 Position;
    std::string Animation;
    std::string Props = noProps;
    float Time = 0; ///< s

    FIELDS(Character, Position, Animation, Props, Time)
};

/// A music video: no film, but what happened on the stage, and when.
class Clip {
public:
    Clip() = default;
    Clip(int id, std::vector<DataElementActions> elements, std::vector<DataDollActions> dolls, float clipTime)
        : id(id), dataActions(std::move(elements)), dollData(std::move(dolls)), clipTime(clipTime) {}

    int ID() const { return id; }
    const std::vector<DataElementActions>& GetElementAction() const { return dataActions; }
    const std::vector<DataDollActions>& GetDollAction() const { return dollData; }
    /// The cover, as `Utils` writes it; empty until one is chosen.
    const std::string& GetClipSprite() const { return clipSpriteString; }
    const std::string& SetClipSprite(std::string text) { return clipSpriteString = std::move(text); }
    float ClipTime() const { return clipTime; }

    FIELDS(Engine::As(id, "_id"), Engine::As(dataActions, "_dataActions"), Engine::As(dollData, "_dollData"),
           Engine::As(clipSpriteString, "_clipSpriteString"), Engine::As(clipTime, "_clipTime"))

private:
    int id = 0;
    std::vector<DataElementActions> dataActions;
    std::vector<DataDollActions> dollData;
    std::string clipSpriteString;
    float clipTime = 0; ///< s
};

using SharedClip = std::shared_ptr<Clip>;

/// All saved clips, the oldest first.
class Clips {
public:
    void SetClip(SharedClip clip) { clips.push_back(std::move(clip)); }
    /// That very one, not its equals.
    void RemoveClip(const SharedClip& clip) { std::erase(clips, clip); }
    int Counts() const { return int(clips.size()); }
    const std::vector<SharedClip>& GetClips() const { return clips; }

    FIELDS(Engine::As(clips, "_clips"))

private:
    std::vector<SharedClip> clips;
};

} // namespace RurerEdar::MusicVideo
