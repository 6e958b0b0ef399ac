#pragma once

#include "foundation/time/Timer.h"
#include "metagame/Names.h"
#include "minigames/water/snake/game/Controls.h"
#include "minigames/water/snake/pool/Cameras.h"
#include "minigames/water/snake/snakes/PlayersSpawnerHandler.h"
#include "minigames/water/snake/snakes/SwimGuide.h"
#include "minigames/water/snake/table/ScoreTable.h"

namespace ZudoZizo::Snake {

/// The course of a game: a mode is chosen, the countdown runs, the doll jumps in, and the mode's rules hold
/// until the first ending.
class SnakeGameController : public Component {
public:
    bool IsOver() const { return win; }

private:
    void OnShown() override;
    void OnHidden() override { listening.Drop(); }
    void OnStarted() override;
    void OnFrame() override;
    template <class... Args>
    void Listen(Event<Args...>& event, void (SnakeGameController::*operation)(Args...));

    Steps AskForMode();
    /// A mode has been chosen; only the first choice counts.
    void InitializeGame(GameType gameType);
    /// The countdown is over.
    void Init();
    /// The doll has landed.
    void SelectGameType();
    void SetUpMode();
    void CheckIfPlayerLoose(Ref<BasePlayer> snake);
    void ShowLoosePanel();
    void ShowWinPanel();
    Steps PayLoser();

    /// The lesson belongs to the timed mode.
    bool IsInLesson() const;
    void SecondCheck();
    /// How many lifebuoys the timed mode asks for.
    int SavedCount() const;

    Character opponent = Character::Lina;
    Ref<ObserverCamera> mapCamera, camera;
    Ref<PlayersSpawnerHandler> playersSpawnHandler;
    Ref<ObjectSpawner> objectSpawner;
    Ref<ScoreTable> scoreTable;
    Ref<BordersActivator> bordersActivator;
    Ref<Object> miniMap;
    Ref<Engine::Joystick> joystic;
    Ref<SwimGuide> guide;
    Ref<Engine::Canvas> canvas; ///< of the mode buttons
    std::vector<Ref<ChooseType>> chooseTypes;
    Ref<IdleHint> choiceHint;
    Ref<CountPanel> countPanel;
    Ref<SaveResult> saveResult;
    Ref<Timer> timer;
    Ref<Countdown> countdown;
    Ref<TutorialBase> snakeTutorial;
    Ref<Transform> firstGoal; ///< in the lesson a lifebuoy lies there
    Ref<Engine::Particles> confetti;
    int countObjectInStart = 20;
    float timeToShowWinPanel = 2.5f; ///< s
    std::string countToWinkey = "SnakeCount";
    int factor = 5; ///< so many more lifebuoys after each timed game that was won
    std::vector<std::string> failSounds{"variduv_13", "variduv_14", "variduv_15"};
    std::vector<std::string> winSounds{"variduv_23", "variduv_24", "variduv_21"};

    std::optional<GameType> currentGameType;
    Ref<Player> youPlayer;
    bool win = false; ///< set by either ending
    Connections listening;
    FIELDS(opponent, mapCamera, camera, playersSpawnHandler, objectSpawner, scoreTable, bordersActivator,
           miniMap, joystic, guide, canvas, chooseTypes, choiceHint, countPanel, saveResult, timer, countdown,
           snakeTutorial, firstGoal, confetti, countObjectInStart, timeToShowWinPanel, countToWinkey, factor,
           failSounds, winSounds)
};

} // namespace ZudoZizo::Snake
