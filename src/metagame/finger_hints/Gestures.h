#pragma once

#include "metagame/finger_hints/TutorialPrimitive.h"

// The gestures that the hand shows at one place, and swipes. Those along a way are in Drags.h.

namespace KOZ_Tutorials {

/// A gesture that repeats one move of the skeleton at one point.
template <class T> class GestureOnTheSpot : public TutorialPrimitiveBase<T> {
protected:
    /// `length` is one of `FingerUtils`; it is read when the gesture plays.
    GestureOnTheSpot(Place at, std::string animation, const float& length,
                     TutorialPrimitive::Attachment attachment)
        : position(at.point), animation(std::move(animation)), length(&length) {
        this->attachment = attachment;
    }
    void DefineAnimation() override { this->Repeat(animation); }
    void CreateTweens() override { this->StayAt(position, *length); }

private:
    Vec3 position;
    std::string animation;
    const float* length;
};

class Tap : public GestureOnTheSpot<Tap> {
public:
    /// `scaleWhileTap`: the hand comes down from far above.
    explicit Tap(Place at, bool scaleWhileTap = false);
};

class DoubleTap : public GestureOnTheSpot<DoubleTap> {
public:
    /// There is one double tap only, whatever `scaleWhileTap` says.
    explicit DoubleTap(Place at, bool scaleWhileTap = false);
};

/// Two fingers spread or pinch. `SetParent` hangs the hand below the target.
class Zoom : public GestureOnTheSpot<Zoom> {
public:
    Zoom(Place at, ZoomType type);
};

/// Two fingers turn. `SetParent` hangs the hand below the target and keeps it there.
class Twist : public GestureOnTheSpot<Twist> {
public:
    Twist(Place at, RotationType rotation);
};

class Circle : public GestureOnTheSpot<Circle> {
public:
    explicit Circle(Place at, RotationType direction = RotationType::ClockWise);
};

/// Points at a place without touching it. The hand stays turned by `angle` afterwards.
class Point : public GestureOnTheSpot<Point> {
public:
    explicit Point(Place at, Directions direction = Directions::Right, float angle = 0);

private:
    void CreateTweens() override;
    float angle; ///< degrees
};

class Shake : public GestureOnTheSpot<Shake> {
public:
    explicit Shake(Place at);
};

class Wipe : public GestureOnTheSpot<Wipe> {
public:
    explicit Wipe(Place at);
};

/// A quick stroke.
class Swipe : public TutorialPrimitiveBase<Swipe> {
public:
    /// Across a place, with the hand and its stroke turned by `angle` degrees.
    Swipe(Place at, Directions direction, float angle = 0);
    Swipe(Place start, Place end);

    /// Also turns the hand upright again.
    void Kill() override;
    /// Holds its time as well.
    void Pause() override;

private:
    void DefineAnimation() override;
    void CreateTweens() override;

    Vec3 start;
    std::optional<Vec3> end; ///< none: the move of the skeleton does the stroke
    Directions direction;
    float angle = 0;
};

} // namespace KOZ_Tutorials
