/*
 * Decides which way the slide carries a racer. Triggers on the track hand her
 * MovementDirectionSetter a calculation that replaces the one before, and the setter asks it in
 * each physics step. A constant calculation holds no racer's state, so one trigger shares it among
 * all; one along a path remembers her place and is made anew at each entry.
 */
#include "minigames/water/slide/movement/Directions.h"

namespace Game::WaterSlide {

COMPONENT(Path, Component)
COMPONENT(MovementDirectionSetter, Component)
COMPONENT(ConstantSetMovementDirectionCalculation, Component)
COMPONENT(PathSetMovementDirectionCalculation, Component)

constexpr int samples = 100; // points of a curve among which the nearest is sought

PathDirectionCalculation::PathDirectionCalculation(Ref<Transform> character, Ref<Path> path, float step)
    : character(character), path(path), step(step) {
    const std::vector<Vec3> points = path->cubicBezierSpline->GetWorldPoints(samples);
    const auto nearest = std::ranges::min_element(
        points, {}, [&](Vec3 point) { return Distance(point, character->Position()); });
    // The index becomes a part of the curve: among 101 points, the one at index 25 gives 25 / 100
    // = 0.25.
    t = float(nearest - points.begin()) / float(points.size() - 1);
}

Vec2 PathDirectionCalculation::CalculateDirection() {
    const Vec3 racer = character->Position();
    Vec3 from = PointAt(t), to = PointAt(t + step);
    if (Distance(racer, to) < Distance(Vec2(racer), Vec2(from))) {
        // With the default step of 0.01, 0.25 becomes 0.26; the clamp keeps t from running past
        // the curve's end.
        t = std::clamp(t + step, 0.f, 1.f);
        from = to;
        to = PointAt(t + step);
    }
    return Vec2(to - from).Normalized();
}

void MovementDirectionSetter::OnPhysicsStep() {
    // Before the first trigger there is no calculation, and the movement keeps the direction it
    // has.
    if (calculation) movement->movementDirection = calculation->CalculateDirection();
}

void ConstantSetMovementDirectionCalculation::OnEntered(MovementDirectionSetter& setter,
                                                        const Engine::Contact&) {
    if (!calculation) calculation = std::make_shared<ConstantMovementDirectionCalculation>(direction);
    setter.SetMovementDirectionCalculation(calculation);
}

void PathSetMovementDirectionCalculation::OnEntered(MovementDirectionSetter& setter, const Engine::Contact&) {
    setter.SetMovementDirectionCalculation(
        std::make_shared<PathDirectionCalculation>(setter.transform, path, step));
}

} // namespace Game::WaterSlide
