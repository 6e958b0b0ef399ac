#pragma once

#include "minigames/sport/soccer/ai/Tactics.h"

namespace Game::SportClub::Soccer::Scripts::InputSystems {

/// The opponent's mind: it decides anew in each physics step, so that she plays as well on a slow tablet as
/// on a quick one, and works her body as a child's buttons do. At a low difficulty she only defends; then she
/// also attacks, and at last from farther off and with high balls.
class AiInputSystem : public Component,
                      public IInputSystem,
                      public IInputSystemCaller,
                      public AiModule::ICoroutineRunner {
public:
    void Initialize(const AiModule::AiTargets& aiTargets, Ref<IGameStatusProvider> gameStatusProvider,
                    Ref<PlayerPositionReset> playerPositionReset,
                    std::shared_ptr<IDifficultyProvider> difficulty);

    float HorizontalInput() const override { return horizontalInput; }
    void SetHorizontalInput(float to) override { horizontalInput = to; }
    void Jump() override { OnJump.Raise(); }
    void ForwardKick() override { OnForwardKick.Raise(); }
    void UpKick() override { OnUpKick.Raise(); }
    Running RunCoroutine(Steps routine) override { return Start(std::move(routine)); }

    void OnPhysicsStep() override { rootBehaviourTree->Evaluate(); }

private:
    using Branch = std::shared_ptr<AiModule::Node>;
    struct Level;

    /// `jump` is one for all, so that its rest holds whatever she does.
    Branch ProvideDifficultyNode(const Level& level, const Branch& jump);

    Ref<DirectionFlipper> directionFlipper;
    FIELDS(directionFlipper)

    AiModule::Situation now;
    std::shared_ptr<IDifficultyProvider> difficultyProvider;
    std::shared_ptr<AiModule::TimerConditionNode> timerConditionNode;
    Branch rootBehaviourTree;
    float horizontalInput = 0;
};

} // namespace Game::SportClub::Soccer::Scripts::InputSystems
