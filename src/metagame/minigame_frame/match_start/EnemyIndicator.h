#pragma once

#include "engine/draw/Renderer.h"

namespace Game::MiniGames {

/// Shows where an opponent is whom no camera sees: a marker stands where the line from here to her first
/// meets a collider. The template "MiniGame/EnemyIndicator", put below a camera, has colliders along the
/// view's edges for that.
class EnemyIndicator : public Component {
protected:
    void OnFrame() override;

private:
    Ref<Object> indicator;
    Ref<Transform> target;
    Ref<Engine::Renderer> renderer; ///< hers
    FIELDS(Engine::As(indicator, "_indicator"), Engine::As(target, "_target"),
           Engine::As(renderer, "_renderer"))
};

} // namespace Game::MiniGames
