#pragma once

#include "engine/draw/Camera.h"
#include "engine/skeleton/WorldSkeleton.h"

namespace KOZ_Tutorials {

/// Keeps the hand whole in view: near the right edge of the screen it comes from the left, near the lower one
/// from above. It stands beside the hand's skeleton; place, size and angle of the `Finger` are its owner's.
class HandSide : public Component {
public:
    void OnShown() override { Take(0); }
    void OnLateFrame() override;

private:
    void Take(size_t side);
    /// Seen from there, no part of the hand is cut off.
    bool IsWhole(const Engine::Camera& camera, size_t side) const;

    size_t taken = 0;
};

} // namespace KOZ_Tutorials
