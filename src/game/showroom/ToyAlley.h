#pragma once

#include "physics3d/Body3D.h"

namespace Showroom {

using namespace Engine;

/// A lane to try: a finger rolls the ball to where it points, and left alone it rolls by itself.
class ToyAlley : public Component {
protected:
    void OnStarted() override;
    void OnFrame() override;

private:
    Steps Bowl();
    void SetUp();

    Ref<Body3D> ball;
    Ref<Object> pins;
    float speed = 15;   ///< units/s
    float patience = 3; ///< s that it waits for a finger
    float rollTime = 5; ///< s until all is set up again
    FIELDS(ball, pins, speed, patience, rollTime)

    std::vector<std::pair<Ref<Body3D>, Vec3>> starts;
    std::optional<Vec3> aim;
};

} // namespace Showroom
