#include "minigames/sport/stack_jump/doll/CollisionChecker.h"

#include "engine/physics/Contact.h"
#include "minigames/sport/stack_jump/AudioMaterials.h"

namespace Game::StackJump {

COMPONENT(CollisionChecker, Component)
COMPONENT(CollisionCheckerSounds, Component)

constexpr float rounding = 0.001f; // degrees; the threshold itself is a landing

void CollisionChecker::OnContactEnter(const Engine::Contact& contact) {
    const auto tile = contact.object.Get<Tile>();
    if (!tile || contact.isTrigger) return;
    const bool isLanding = std::ranges::any_of(contact.points, [this](const Engine::Contact::Point& point) {
        return std::abs(Engine::SignedAngle(point.normal, validDirection)) <= contactThreshold + rounding;
    });
    (isLanding ? OnLanded : OnHit).Raise(*tile);
}

void CollisionCheckerSounds::OnCreated() {
    collisionChecker->OnLanded.Add(this, [](Tile&) { PlayOneOf(AudioMaterials::landing); });
    collisionChecker->OnHit.Add(this, [](Tile&) { AudioController::PlaySound(AudioMaterials::pillowHit); });
}

} // namespace Game::StackJump
