#pragma once

#include "engine/draw/Line.h"

namespace Engine {

/// A line that its object leaves behind in the world as it moves. It starts at the object, and ends where
/// the object was longest ago.
class Trail : public Line {
public:
    float time = 5;           ///< s that a point stays
    float minDistance = 0.1f; ///< units between two points

    /// Forgets the way so far, and begins at this point of the world.
    void StartAt(Vec2 point);

    FIELDS(time, minDistance)

protected:
    void OnLateFrame() override;

private:
    struct Mark {
        Vec2 at;
        float age = 0;
    };
    std::vector<Mark> marks; ///< the oldest first
};

} // namespace Engine
