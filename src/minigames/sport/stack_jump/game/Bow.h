#pragma once

#include "engine/draw/Animator.h"
#include "engine/draw/Particles.h"

namespace Game::StackJump {

/// A ribbon across the sky at the height of the record.
class Bow : public Component {
public:
    /// It comes undone.
    void Activate();

private:
    Ref<Engine::Animator> animator;
    std::vector<Ref<Engine::Particles>> particles;
    FIELDS(animator, particles)
};

} // namespace Game::StackJump
