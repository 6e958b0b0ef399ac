#include "metagame/minigame_frame/frame/Spectator.h"

#include "framework/audio/AudioController.h"
#include <ranges>

namespace Game::MiniGames {

COMPONENT(Spectator, Component, Cheer)

void Spectator::OnStarted() {
    const Contestant who =
        masters.empty() ? Contestant::Player() : Contestant::Master(Contestant::OpponentFrom(masters));
    who.Dress(*object, props);
    Get<Engine::SkeletonPlayer>()->Play(watching, true);
}

void Spectator::OnPointerDown(Engine::PointerEvent&) {
    if (!joy) KOZ::AudioController::PlaySound("ex_pleasure_3");
    Cheer();
}

void Spectator::Cheer() {
    if (!joy) Start(joy, CheerOnce());
}

void Spectator::Join(const std::vector<std::string>& moves) {
    const auto doll = Get<Engine::SkeletonPlayer>();
    doll->Play(moves.front(), false);
    for (const std::string& next : moves | std::views::drop(1)) doll->GetAnimations().Add(0, next, false);
    doll->GetAnimations().Add(0, watching, true);
}

Steps Spectator::CheerOnce() {
    Join({cheering});
    co_await Get<Engine::SkeletonPlayer>()->GetAnimations().Current(0)->Ended();
}

} // namespace Game::MiniGames
