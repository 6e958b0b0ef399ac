#pragma once

#include "minigames/water/volleyball/dolls/Course.h"
#include "minigames/water/volleyball/input/InputSystemToMovementCommand.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// The opponent's input: she runs until she is at the point that she was given.
class EnemyMovementController : public Component, public IInputSystem {
public:
    void SetTargetPoint(Ref<Transform> target) { course.emplace(*transform, *target); }
    float Horizontal() const override { return course ? course->Side() : 0; }
    void DropPlans() override { course.reset(); }

    void OnCreated() override { inputSystemToMovementCommand->Initialize(Ref(this)); }
    void OnPhysicsStep() override;

private:
    Ref<InputSystemToMovementCommand> inputSystemToMovementCommand;
    float distanceDifference = 0.1f; ///< near enough
    std::optional<Course> course;
    FIELDS(inputSystemToMovementCommand, distanceDifference)
};

} // namespace Game::WaterClub::Volleyball::Scripts
