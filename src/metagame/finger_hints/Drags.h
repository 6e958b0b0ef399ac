#pragma once

#include "metagame/finger_hints/TutorialPrimitive.h"

namespace KOZ_Tutorials {

enum class PathType { Linear, CatmullRom };

/// The points of a way, or where transforms stand at this moment. There must be at least one.
struct Way {
    std::vector<Vec3> points;

    Way(std::vector<Vec3> points) : points(std::move(points)) {}
    Way(const std::vector<Ref<Transform>>& transforms);
};

/// The pressed finger goes along a way.
class Drag : public TutorialPrimitiveBase<Drag> {
public:
    Drag(Way way, float duration, PathType type = PathType::Linear);
    Drag(Place start, Place end, float duration, PathType type = PathType::Linear);

private:
    void DefineAnimation() override;
    void CreateTweens() override;

    Way way;
    float duration; ///< s
    PathType type;
};

/// The finger presses at the first point, drags along the way for `duration` seconds, and lifts at the last.
class DragNDrop : public TutorialPrimitiveBase<DragNDrop> {
public:
    DragNDrop(Way way, float duration, PathType type = PathType::CatmullRom);
    DragNDrop(Place start, Place end, float duration, PathType type = PathType::CatmullRom);

    DragNDrop& SetPathType(PathType to) { return Set(type, to); }

    /// Unless it is endless, it jumps to its end first, and so completes.
    void Kill() override;
    /// Holds its time as well.
    void Pause() override;

private:
    void DefineAnimation() override;
    void CreateTweens() override;
    void Lift();

    Way way;
    float duration; ///< s
    PathType type;
};

} // namespace KOZ_Tutorials
