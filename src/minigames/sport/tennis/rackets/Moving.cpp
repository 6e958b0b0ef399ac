#include "minigames/sport/tennis/rackets/Moving.h"

#include "engine/input/Fingers.h"

namespace Game::Tennis {

using namespace Engine;

COMPONENT(Moving, Component)

constexpr float height = 5;      // at which it is held
constexpr float mostYaw = 23;    // degrees that it faces inwards at the far left and right
constexpr float tiltPart = 0.1f; // of the way to its tilt, in each physics step

void Moving::OnStarted() {
    camera = Camera::Main();
    body->upright = true;
}

void Moving::OnFrame() { buttonDown = canMove && FirstFinger::IsHeld(); }

void Moving::OnPhysicsStep() {
    if (!buttonDown) {
        body->velocity = {};
        return;
    }
    const Vec3 next = transform->Position() + body->velocity * Time::stepLength;
    body->velocity = (Goal() - next) * moveSpeed;
    Tilt();
}

Vec3 Moving::Goal() const {
    const float depth = transform->Position().z - camera->transform->Position().z;
    const Vec3 finger = camera->ScreenToWorld({FirstFinger::Position(), depth});
    const float z = finger.z + finger.y - offsetByZ;
    return {std::clamp(finger.x, -maxX, maxX), height,
            firstHit ? std::clamp(z, minZForFirstHit, maxZForFirstHit) : std::clamp(z, minZ, maxZ)};
}

void Moving::Tilt() {
    const float across = InverseLerp(-maxX, maxX, transform->Position().x);
    const float yaw = Mix(mostYaw, -mostYaw, across), roll = Mix(maxRotationAngle, -maxRotationAngle, across);
    Quaternion tilt = Quaternion::FromAngles({0, yaw, roll});
    tilt.x = 0;
    transform->SetTurn(Mix(transform->Turn(), tilt, tiltPart));
}

} // namespace Game::Tennis
