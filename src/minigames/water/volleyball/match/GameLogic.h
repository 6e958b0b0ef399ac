#pragma once

#include "metagame/Names.h"
#include "minigames/water/volleyball/ball/BallController.h"
#include "minigames/water/volleyball/dolls/Athletes.h"
#include "minigames/water/volleyball/match/Score.h"

namespace Game::WaterClub::Volleyball::Scripts {

/// The course of a match: the preview, then countdown, rally and point until one side has won.
class GameLogic : public Component {
public:
    /// A doll, and where she begins each rally.
    struct Side {
        Ref<Athlete> doll;
        Ref<Transform> spawnPoint;
    };

    Event<> onPlayersPoint; ///< for the scenery

    void Initialize(Ref<Countdown> countdown, Ball& ball, Side player, Side enemy);
    void BeginGame(Contestant::Character enemy) { charactersPreview->Activate(enemy); }
    /// A rally is running.
    bool InGame() const { return inGame; }

    void OnCreated() override;

private:
    void PauseMovement();
    void Serve();
    void OnGround(VolleyballEntities goalCreator);
    Steps EndRally(VolleyballEntities goalCreator);

    Ref<CharactersPreview> charactersPreview;
    Ref<BallController> ballController;
    Ref<VictoryChecker> victoryChecker;
    std::vector<std::string> winnerSounds{"variduv_21", "variduv_23", "variduv_24"};
    std::vector<std::string> looserSounds{"variduv_12", "variduv_13", "variduv_14", "variduv_15"};
    Ref<Countdown> countdown;
    Side player, enemy;
    bool inGame = false, speakerIsPlayed = false;
    FIELDS(charactersPreview, ballController, victoryChecker, winnerSounds, looserSounds, onPlayersPoint)
};

} // namespace Game::WaterClub::Volleyball::Scripts
