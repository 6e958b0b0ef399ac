#include "minigames/drawing_art/colours_in_order/grid/GameStateController2.h"

namespace ColorsInOrder {

COMPONENT(GameStateController2, Component)

void GameStateController2::OnStarted() {
    fieldController->fieldComplete.Add(this, [this] { gameFinished.Raise(); });
}

} // namespace ColorsInOrder
