#pragma once

#include "metagame/tutorials/IdleHint.h"
#include "minigames/sport/tennis/ball/TennisBallSpawner.h"

namespace Game::Tennis {

/// Where her racket is wanted: at the ball that waits for her serve, and in a rally where the opponent's next
/// one will come. It stands there, and the `IdleHint` beside it pulls the racket to it.
class RacketHint : public Component {
public:
    /// The match is over.
    void End() { Get<Tutorial::IdleHint>()->SetEnabled(false); }

protected:
    void OnShown() override;
    void OnHidden() override { links.Drop(); }

private:
    Ref<TennisBallSpawner> spawner;
    Ref<Transform> racket, botsTarget;
    Connections links;
    FIELDS(spawner, racket, botsTarget)
};

} // namespace Game::Tennis
