#include "minigames/drawing_art/colours_in_order/bottles/GameStateController.h"

#include "foundation/sounds/VoicePlayer.h"

namespace ColorsInOrder {

COMPONENT(GameStateController, Component)

void GameStateController::OnStarted() {
    for (const auto& shelf : bottlesLinigUpControllers)
        shelf->ordered.Add(this, &GameStateController::OnBottlesOrdered);
    hint->Choose = [this] { return bottlesLinigUpControllers.at(orderedLinestCounter)->NextMove(); };
    gameStarted.Raise();
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_69");
}

void GameStateController::OnBottlesOrdered() {
    if (++orderedLinestCounter < int(bottlesLinigUpControllers.size()))
        bottlesOrdered.Raise(orderedLinestCounter);
    else {
        hint->SetEnabled(false);
        gameFinished.Raise();
    }
}

} // namespace ColorsInOrder
