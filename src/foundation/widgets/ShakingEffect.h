#pragma once

#include "engine/tween/Tween.h"

namespace Game::Scripts::Components {

/// A friendly "no": its object shakes its head. For what can't be had yet.
class ShakingEffect : public Component {
public:
    void Play();

private:
    Engine::Tween shaking;
};

} // namespace Game::Scripts::Components
