#include "minigames/sport/soccer/dolls/SoccerPlayer.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(SoccerPlayer, Component)

constexpr float deadZone = 0.05f;     // with less input she stands
constexpr float takeOffDelay = 0.15f; // s in which she bends her knees
constexpr float timeToRise = 0.05f;   // s from then until she has left the ground, on slow tablets, too

void SoccerPlayer::Initialize(const InputSystems::InputList& sources, Ref<Engine::Collider> ground,
                              Direction direction) {
    inputSystems.insert(inputSystems.end(), sources.begin(), sources.end());
    for (const auto& source : inputSystems) {
        source->OnJump.Add(this, &SoccerPlayer::Jump);
        source->OnForwardKick.Add(this,
                                  [this] { Kick<Animations::KickForwardInRun>(&KickZone::KickForward); });
        source->OnUpKick.Add(this, [this] { Kick<Animations::KickUpInRun>(&KickZone::KickUp); });
    }
    groundChecker->Initialize(ground);
    directionFlipper->SetDirection(direction);
}

float SoccerPlayer::WantedInput() const {
    for (const auto& source : inputSystems)
        if (const float input = source->HorizontalInput(); input != 0) return input;
    return 0;
}

float SoccerPlayer::GetHorizontalInput() const {
    const float input = WantedInput();
    if (input == 0) return 0;
    const bool isAtLine = transform->Position().x * (input > 0 ? 1 : -1) > farthest;
    return isAtLine || (input > 0 ? rightChecker : leftChecker)->IsEntitiesExist() ? 0 : input;
}

void SoccerPlayer::OnPhysicsStep() {
    const float input = GetHorizontalInput();
    body->SetVelocity({input * Time::Delta() * speed, body->Velocity().y});
    if (std::abs(input) < deadZone) return ShowGait<Animations::Idle>();
    directionFlipper->SetDirection(input < 0 ? Direction::Left : Direction::Right);
    ShowGait<Animations::Run>();
}

template <class State> void SoccerPlayer::ShowGait() {
    if (IsInJump() || !isCanTransitFromJump || IsKicking()) return;
    if (!animationStateMachine->IsIn<State>()) animationStateMachine->Enter<State>();
}

bool SoccerPlayer::IsKicking() const {
    using namespace Animations;
    const auto& moves = *animationStateMachine;
    return moves.IsIn<KickIdle>() || moves.IsIn<KickUpInRun>() || moves.IsIn<KickForwardInRun>();
}

void SoccerPlayer::Jump() {
    if (IsInJump() || !isCanTransitFromJump) return;
    animationStateMachine->Enter<Animations::Jump>();
    isCanTransitFromJump = false;
    CallAfter(takeOffDelay, {this, &SoccerPlayer::TakeOff});
}

void SoccerPlayer::TakeOff() {
    body->SetVelocity({body->Velocity().x, jumpForce});
    CallAfter(timeToRise, {this, [this] { isCanTransitFromJump = true; }});
}

template <class StateInRun> void SoccerPlayer::Kick(void (KickZone::*kick)()) {
    if (IsKicking()) return;
    const auto meetBall = [this, kick] {
        if (const auto zone = ZoneWithBall()) std::invoke(kick, *zone);
    };
    CallAfter(delayForKick, {this, meetBall});
    if (std::abs(GetHorizontalInput()) < deadZone)
        animationStateMachine->Enter<Animations::KickIdle>();
    else
        animationStateMachine->Enter<StateInRun>();
}

Ref<KickZone> SoccerPlayer::ZoneWithBall() const {
    for (const auto& zone : kickZones)
        if (zone->GetDirection() == directionFlipper->GetDirection() && zone->IsCanKick()) return zone;
    return nullptr;
}

} // namespace Game::SportClub::Soccer::Scripts
