#pragma once

#include "minigames/water/volleyball/dolls/Course.h"
#include "minigames/water/volleyball/dolls/MovementStates.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// Lets a doll run back to her place after a point. It is enabled only while she does.
class PositionReset : public Component {
public:
    void EnableReset(const Transform& target);
    void OnPhysicsStep() override;

private:
    float distanceDifference = 0.1f; ///< near enough
    int sign = 1;                    ///< 1 for a doll who faces left, -1 for one who faces right
    Ref<CharacterStateMachine> characterStateMachine;
    std::optional<Course> course;
    FIELDS(distanceDifference, sign, characterStateMachine)
};

} // namespace Game::WaterClub::Volleyball::Scripts
