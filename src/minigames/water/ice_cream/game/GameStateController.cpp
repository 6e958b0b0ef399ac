#include "minigames/water/ice_cream/game/GameStateController.h"

#include "minigames/water/ice_cream/game/ClientController.h"

namespace IceCream {

COMPONENT(GameStateController, Component, GameStarted, GameFinished)

void GameStateController::OnShown() {
    ClientController::clientInPosition.Add(&client, [this] { GameStarted(); });
    ClientController::clientTakeIceCream.Add(&client, [this] { GameFinished(); });
}

} // namespace IceCream
