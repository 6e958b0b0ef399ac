#pragma once

#include "minigames/water/volleyball/dolls/MovementStates.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// Stops the player's doll at the ends of her half.
class CharacterBorderCheck : public Component {
public:
    void Initialize(Ref<Transform> left, Ref<Transform> right) { leftBorder = left, rightBorder = right; }
    bool IsCanGoBackward() const { return character->Position().x > leftBorder->Position().x; }
    bool IsCanGoForward() const { return character->Position().x < rightBorder->Position().x; }
    /// Forward for a positive input.
    bool IsCanGo(float horizontal) const { return horizontal > 0 ? IsCanGoForward() : IsCanGoBackward(); }

    void OnPhysicsStep() override;

private:
    Ref<Transform> character, leftBorder, rightBorder;
    Ref<CharacterStateMachine> characterStateMachine;
    FIELDS(character, characterStateMachine)
};

} // namespace Game::WaterClub::Volleyball::Scripts
