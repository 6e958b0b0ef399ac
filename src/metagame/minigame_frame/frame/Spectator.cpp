#include "metagame/minigame_frame/frame/Spectator.h"

#include "framework/audio/AudioController.h"

namespace Game::MiniGames {

COMPONENT(Spectator, Component, Cheer)

void Spectator::OnStarted() {
    const Contestant who =
        masters.empty() ? Contestant::Player() : Contestant::Master(Contestant::OpponentFrom(masters));
    who.Dress(*object, props);
    Get<Engine::SkeletonPlayer>()->Play(watching, true);
}

void Spectator::OnPointerDown(Engine::PointerEvent&) {
    if (!isCheering) KOZ::AudioController::PlaySound("ex_pleasure_3");
    Cheer();
}

void Spectator::Cheer() {
    if (!std::exchange(isCheering, true)) Start(CheerOnce());
}

Steps Spectator::CheerOnce() {
    const auto doll = Get<Engine::SkeletonPlayer>();
    const auto move = doll->Play(cheering, false);
    doll->GetAnimations().Add(0, watching, true);
    co_await move->Ended();
    isCheering = false;
}

} // namespace Game::MiniGames
