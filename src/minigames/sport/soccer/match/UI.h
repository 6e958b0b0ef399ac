#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "foundation/time/FixedUpdateTimer.h"
#include "metagame/minigame_frame/match_start/Countdown.h"
#include "minigames/sport/soccer/input/InputSystems.h"

namespace Game::SportClub::Soccer::Scripts {

using ::Game::Scripts::Common::FixedUpdateTimer;

/// Keeps and shows the goals, and shows the time that is left.
class UiScore : public Component, public IScore {
public:
    void Initialize(Ref<FixedUpdateTimer> timer) { timerInfoProvider = timer; }

    int PlayerScore() const override { return playerScore; }
    int EnemyScore() const override { return enemyScore; }
    void SetPlayerScore(int goals) override;
    void SetEnemyScore(int goals) override;

    void OnFrame() override;

private:
    Ref<Engine::Label> playerScoreText, enemyScoreText, timerText;
    Ref<Transform> arrow;
    Vec3 minRotation, maxRotation; ///< of the arrow, with no time and with all of it left
    Ref<Engine::Image> filler;
    FIELDS(playerScoreText, enemyScoreText, timerText, arrow, minRotation, maxRotation, filler)

    int playerScore = 0, enemyScore = 0;
    Ref<FixedUpdateTimer> timerInfoProvider;
};

/// Lets a button flash once.
class ButtonHighlight : public Component {
public:
    void Activate();

private:
    Ref<Engine::Image> highlight;
    FIELDS(highlight)
};

/// Shows a child the buttons of each hand.
class ButtonsHighlighter : public Component {
public:
    void HighlightLeftButtons();
    void HighlightRightButtons();

private:
    std::vector<Ref<ButtonHighlight>> leftButtons, rightButtons;
    FIELDS(leftButtons, rightButtons)
};

/// All that lies over the pitch.
class UI : public Component {
public:
    Ref<InputSystems::UiInputSystem> uiInputSystem;
    Ref<UiScore> uiScore;
    Ref<MiniGames::Countdown> countdown;
    Ref<ButtonsHighlighter> buttonsHighlighter;

    void Initialize(Ref<Engine::Camera> camera, Ref<FixedUpdateTimer> timerInfoProvider);

private:
    std::vector<Ref<Engine::Canvas>> canvases;
    FIELDS(uiInputSystem, uiScore, countdown, buttonsHighlighter, canvases)
};

} // namespace Game::SportClub::Soccer::Scripts
