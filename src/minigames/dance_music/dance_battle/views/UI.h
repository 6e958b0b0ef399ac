/*
 * Gathers the dance battle's clock, move strips, scores, point effect and input in one component,
 * so that other code reaches them through its public references. The canvases alone are private,
 * since only Initialize needs them.
 */
#pragma once

#include "engine/ui/Canvas.h"
#include "minigames/dance_music/dance_battle/clock/Timer.h"
#include "minigames/dance_music/dance_battle/input/UiInputSystem.h"
#include "minigames/dance_music/dance_battle/views/ActionsViewContainer.h"
#include "minigames/dance_music/dance_battle/views/ScoreView.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// All that lies over the stage.
class UI : public Component {
public:
    Ref<TimerView> timerView;
    Ref<ActionsViewContainer> playerActionsViewContainer, enemyActionsViewContainer;
    Ref<UiInputSystem> uiInputSystem;
    Ref<ScoreView> playerScoreView, enemyScoreView;
    Ref<ParticleToScoreEffect> particleToScoreEffect;
    Ref<Object> inputPanel;
    Ref<Engine::Group> top; ///< clock and scores

    void Initialize(Ref<Engine::Camera> camera);

private:
    // Initialize gives the camera to these alone, so a canvas that is added to the screen has to
    // be listed here too.
    std::vector<Ref<Engine::Canvas>> canvases;
    FIELDS(canvases, timerView, playerActionsViewContainer, enemyActionsViewContainer, uiInputSystem,
           playerScoreView, enemyScoreView, particleToScoreEffect, inputPanel, top)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
