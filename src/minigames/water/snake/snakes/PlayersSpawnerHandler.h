#pragma once

#include "engine/ui/Joystick.h"
#include "minigames/water/snake/pool/ObjectSpawner.h"
#include "minigames/water/snake/snakes/Players.h"

namespace ZudoZizo::Snake {

/// Makes the snakes, and lists those that are still in the game.
class PlayersSpawnerHandler : public Component {
public:
    Event<Ref<BasePlayer>> Loose; ///< a snake is out, and off the list
    Event<> InPool;               ///< the player has landed

    void Initialize(Character playersDoll, Character botsDoll, bool inTutorial);
    Ref<Player> CreatePlayer(Character character, bool inTutorial);
    /// With a free doll when that one is in the pool already.
    Ref<Opponent> CreateBot(Character character);
    void CreateBots(int count);
    /// The first of its masters that no snake has.
    Character GetFreeCharacter() const;
    void StopSnakes();

    const std::vector<Ref<BasePlayer>>& Players() const { return players; }
    /// The first snake: the player's, while she is in. Throws when there is none.
    Ref<Transform> GetPlayer() const { return players.at(0)->transform; }

private:
    void OnHidden() override;
    void Enlist(Ref<BasePlayer> snake, Color color);
    bool IsInPool(Character character) const;
    void Hitted(Ref<BasePlayer> snake);

    Ref<Transform> playerStartPosition; ///< on the springboard
    Ref<Transform> playerEndPosition;   ///< from here on her way into the water is the same on every board
    Ref<Player> player;
    Ref<Opponent> opponent;
    Ref<Engine::Joystick> joystick;
    Ref<ObjectSpawner> objectSpawner;
    Ref<Borders> borders;
    std::vector<Character> aquaMasters;
    Ref<Object> outSplash; ///< is left where a snake goes under
    std::vector<Ref<BasePlayer>> players;
    FIELDS(playerStartPosition, playerEndPosition, player, opponent, joystick, objectSpawner, borders,
           aquaMasters, outSplash)
};

} // namespace ZudoZizo::Snake
