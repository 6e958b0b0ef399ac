#pragma once

#include "engine/draw/Particles.h"
#include "location/core/ActivityTaker.h"

// What the states of dolls look up at a place.
namespace Location {

/// The parts of a water slide.
class HillController : public Component {
public:
    Ref<Object> elevatorController; ///< the object of its lift
    Ref<ActivityTaker> pool;        ///< where she lands
    Ref<Transform> positionOnHill;  ///< where she stands at the top
    Ref<Transform> pathHolder;      ///< its children are the way down

    /// Numbers that it doesn't have do nothing.
    void PlayParticle(int index);

    FIELDS(elevatorController, pool, positionOnHill, pathHolder, particles)

private:
    std::vector<Ref<Engine::Particles>> particles;
};

/// On a scooter or a skateboard: where it is ridden.
class WoodenSportInventarController : public Component {
public:
    Ref<ActivityTaker> woodenDeck;

    FIELDS(woodenDeck)
};

} // namespace Location
