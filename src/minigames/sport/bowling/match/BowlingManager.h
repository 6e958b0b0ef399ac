#pragma once

#include "engine/input/Gestures.h"
#include "metagame/tutorials/IdleHint.h"
#include "metagame/tutorials/TutorialBase.h"
#include "minigames/sport/bowling/lane/Opponent.h"
#include "minigames/sport/bowling/score/CalculatePoint.h"
#include "minigames/sport/bowling/show/Onlookers.h"
#include "minigames/sport/bowling/show/TextEffects.h"

namespace Game::Bowling {

/// Leads through the turns. In each frame the player bowls first; a turn is two balls, or one strike before
/// the last frame. Her first touch stops the arrow, her second one throws.
class BowlingManager : public Component {
public:
    Event<bool> IsPlayerWin; ///< at the end, one of these two
    Event<> IsDraw;
    int Win = 0; ///< set at the end: 1 when the player has won, 2 when the opponent has, 0 for a draw

    /// Begins the match.
    void Init();
    int GetScore(BowlerType bowler) const { return calculatePoint->GetScore(bowler); }

protected:
    void OnCreated() override { game->SetActive(false); }
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    enum class NextTouch { DoesNothing, StopsArrow, Throws };

    void StartGame();
    /// And lets a hand show that touch, if it is long in coming.
    void Await(NextTouch touch);
    void Check(const Engine::Gesture& gesture);
    void SetBallPosition(float x);
    void SetForce(float force);
    void HidePowerPanel();
    void FirstContact();
    void ThrowCount();
    void NameTheBall();
    void SoundNewPins();
    Steps GoOn();
    void NextBowler();
    void Finish();
    bool IsPlayersTurn() const { return currentBowler == BowlerType::Player; }
    bool IsLastSet() const { return set + 1 == setCounts; }

    int setCounts = 3; ///< frames; the sheets have a column for each
    int playerCount = 2;
    bool firstThrowPlayer = true; ///< false: the opponent bowls the first frame alone
    float timeBetweenHits = 0.5f; ///< s
    Ref<Object> game;             ///< the lane with all around it
    Ref<Arrow> arrow;
    Ref<BowlingBall> ball;
    Ref<BallPower> ballPower;
    Ref<SkittleSpawnController> skittleSpawnController;
    Ref<Opponent> opponent;
    Ref<CalculatePoint> calculatePoint;
    Ref<TextEffects> textEffects;
    Ref<Onlookers> onlookers;
    Ref<BowlingAudioController> bowlingAudioController;
    std::vector<Ref<UIClickTable>> uiClickTables;
    Ref<Tutorial::TutorialBase> tutorial;
    Ref<Tutorial::IdleHint> aimHint, throwHint;

    Connections links;
    BowlerType currentBowler = BowlerType::Player;
    NextTouch nextTouch = NextTouch::DoesNothing;
    int set = 0;
    int setPointsCount = 0;  ///< by this ball
    std::vector<int> points; ///< of each ball of this turn
    bool hasEnded = false;
    FIELDS(setCounts, playerCount, firstThrowPlayer, timeBetweenHits, game, arrow, ball, ballPower,
           skittleSpawnController, opponent, calculatePoint, textEffects, onlookers, bowlingAudioController,
           uiClickTables, tutorial, aimHint, throwHint)
};

} // namespace Game::Bowling
