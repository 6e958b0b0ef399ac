#pragma once

#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"

// Things for the pool that no mode uses.

namespace ZudoZizo::Snake {

/// A doll in the water who waits for a lifebuoy; with one, swimmers pass through her.
class Doll : public Component {
public:
    Event<> Save, Hit;

    void SetIndex(int to);
    void Saved() { Saving(true); }
    void Saving(bool saved);
    int Attacked() const { return index; }

private:
    Ref<Engine::Collider> boxCollider;
    Ref<Object> lifebuoy;
    int index = 0;
    bool isSaved = false;
    FIELDS(boxCollider, lifebuoy, index, isSaved)
};

class Ball : public Component {
public:
    void Impulse(Vec2 direction);

private:
    Ref<Engine::Body> ballRb;
    float force = 1.2f;
    FIELDS(ballRb, force)
};

} // namespace ZudoZizo::Snake
