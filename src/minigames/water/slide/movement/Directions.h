#pragma once

// Which way the slide carries a racer.

#include "foundation/curves/CubicBezierSpline.h"
#include "minigames/water/slide/movement/Rigidbody2DVelocityMovement.h"
#include "minigames/water/slide/track/TriggerFor.h"

namespace Game::WaterSlide {

class IMovementDirectionCalculation {
public:
    virtual ~IMovementDirectionCalculation() = default;
    virtual Vec2 CalculateDirection() = 0;
};

using DirectionCalculation = std::shared_ptr<IMovementDirectionCalculation>;

class ConstantMovementDirectionCalculation : public IMovementDirectionCalculation {
public:
    explicit ConstantMovementDirectionCalculation(Vec2 direction) : direction(direction) {}
    Vec2 CalculateDirection() override { return direction; }

private:
    Vec2 direction;
};

/// A curve that racers follow.
class Path : public Component {
public:
    Ref<CubicBezierSpline> cubicBezierSpline;
    FIELDS(cubicBezierSpline)
};

/// Follows a curve from the point that is nearest to the racer, at most one `step` with each call. At the
/// curve's end there is no direction: a track gives her another one before she gets there.
class PathDirectionCalculation : public IMovementDirectionCalculation {
public:
    PathDirectionCalculation(Ref<Transform> character, Ref<Path> path, float step);
    Vec2 CalculateDirection() override;

private:
    Vec3 PointAt(float part) const { return path->cubicBezierSpline->GetPointInCurveWorldCoordinates(part); }

    Ref<Transform> character;
    Ref<Path> path;
    float step;
    float t = 0; ///< how far along the curve she is, 0 to 1
};

/// Tells the racer's movement its direction in each physics step.
class MovementDirectionSetter : public Component {
public:
    void SetMovementDirectionCalculation(DirectionCalculation to) { calculation = std::move(to); }
    void OnPhysicsStep() override;

private:
    Ref<Rigidbody2DVelocityMovement> movement;
    DirectionCalculation calculation;
    FIELDS(movement)
};

/// From here on straight ahead. A direction shorter than 1 slows down.
class ConstantSetMovementDirectionCalculation : public TriggerFor<MovementDirectionSetter> {
    void OnEntered(MovementDirectionSetter& setter, const Engine::Contact&) override;

    Vec2 direction;
    DirectionCalculation calculation;
    FIELDS(direction)
};

/// From here on along a curve.
class PathSetMovementDirectionCalculation : public TriggerFor<MovementDirectionSetter> {
    void OnEntered(MovementDirectionSetter& setter, const Engine::Contact&) override;

    Ref<Path> path;
    float step = 0.01f;
    FIELDS(path, step)
};

} // namespace Game::WaterSlide
