#pragma once

#include "engine/maths/Maths.h"
#include "foundation/patterns/Interpolator.h"

/// Turns a direction towards another one, as a swimmer does.
class Vector2DIrectionInterpolator : public Interpolator<Vec2> {
public:
    using Interpolator::Interpolator;
    /// 1 turns it all the way.
    Vec2 Update(float time) override {
        if (Engine::Dot(current, target) != 1) current = Engine::Mix(current, target, time).Normalized();
        return current;
    }
};
