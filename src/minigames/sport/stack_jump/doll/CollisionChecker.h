#pragma once

#include "minigames/sport/stack_jump/tiles/Tile.h"

namespace Game::StackJump {

/// Tells a landing on a pillow from a knock by one.
class CollisionChecker : public Component {
public:
    Event<Tile&> OnLanded, OnHit;

private:
    void OnContactEnter(const Engine::Contact& contact) override;

    Vec2 validDirection{0, 1};
    float contactThreshold = 30; ///< degrees off that direction which still are a landing
    FIELDS(validDirection, contactThreshold)
};

class CollisionCheckerSounds : public Component {
    void OnCreated() override;

    Ref<CollisionChecker> collisionChecker;
    FIELDS(collisionChecker)
};

} // namespace Game::StackJump
