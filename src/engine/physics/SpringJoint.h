#pragma once

#include "engine/physics/Body.h"

namespace Engine {

/// Ties the Body beside it to a point by a spring. While the body is switched off or kinematic the spring
/// waits; afterwards it pulls from wherever the body is then. Nothing pulls at the other end.
class SpringJoint : public Component {
public:
    Ref<Transform> anchor; ///< none: the place where the body stood at first
    float distance = 0;    ///< units from the anchor at which it rests
    float frequency = 1;   ///< swings a second, whatever the mass; 10 at most
    float damping = 0;     ///< 0: it swings for ever; 1: it comes to rest without a swing

    FIELDS(anchor, distance, frequency, damping)

protected:
    void OnCreated() override;
    void OnPhysicsStep() override;

private:
    Ref<Body> body;
    Vec2 origin;
};

} // namespace Engine
