#pragma once

#include "engine/ui/Joystick.h"
#include "metagame/tutorials/IdleHint.h"
#include "minigames/water/snake/pool/ObjectSpawner.h"
#include "minigames/water/snake/snakes/PlayerMoving.h"

namespace ZudoZizo::Snake {

/// For a child who doesn't steer. A hand pushes the joystick towards the nearest lifebuoy; and at first her
/// snake turns away from the pool's edges by itself.
class SwimGuide : public Component {
public:
    /// From her landing on, while she swims.
    void Guide(Ref<PlayerMoving> swimmer);

private:
    using Move = Game::Tutorial::IdleHint::Move;

    void OnFrame() override;
    void TurnFromEdge();
    bool IsEdgeAhead(Vec2 way, float reach) const;
    Move Choose();
    /// To the nearest one, as far as she is safe that way.
    Ref<Transform> ArrowToLifebuoy() const;

    Ref<Game::Tutorial::IdleHint> hint;
    Ref<Engine::Joystick> joystick;
    std::vector<Ref<Transform>> arrows; ///< round the joystick, to push it to
    Ref<ObjectSpawner> objectSpawner;
    Ref<Borders> borders;
    FIELDS(hint, joystick, arrows, objectSpawner, borders)

    Ref<PlayerMoving> swimmer;
    Vec2 at, heading;
    bool isSwimming = false;
    float swum = 0;        ///< s
    double turned = 0;     ///< from an edge
    double rested = 0;     ///< when the hand may come again after the child has steered
    double nextChange = 0; ///< of what the hand shows
};

} // namespace ZudoZizo::Snake
