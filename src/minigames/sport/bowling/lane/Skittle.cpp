#include "minigames/sport/bowling/lane/Skittle.h"

#include "engine/draw/Renderer.h"
#include "physics3d/Physics3D.h"

namespace Game::Bowling {

using namespace Engine;

COMPONENT(Skittle, Component)

constexpr float footReach = 0.02f; // units below the foot in which the lane must be

void Skittle::Init() {
    Hide();
    SetInPlay(true);
    isCounted = false;
}

void Skittle::SetInPlay(bool inPlay) {
    for (const auto& pinOrShadow : object->GetAll<Renderer>()) pinOrShadow->SetEnabled(inPlay);
    Get<Collider3D>()->SetEnabled(inPlay);
    Body3D& body = *Get<Body3D>();
    body.kinematic = !inPlay;
    body.Halt();
}

void Skittle::SetPosition(Vec3 position) {
    startPosition = position;
    transform->SetLocalPosition(position);
    transform->SetLocalTurn({});
}

bool Skittle::CheckGround() const {
    const Vec3 foot = transform->Position();
    return foot.y > minY && Physics3D::CastRay(foot, -transform->Up(), footReach);
}

void Skittle::CheckState() {
    if (isCounted) return;
    if (CheckGround()) {
        SetPosition(startPosition);
        Init();
        return;
    }
    OnGround.Raise();
    isCounted = true;
    Hide();
}

} // namespace Game::Bowling
