#pragma once

#include "minigames/sport/soccer/dolls/AnimationStateMachine.h"
#include "minigames/sport/soccer/dolls/DirectionFlipper.h"
#include "minigames/sport/soccer/dolls/Zones.h"
#include "minigames/sport/soccer/input/InputSystems.h"

namespace Game::SportClub::Soccer::Scripts {

/// The body of either footballer: it runs, jumps and kicks as its inputs say.
class SoccerPlayer : public Component, public IEntity {
public:
    void Initialize(const InputSystems::InputList& sources, Ref<Engine::Collider> ground,
                    Direction direction);
    /// One that only makes her run, and only while those before it are at 0.
    void AddInputSystem(Ref<InputSystems::IInputSystem> source) { inputSystems.push_back(source); }

    Entities Identifier() const override { return identifier; }
    bool IsInJump() const { return !groundChecker->IsGrounded(); }
    /// Whether a kick would meet it.
    bool IsBallAtFoot() const { return bool(ZoneWithBall()); }
    bool IsKicking() const;
    /// Also while something holds her up; her body may be thrown back from there.
    bool IsRunningTo(float x) const { return WantedInput() * (x - transform->Position().x) > 0; }

    void OnPhysicsStep() override;

private:
    float WantedInput() const;
    /// 0 towards a side that is blocked, and into a gate.
    float GetHorizontalInput() const;
    template <class State> void ShowGait();
    void Jump();
    void TakeOff();
    template <class StateInRun> void Kick(void (KickZone::*kick)());
    Ref<KickZone> ZoneWithBall() const;

    Ref<Engine::Body> body;
    Ref<GroundChecker> groundChecker;
    float speed = 150;         ///< times the length of a physics step gives units/s
    float jumpForce = 7;       ///< units/s
    float delayForKick = 0.3f; ///< s until the foot meets the ball
    float farthest = 5.1f;     ///< units from the middle, at which she stands on a goal line
    std::vector<Ref<KickZone>> kickZones;
    Ref<DirectionFlipper> directionFlipper;
    Ref<EntityChecker> leftChecker, rightChecker;
    Ref<Animations::AnimationStateMachine> animationStateMachine;
    Entities identifier = Entities::Player;
    FIELDS(body, groundChecker, speed, jumpForce, delayForKick, farthest, kickZones, directionFlipper,
           leftChecker, rightChecker, animationStateMachine, identifier)

    InputSystems::InputList inputSystems;
    bool isCanTransitFromJump = true;
};

} // namespace Game::SportClub::Soccer::Scripts
