#pragma once

#include "engine/Engine.h"

namespace Game::MusicVideo::Base {

enum class ElementActionType {
    Position = 0,      ///< `Vector3`, in the world
    Rotation = 1,      ///< `Vector3`, angles in the world
    Scale = 2,         ///< `Vector3`, in its parent
    SpriteFlip = 3,    ///< `Boolean`
    SkeletonFlip = 4,  ///< `Boolean`
    EnableElement = 5, ///< `Boolean`
    SkeletonPlay = 6,  ///< `String`, and `Boolean` for a loop
    SpriteOrder = 7,   ///< `Value`
    SkeletonOrder = 8, ///< `Value`
};

/// One change of one element. Its type tells which of the other fields count.
struct ElementAction {
    ElementActionType Type = ElementActionType::Position;
    Vec3 Vector3 = {};
    bool Boolean = false;
    std::string String = {};
    int Value = 0;

    FIELDS(Type, Vector3, Boolean, String, Value)
};

/// All that one element does in a frame.
struct FrameElement {
    FrameElement() = default;
    FrameElement(int id, const ElementAction& first) : Id(id), Actions{first} {}

    int Id = 0;
    std::vector<ElementAction> Actions;

    void AddAction(const ElementAction& action) { Actions.push_back(action); }

    FIELDS(Engine::As(Id, "_id"), Engine::As(Actions, "_actions"))
};

/// The changes between two pauses of a recording.
struct Frame {
    Frame() = default;
    explicit Frame(float duration) : Duration(duration) {}

    float Duration = 0; ///< s that it lasts, and that its moves take
    std::vector<FrameElement> ElementEntries;

    /// Gives the entry of that element, good until the next one is added.
    FrameElement& AddElement(int id, const ElementAction& action);

    FIELDS(Engine::As(Duration, "_duration"), Engine::As(ElementEntries, "_elementEntries"))
};

/// A stop-motion film.
class Clip {
public:
    const std::string& Version() const { return version; }
    void SetVersion(std::string to) { version = std::move(to); }
    /// A UUID as text, or empty.
    const std::string& GUID() const { return guid; }
    void SetGUID(std::string to) { guid = std::move(to); }

    const std::vector<Frame>& Frames() const { return frames; }
    int FrameCount() const { return int(frames.size()); }
    /// Throws when there is none.
    const Frame& LastFrame() const { return frames.at(frames.size() - 1); }
    float Duration() const;
    void AddFrame(Frame frame) { frames.push_back(std::move(frame)); }

    FIELDS(Engine::As(version, "_version"), Engine::As(guid, "_guid"), Engine::As(frames, "_frames"))

private:
    std::string version, guid;
    std::vector<Frame> frames;
};

} // namespace Game::MusicVideo::Base
