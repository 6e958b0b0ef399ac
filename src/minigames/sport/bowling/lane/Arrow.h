#pragma once

#include "engine/draw/MeshRenderer.h"
#include "engine/tween/Tween.h"
#include "minigames/sport/bowling/score/Bowler.h"

namespace Game::Bowling {

/// The colours of a bowler's ball or arrow.
struct Paint {
    Color main, second;

    void PutOn(Engine::MeshRenderer& mesh) const {
        mesh.color = main;
        mesh.secondColor = second;
    }
    FIELDS(main, second)
};

/// Sweeps across the lane; the ball starts where it stops.
class Arrow : public Component {
public:
    Event<float> ArrowPosition; ///< it has stopped, at this x

    void Show(BowlerType bowler);
    void Hide();
    void StartMoving();
    void StopMoving() { moving.Kill(); }

protected:
    void OnCreated() override;

private:
    float startX = -1, finalX = 1;
    float arrowSpeed = 2; ///< s of one sweep
    Paint player, opponent;
    Ref<Engine::MeshRenderer> renderer;
    Engine::Tween moving;
    FIELDS(startX, finalX, arrowSpeed, player, opponent)
};

} // namespace Game::Bowling
