#include "minigames/water/slide/track/TrackTriggers.h"

namespace Game::WaterSlide {

COMPONENT(ComponentParentSettable, Component)
COMPONENT(ParentSetTrigger, Component)
COMPONENT(CharacterFlip, Component)
COMPONENT(FlipTrigger, Component)
COMPONENT(CollisionSettingsAllowed, Component)
COMPONENT(CollisionSettingsTrigger, Component)

void CharacterFlip::Flip() {
    flipParticle->Play();
    flipPart->SetScale(flipPart->Scale() * Vec3(-1, 1, 1));
}

void CollisionSettingsTrigger::OnEntered(CollisionSettingsAllowed&, const Engine::Contact& contact) {
    for (const auto& wall : enableCollisions) contact.collider.Ignore(*wall, false);
    for (const auto& wall : disableCollisions) contact.collider.Ignore(*wall);
}

} // namespace Game::WaterSlide
