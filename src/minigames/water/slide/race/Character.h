#pragma once

#include "engine/draw/Animator.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "minigames/water/slide/bonuses/Diamonds.h"
#include "minigames/water/slide/input/InputController.h"
#include "minigames/water/slide/movement/Directions.h"
#include "minigames/water/slide/race/Racing.h"

namespace Game::WaterSlide {

/// Tells the finish line who has come.
class EntityIdentifier : public Component, public Scripts::Interfaces::IIdentifier<Entity> {
public:
    Entity identifier = Entity::Player;
    Entity Identifier() const override { return identifier; }
};

/// A racer: a doll in her ring. The player and the rival are copies of one template.
class Character : public Component {
public:
    struct Setup {
        Entity entity;
        MiniGames::Contestant doll;
        Ref<IInputSystem> inputSystem;
        DirectionCalculation movementDirectionCalculation;
        bool magnet = false;    ///< she can take magnets
        bool collector = false; ///< and diamonds
        int layer;
    };

    Ref<AnimationStateMachine> animationStateMachine;
    Ref<Magnet> magnet;
    Ref<Collector> collector; ///< none for the rival

    void Initialize(const Setup& setup);
    /// Until then she stands still.
    void BeginMovement() { movement->isMovementAllowed = true; }

private:
    Ref<EntityIdentifier> entityIdentifier;
    Ref<Object> doll;
    Ref<InputController> inputController;
    Ref<MovementDirectionSetter> movementDirectionSetter;
    Ref<Rigidbody2DVelocityMovement> movement;
    Ref<Engine::Animator> characterShine; ///< its clip "Start" shows the player which one is hers
    std::vector<Ref<Object>> layerObjects;
    FIELDS(animationStateMachine, magnet, entityIdentifier, doll, inputController, movementDirectionSetter,
           movement, characterShine, layerObjects)
};

} // namespace Game::WaterSlide
