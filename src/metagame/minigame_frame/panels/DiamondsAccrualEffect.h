#pragma once

#include "engine/draw/Particles.h"
#include "foundation/economy/CollectorCounterView.h"
#include "metagame/minigame_frame/panels/MultiplierRewardButton.h"
#include "metagame/minigame_frame/panels/RewardPreview.h"
#include "metagame/minigame_frame/panels/SequenceOperator.h"

namespace Game::WinPanelModule::Scripts {

/// The step that shows the reward and waits until the child takes it. Either button multiplies it, once; then
/// the diamonds fly into the panel's counter.
class DiamondsAccrualEffect : public Component, public ISequenceOperation {
public:
    /// The game has already added `amount` to the player's diamonds.
    void Initialize(int amount);

    int Order() const override { return order; }
    bool IsCanExecuted() const override { return reward > 0; }
    void Execute() override;

    void OnContinueButtonPressed();
    /// Also skips what is left of the appearance.
    void OnMultiplierButtonPressed();

protected:
    void OnCreated() override;

private:
    void Celebrate();
    void HandleAccrual();
    /// Pays what the multiplier adds, and gives the count-up of the number.
    Engine::Tween MultiplyReward();
    void ShowNumber(int number);
    void LetDiamondsFly();

    float multiplier = 2;
    Ref<Engine::Image> fade;
    Ref<::Game::Scripts::AnimatedObjectsFlightModule::CollectorCounterView> collectorCounterView;
    Ref<Transform> spawnPoint; ///< where the diamonds fly from
    Ref<Engine::Particles> particleSystem;
    Ref<Engine::Label> diamondsTextContainer;
    Ref<Engine::Button> continueButton;
    Ref<RewardPreview> rewardPreview;
    Ref<Engine::Group> rewardPanelCanvas; ///< switched off in the template, and with it both buttons
    Ref<MultiplierRewardButton> multiplierRewardButton;
    Ref<Engine::Label> congratulationText;
    int order = 1;
    Event<> onBegun, onTaken; ///< for what the template shows along with it
    FIELDS(multiplier, fade, collectorCounterView, spawnPoint, particleSystem, diamondsTextContainer,
           continueButton, rewardPreview, rewardPanelCanvas, multiplierRewardButton, congratulationText,
           order, onBegun, onTaken, OnCompleted)

    int reward = 0;
    Engine::Tween sequence; ///< the appearance
    bool isInteractableButtons = true;
};

} // namespace Game::WinPanelModule::Scripts
