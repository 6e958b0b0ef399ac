#pragma once

#include "engine/Engine.h"

// Things whose place or size follows another thing, once a frame.
namespace Game::Scripts::Common {

/// Stays `Offset` before its target, as a camera does; its depth is its own.
class CameraFollow : public Component {
public:
    Ref<Transform> Target;
    Vec2 Offset; ///< is subtracted
    bool isFollowX = true, isFollowY = true;

    void OnLateFrame() override;
    FIELDS(Target, Offset, isFollowX, isFollowY)
};

/// A shadow that gets smaller the higher its thing flies.
class Shadow : public Component {
public:
    Ref<Transform> Target;
    float TrackingTargetMaxY = 1, TrackingTargetMinY = 0; ///< heights in the target's parent
    Vec2 MinSize, MaxSize{1, 1};                          ///< scales at the highest and at the lowest

    void OnFrame() override;
    FIELDS(Target, TrackingTargetMaxY, TrackingTargetMinY, MinSize, MaxSize)
};

/// A shadow that stays on the ground below its thing.
class ShadowMovable : public Component {
public:
    Ref<Transform> Target;
    Vec3 Offset;
    float GroundPositionY = 0;

    void OnFrame() override;
    FIELDS(Target, Offset, GroundPositionY)
};

} // namespace Game::Scripts::Common
