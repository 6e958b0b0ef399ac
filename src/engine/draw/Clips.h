#pragma once

#include "engine/Engine.h"

namespace Engine {

/// Moves for an object and those below it, from a text in content/animations:
///
///     { "Show": { "length": 0.4, "then": "Idle",
///           ".":    { "scale": [[0, 0], [0.25, 1.15], [0.4, 1]] },
///           "Ball": { "at": [[0, [0, 0]], [0.4, [1, 2]]], "alpha": [[0, 0], [0.1, 1]],
///                     "call": [[0.2, "Particles.Play"], [0.3, "Sound.PlayHit", 2]] } },
///       "Idle": { "loop": true, ... } }
///
/// Each record but `length`, `loop` and `then` names an object by its path. It is told what to do by lists of
/// times and values, between which it changes smoothly: `at`, `turn`, `scale` in its parent (a scale counts
/// times its own); `move`, added to where it is; `alpha`; any number, vector or colour of a component,
/// "SpriteRenderer.color"; and from a time on `active`, `picture`, `order`; `call` is done in passing.
class Clips : public Asset {
public:
    enum class Channel { At, Move, Turn, Scale, Alpha, Field, Active, Picture, Order, Call };
    struct Track {
        std::string object;
        Channel channel;
        std::string name;           ///< of a field: "SpriteRenderer.color"
        std::array<Curve, 4> parts; ///< of a value that changes smoothly
        int partCount = 0;
        std::vector<std::pair<float, Value>> steps; ///< the other ones; a call's value is a list
    };
    struct Clip {
        std::string name;
        float length = 0; ///< s; the last key's time unless told
        bool loop = false;
        std::string then; ///< what follows; none: the last pose stays
        std::vector<Track> tracks;
    };
    std::vector<Clip> all;

    const Clip* Find(std::string_view name) const;
    static Asset* Make(const std::string& path);
};

/// One clip at work on an object: finds the parts once, then sets them.
class ClipPlayer {
public:
    /// Parts that are missing are logged and stay out.
    void Start(const Clips::Clip& clip, Object& root);
    /// Sets everything as it is at `time`; does the calls between `from` (not included) and `time`.
    /// With a `share` below 1, what changes smoothly goes only so far from how it was at `Start`.
    void Show(float time, float from, float share = 1);
    /// Before the same clip starts over.
    void Rewind();

private:
    struct Part {
        const Clips::Track* track;
        Ref<Object> object;
        Ref<Component> component; ///< whose field changes
        void* field = nullptr;
        int floats = 0; ///< that the field holds
        Vec3 moved;     ///< so far
        Vec3 scale;     ///< its own
        int step = -1;
        std::array<float, 4> before{}; ///< at the start, counted as the track does
    };
    static std::array<float, 4> ValueNow(const Part& part);
    void FindField(Part& part);
    static void ShowMove(Part& part, float time);
    void DoStep(Part& part, const Value& value);

    std::vector<Part> parts;
    std::unordered_map<const Object*, Vec3> scales; ///< before the first clip
};

} // namespace Engine
