#pragma once

#include "minigames/water/ice_cream/Annonciators.h"

namespace IceCream {

/// The game starts when the client has arrived, and is finished when she has her ice cream.
class GameStateController : public Component, public IGameStateAnnonciator {
public:
    void GameStarted() { gameStarted.Raise(); }
    void GameFinished() { gameFinished.Raise(); }

protected:
    void OnShown() override;
    void OnHidden() override { client.Drop(); }

private:
    Connections client;
};

} // namespace IceCream
