#pragma once

#include "engine/Engine.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// Where a dancer's presses come from.
class IInputSystem {
public:
    virtual ~IInputSystem() = default;

    Event<int> OnInput; ///< with the kind of move
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
