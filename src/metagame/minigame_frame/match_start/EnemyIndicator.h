#pragma once

#include "engine/draw/Renderer.h"
#include "metagame/minigame_frame/frame/Contestant.h"

namespace Game::MiniGames {

/// Shows where an opponent is whom no camera sees: a marker stands where the line from here to her first
/// meets a collider. The template "MiniGame/EnemyIndicator", put below a camera, has colliders along the
/// view's edges for that.
class EnemyIndicator : public Component {
public:
    /// For a game that makes its opponent itself; `look` draws her. The marker shows her face.
    void Follow(const Contestant& opponent, Ref<Transform> at, Ref<Engine::Renderer> look);

protected:
    void OnFrame() override;

private:
    Ref<Object> indicator;
    Ref<Transform> target;
    Ref<Engine::Renderer> renderer; ///< hers
    Ref<Transform> pointer;         ///< on the marker, turned from the right towards her; may be none
    Ref<Object> portrait;           ///< a doll on the marker; may be none
    FIELDS(indicator, target, renderer, pointer, portrait)
};

} // namespace Game::MiniGames
