#include "minigames/drawing_art/colours_in_order/bottles/GameStateController.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/tween/Tween.h"
#include "foundation/sounds/VoicePlayer.h"
#include "metagame/tutorials/VainTaps.h"
#include "minigames/drawing_art/colours_in_order/bottles/BottleMovementController.h"

namespace ColorsInOrder {

COMPONENT(GameStateController, Component, TapInVain)

void GameStateController::OnStarted() {
    for (const auto& shelf : bottlesLinigUpControllers)
        shelf->ordered.Add(this, &GameStateController::OnBottlesOrdered);
    hint->Choose = [this] {
        const bool isOnItsWay = Engine::Tween::Has(Engine::Camera::Main()->transform);
        if (isOnItsWay) return Game::Tutorial::IdleHint::Move{}; // the next shelf isn't in view yet
        return bottlesLinigUpControllers.at(orderedLinestCounter)->NextMove();
    };
    Game::Tutorial::IgnoreTouchesOfNothing(*hint);
    gameStarted.Raise();
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_69");
}

void GameStateController::OnFrame() {
    if (BottleMovementController::BottleItem && Engine::FirstFinger::HasPulled()) hint->Insist(false);
}

void GameStateController::OnBottlesOrdered() {
    if (++orderedLinestCounter < int(bottlesLinigUpControllers.size())) {
        bottlesOrdered.Raise(orderedLinestCounter);
    } else {
        hint->SetEnabled(false);
        gameFinished.Raise();
    }
}

} // namespace ColorsInOrder
