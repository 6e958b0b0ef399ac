/*
 * Shows an arrow that sweeps to and fro in the bowler's colours, until Hide stops it and reports
 * its x.
 */
#include "minigames/sport/bowling/lane/Arrow.h"

namespace Game::Bowling {

COMPONENT(Arrow, Component)

void Arrow::OnCreated() {
    renderer = Get<Engine::MeshRenderer>();
    renderer->SetEnabled(false);
}

void Arrow::Show(BowlerType bowler) {
    renderer->SetEnabled(true);
    StartMoving();
    (bowler == BowlerType::Player ? player : opponent).PutOn(*renderer);
}

void Arrow::Hide() {
    renderer->SetEnabled(false);
    // Stopped before its x is read, so the arrow stays where it was reported.
    StopMoving();
    ArrowPosition.Raise(transform->Position().x);
}

void Arrow::StartMoving() {
    // Ends an earlier sweep, so that two never pull at the same x.
    StopMoving();
    transform->SetX(startX);
    moving = Engine::Tween::MoveX(transform, finalX, arrowSpeed).Ease(Engine::Ease::InOutQuad).BackAndForth();
}

} // namespace Game::Bowling
