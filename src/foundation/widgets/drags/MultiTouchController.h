#pragma once

#include "engine/input/Gestures.h"

namespace Additions::Utils {

/// Lets two fingers scale and turn one thing.
class MultiTouchController : public Component {
public:
    Event<> OnChanged; ///< it has got its thing, or changes it in this frame

    /// Both angles 0: it turns freely.
    void SetTarget(Ref<Transform> target, float minScale, float maxScale, float minAngle = 0,
                   float maxAngle = 0);
    void RemoveTarget() { target = nullptr; }

    FIELDS(target, maxScale, minScale, maxAngle, minAngle)

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    bool IsWanted(const Engine::Gesture& gesture) const { return target && gesture.touchCount >= 2; }
    void PinchIn(const Engine::Gesture& gesture) { Grow(gesture, -1); }
    void PinchOut(const Engine::Gesture& gesture) { Grow(gesture, 1); }
    void Grow(const Engine::Gesture& gesture, float sign);
    void Twist(const Engine::Gesture& gesture);

    Ref<Transform> target;
    float maxScale = 2, minScale = 0.5f, maxAngle = 0, minAngle = 0;
};

} // namespace Additions::Utils
