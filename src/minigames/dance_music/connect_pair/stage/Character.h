#pragma once

#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinSetter.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "foundation/patterns/StateMachine.h"
#include "foundation/records/CharacterSkin.h"
#include "minigames/dance_music/connect_pair/presses/PairObject.h"

namespace Game::RurerEdar::ConnectPair {

/// She stands still.
class EmptyState : public Scripts::StateMachineModule::IState {
public:
    void Enter() override {}
    void Exit() override {}
};

/// She repeats one of some moves, drawn by lot.
class MovingState : public Scripts::StateMachineModule::IState {
public:
    void Enter() override;
    void Exit() override;

protected:
    MovingState(Ref<Engine::SkeletonPlayer> skeleton, std::vector<std::string> moves)
        : skeleton(std::move(skeleton)), moves(std::move(moves)) {}

private:
    Ref<Engine::SkeletonPlayer> skeleton;
    std::vector<std::string> moves;
};

class IdleState : public MovingState {
public:
    explicit IdleState(Ref<Engine::SkeletonPlayer> skeleton);
};

class DanceState : public MovingState {
public:
    explicit DanceState(Ref<Engine::SkeletonPlayer> skeleton);
};

/// One of the twins. She stands in the shade until she is selected.
class Character : public Component,
                  public Scripts::Interfaces::ISelectable,
                  public Scripts::Interfaces::IIdentifier<int> {
public:
    /// Puts her on `parent`; without one, at the scene's origin.
    void Initialize(int pairId, const Ref<Transform>& parent);
    /// After `Initialize`.
    void SetSkin(const Scripts::CharactersModule::CharacterSkin& skin);
    int Identifier() const override { return identifier; }
    void Select() override { skeletonAnimation->SetColor(selectedColor); }
    void DeSelect() override { skeletonAnimation->SetColor(deSelectedColor); }
    /// She is glad that her twin is found, or shakes her head, and is idle again.
    void Answer(bool isPair);
    template <class State> void Enter() { stateMachine.Enter<State>(); }

protected:
    void OnCreated() override;
    void OnDestroyed() override;

private:
    int identifier = noPair;
    Ref<Scripts::CharactersModule::SkeletonAnimationInitializer> skeletonAnimationInitializer;
    Ref<Engine::SkeletonPlayer> skeletonAnimation;
    Color selectedColor, deSelectedColor;
    Scripts::StateMachineModule::StateMachine stateMachine;
    std::optional<Scripts::CharactersModule::SkinSetter> skinSetter;
    FIELDS(skeletonAnimationInitializer, skeletonAnimation, selectedColor, deSelectedColor)
};

} // namespace Game::RurerEdar::ConnectPair
