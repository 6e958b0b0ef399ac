#pragma once

#include "metagame/minigame_frame/frame/Contestant.h"
#include "minigames/water/volleyball/dolls/CharacterBorderCheck.h"
#include "minigames/water/volleyball/dolls/PositionReset.h"
#include "minigames/water/volleyball/input/EnemyMovementController.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// What both dolls on the court have.
class Athlete : public Component {
public:
    Ref<InputSystemToMovementCommand> inputSystemToMovementCommand;
    Ref<CharacterStateMachine> characterStateMachine;
    Ref<PositionReset> positionReset;

protected:
    Ref<Object> doll; ///< like the template "MiniGame/Doll"
    FIELDS(inputSystemToMovementCommand, characterStateMachine, positionReset, doll)
};

/// The doll on the left half.
class Player : public Athlete {
public:
    /// Dresses her and turns her to the net.
    void Initialize(const MiniGames::Contestant& contestant);
    void Initialize(Ref<IInputSystem> inputSystem, Ref<Transform> leftBorder, Ref<Transform> rightBorder);

private:
    Ref<CharacterBorderCheck> characterBorderCheck;
    Ref<Transform> characterTransform;
    FIELDS(characterBorderCheck, characterTransform)
};

/// The doll on the right half.
class Enemy : public Athlete {
public:
    Ref<EnemyMovementController> enemyMovementController;

    void Initialize(MiniGames::Contestant::Character character) {
        MiniGames::Contestant::Master(character).Dress(*doll);
    }

    FIELDS(enemyMovementController)
};

} // namespace Game::WaterClub::Volleyball::Scripts
