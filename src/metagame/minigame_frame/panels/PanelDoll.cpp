#include "metagame/minigame_frame/panels/PanelDoll.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "metagame/minigame_frame/frame/Contestant.h"

namespace Game::WinPanelModule::Scripts {

using namespace ::Game::Scripts::CharactersModule;

COMPONENT(PanelDoll, Component, Begin)

constexpr float moveTime = 2.8f; // s from one move to the next

void PanelDoll::OnStarted() {
    if (CharacterTransferInfo::Character == Character::NONE) return object->SetActive(false);
    MiniGames::Contestant::Player(StandingPose::Front).Dress(*object);
}

void PanelDoll::Begin() {
    if (IsShown() && !moves.empty()) Start(Perform());
}

Steps PanelDoll::Perform() {
    const auto doll = Get<Engine::SkeletonPlayer>();
    for (size_t next = 0;; ++next) {
        doll->Play(moves[next % moves.size()], false);
        doll->GetAnimations().Add(0, "idle_1", true);
        co_await Seconds(moveTime);
    }
}

} // namespace Game::WinPanelModule::Scripts
