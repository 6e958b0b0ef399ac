#pragma once

#include "engine/Engine.h"

namespace ArtClub::FindTheDoll {

/// Where the camera rests at this x.
inline Vec3 CameraPlace(float x, float y = 0) { return {x, y, -10}; }

/// A step of this frame from one point towards another: `speed` times the way in a second.
Vec3 Approach(Vec3 from, Vec3 to, float speed);

/// Pans the camera sideways with the finger, and lets it glide to rest.
class CameraMoving : public Component {
public:
    bool TutorialMove = false; ///< it follows `MoveTo`, and no finger

    void MoveTo(float x, float y);
    void Stop() { canDrag = false; }
    void Play() { canDrag = true; }
    /// Where it can rest, nearest to that point.
    Vec3 InRange(Vec3 point) const { return CameraPlace(std::clamp(point.x, xMin, xMax)); }

protected:
    void OnFrame() override;
    void OnLateFrame() override;

private:
    float xMin = 0, xMax = 0;
    float speed = 10; ///< of the glide, per second
    bool canDrag = true;
    Vec3 targetPosition;
    Vec2 hitPosition;    ///< of the finger when it came down, in pixels
    Vec3 cameraPosition; ///< at that moment
    bool isGliding = false;
    bool startMove = false;
    FIELDS(xMin, xMax, speed)
};

} // namespace ArtClub::FindTheDoll
