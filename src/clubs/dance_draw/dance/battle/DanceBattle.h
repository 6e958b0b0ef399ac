#pragma once

#include "clubs/dance_draw/dance/battle/BattleClocks.h"
#include "clubs/dance_draw/dance/battle/FloorButton.h"
#include "engine/draw/SpriteRenderer.h"
#include "location/core/StationaryActivity.h"
#include "metagame/tutorials/IdleHint.h"

namespace Location::RurerEdar {

/// A colour that the stage can show, and the floor button that has it.
struct DanceColorData {
    Color color;
    int id = 0;
    FIELDS(color, id)
};

/// The stage's game: after a countdown it shows some colours, and the player presses their floor buttons in
/// the same order before the clock has gone round. That pays diamonds.
class DanceBattleGameController : public Component {
public:
    static inline Event<> compositionStarted, compositionPlayed; ///< before and after the colours are shown
    static inline Event<> compositionPlayedSuccessfully, compositionPlayedWrong;

    /// Starts no second one before the battle is over.
    void StartCountDown();
    void StopCountDown();
    /// Draws the colours and shows them. Without any the stage is idle again.
    void StartPlay();
    void StopPlay();
    /// The stage looks idle.
    void Reload();

protected:
    void OnShown() override;
    void OnStarted() override;
    void OnHidden() override;
    void OnAppPaused(bool paused) override;

private:
    void GenerateComposition();
    Steps PlayComposition();
    /// To press the buttons.
    void Invite(bool does);
    Game::Tutorial::IdleHint::Move NextButton() const;
    void OnButtonPressed(int id);
    void OnTimerFinished();
    bool IsCopied() const { return actionsCounter == targetGeneratedData.size(); }
    void ShowResult(bool won);
    void PayEarly();

    Ref<Object> winPanel, losePanel;          ///< at scale 0 until they are shown
    Ref<Engine::SpriteRenderer> defaultImage; ///< seen while it is idle
    Ref<Engine::SpriteRenderer> imageColored;
    Ref<DanceButtleCountdown> countdown;
    Ref<DanceBattleTimer> timer;
    std::vector<Ref<FloorButtonController>> buttons; ///< pulse while they wait to be pressed
    Ref<Game::Tutorial::IdleHint> hint;              ///< for who doesn't press any
    std::vector<DanceColorData> colorData;
    int randomColorsCount = 3; ///< in one battle; none comes twice
    float time = 10;           ///< s for repeating them
    FIELDS(winPanel, losePanel, defaultImage, imageColored, countdown, timer, buttons, hint, colorData,
           randomColorsCount, time)

    std::vector<DanceColorData> targetGeneratedData; ///< this battle's colours
    Running compositionRoutine;
    size_t actionsCounter = 0; ///< right presses so far
    bool isPlaying = false;    ///< from the whistle to the result
    bool canCheckTap = false;  ///< the colours have been shown
    bool isPrizeDue = false;   ///< it comes at the end of the winner's panel
};

/// Starts a battle at a tap.
class DanceBattleGameActivity : public StationaryActivity {
public:
    /// It never stays on, so every tap comes here.
    void Action(ActivityTaker* place) override;
    /// Makes the stage idle, whatever it is doing.
    void BreakAction(ActivityTaker* place) override;

private:
    Ref<DanceBattleGameController> gameController;
    FIELDS(gameController)
};

} // namespace Location::RurerEdar
