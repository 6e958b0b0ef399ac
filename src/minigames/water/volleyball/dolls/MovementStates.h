#pragma once

#include "minigames/water/volleyball/dolls/DollStates.h"

namespace Game::WaterClub::Volleyball::Scripts {

class CharacterBorderCheck;

/// She waits for the ball, now in this way, now in that.
class IdleState : public DollState {
public:
    void Enter() override;
    void Exit() override;

private:
    std::vector<std::string> animationNames{"voleyball_idle_0", "voleyball_idle_1"};
    FIELDS(animationNames)
};

/// She runs, carried by the move itself. At a border she does not start.
class RunState : public DollState {
public:
    void Exit() override;

protected:
    void Run(std::string_view animationName, bool isWayFree);

    Ref<CharacterBorderCheck> characterBorderCheck; ///< the opponent has none
    FIELDS(characterBorderCheck)
};

/// Towards the net.
class RunForwardState : public RunState {
public:
    void Enter() override;
};

class RunBackwardState : public RunState {
public:
    void Enter() override;
};

/// What she feels after a point; then she waits again.
class ReactionState : public DollState {
public:
    void Exit() override;

protected:
    void React(std::string_view animationName);
};

class FunState : public ReactionState {
public:
    void Enter() override { React("joy_1"); }
};

class SadState : public ReactionState {
public:
    void Enter() override { React("sad"); }
};

/// What a doll's legs do. Her hits have a machine and a track of their own.
class CharacterStateMachine : public Component, public StateMachine {
public:
    void OnCreated() override;

private:
    Ref<IdleState> idleState;
    Ref<RunForwardState> runForwardState;
    Ref<RunBackwardState> runBackwardState;
    Ref<FunState> funState;
    Ref<SadState> sadState;
    FIELDS(idleState, runForwardState, runBackwardState, funState, sadState)
};

} // namespace Game::WaterClub::Volleyball::Scripts
