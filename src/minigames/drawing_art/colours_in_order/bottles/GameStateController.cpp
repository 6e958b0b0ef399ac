#include "minigames/drawing_art/colours_in_order/bottles/GameStateController.h"

namespace ColorsInOrder {

COMPONENT(GameStateController, Component)

void GameStateController::OnStarted() {
    for (const auto& shelf : bottlesLinigUpControllers)
        shelf->ordered.Add(this, &GameStateController::OnBottlesOrdered);
    gameStarted.Raise();
}

void GameStateController::OnBottlesOrdered() {
    if (++orderedLinestCounter < int(bottlesLinigUpControllers.size()))
        bottlesOrdered.Raise(orderedLinestCounter);
    else
        gameFinished.Raise();
}

} // namespace ColorsInOrder
