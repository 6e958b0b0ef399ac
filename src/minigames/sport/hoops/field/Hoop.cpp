#include "minigames/sport/hoops/field/Hoop.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(VisibilityReader, Component)
COMPONENT(Hoop, Component)

void Hoop::Initialize(Color color) {
    hoopSpriteRenderer->tint = color;
    hoopGround->color = color.WithAlpha(hoopGround->color.a);
}

void Hoop::SetBonus(Ref<Bonus> to) {
    bonus = std::move(to);
    bonus->object->SetParent(object, Keep::Local);
    bonus->transform->SetLocalPosition({});
    bonus->object->SetActive(true);
}

void Hoop::ResetState() {
    Passed = false;
    bonus = nullptr;
}

void Hoop::HandleOnJumpCompleted(const IEntity& identifier) {
    Passed = true;
    if (bonus) bonus->Collect(identifier);
}

} // namespace Game::SportClub::Hoops::Scripts
