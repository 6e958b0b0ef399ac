#pragma once

#include "engine/Engine.h"

namespace ColorsInOrder {

/// Tells when a game begins and ends.
class IGameStateAnnonciator {
public:
    virtual ~IGameStateAnnonciator() = default;

    Event<> gameFinished, gameStarted;
};

} // namespace ColorsInOrder
