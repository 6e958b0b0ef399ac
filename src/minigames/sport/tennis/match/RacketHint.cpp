#include "minigames/sport/tennis/match/RacketHint.h"

#include "minigames/sport/tennis/rackets/RacketBase.h"

namespace Game::Tennis {

COMPONENT(RacketHint, Component)

constexpr float nextPull = 1; // s after a hit while the hand is there

void RacketHint::OnShown() {
    const auto hint = Get<Tutorial::IdleHint>();
    hint->IsInVain = [](const Engine::Finger& finger) { return !Engine::Fingers::HasPulled(finger.id); };
    hint->Choose = [this] {
        return spawner->IsBallAway() ? Tutorial::IdleHint::Move{}
                                     : Tutorial::IdleHint::Move{racket, transform};
    };
    spawner->BallInPosition.Add(&links, [this, hint] {
        transform->SetX(spawner->IsPlayersServe() ? spawner->Ball().transform->Position().x
                                                  : botsTarget->Position().x);
        hint->SetEnabled(true);
    });
    RacketBase::BallHit.Add(&links, [this, hint](bool byPlayer) {
        if (!byPlayer) return; // its next target is for the return after this one
        transform->SetX(botsTarget->Position().x);
        if (Engine::FirstFinger::IsHeld())
            hint->Restart(); // she plays by herself
        else if (hint->Shown().point)
            hint->GoOnIn(nextPull);
    });
}

} // namespace Game::Tennis
