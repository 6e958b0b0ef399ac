#pragma once

#include "clubs/sport_water/sport/bowling/Alley.h"
#include "clubs/sport_water/sport/bowling/BallRack.h"
#include "clubs/sport_water/sport/bowling/LaneSigns.h"
#include "location/life/games/AGamePlace.h"

namespace Location::SportClub {

/// The bowling lane. It wakes when a doll gets a ball, and its button starts the game: one throw for one
/// doll, a match with a score for two. They throw to the left.
class BowlingPlaceController : public AGamePlace {
public:
    static inline Event<> InPlace;     ///< a doll is put on a lane
    static inline Event<> OnStartGame; ///< a game for one begins
    static inline Event<> OutPlace;    ///< she has thrown; also when a wish for the lane has been paid

    BowlingPlaceController();

    void SetPlayer(PersonageController& player) override;
    /// She has a ball, and shoes unless she is a master.
    bool IsPlayerPrepared(const PersonageController& player) const override;
    ActivityTaker::Kinds LackedBy(const PersonageController& player) const override;
    Ref<Transform> StartButton() const override;
    /// With those who are prepared; the other one is sent away.
    void StartGame() override;
    /// All leave at once, in their shoes, and the balls go back.
    void FinalActions() override;
    void ReloadPlaying() override { FinalActions(); }
    /// She gives back ball and shoes. Who is prepared and still waits may stay.
    void OnPlayerLeft(PersonageController& player) override;

    FIELDS(throwMoves, scoreController, ballController, roadController, buttonStartController,
           ballsMachineTaker, ballsMachineAutomat, waitingPosition, waitPosition, playingPosition,
           ballRoadData, skittles, TVScore, TVSimple)

protected:
    void OnStarted() override;
    void PersonageTaker_onSetActivity(ActivityType kind, PersonageController& player) override;
    void OnWishIndicatorCompleted() override;
    void ResetGame() override;

private:
    using Doll = Ref<PersonageController>;

    static bool NeedsShoes(const PersonageController& player);

    Steps PlaySingle(Doll doll);
    Steps PlayDoubles(std::array<Doll, 2> dolls);
    Steps TakeTurn(Doll thrower, Doll waiter, int variant);
    Steps WindUp(Doll thrower, int variant, float lead);
    Steps Throw(Doll thrower, int variant);
    void FetchBall(PersonageController& waiter);
    void HandOutBall(PersonageController& waiter);
    void StepAside(PersonageController& waiter);
    void ShowResult(const std::array<Doll, 2>& dolls);

    void ShowPlayButtonChecking();
    void ShowPlayButton(bool show);
    void ShowScoreScreen(bool show);
    void SendAway(PersonageController& player);
    void ResetFieldObjects(const Activity* ball);
    void BackBallOnStartTaker(Activity& ball);
    void StopSkittlesVeelosity();
    void Scoring();

    std::vector<ActivityType> throwMoves; ///< she swings, she watches the ball, she is glad
    Ref<BowlingScoreController> scoreController;
    Ref<BowlingBallGameController> ballController;
    Ref<BowlingBallRoadController> roadController;
    Ref<ActivityGameButtonStartController> buttonStartController;
    Ref<BowlingBallHolderTaker> ballsMachineTaker;
    Ref<BallMashineAutomatController> ballsMachineAutomat;
    Ref<Transform> playingPosition; ///< from where she throws
    Ref<Transform> waitingPosition; ///< where the other one fetches her ball meanwhile
    Ref<Transform> waitPosition;    ///< and then waits for her turn
    std::vector<BallRoadData> ballRoadData;
    std::vector<Ref<SkittleController>> skittles;
    Ref<Object> TVScore, TVSimple;

    Ref<Activity> playerBall; ///< thrown, and hidden while the lane's own ball rolls for it
    int personageIndex = 0;   ///< whose turn it is; a match that was broken off leaves it as it stands
};

} // namespace Location::SportClub
