#include "minigames/drawing_art/poster/elements/MultiTouchElement.h"

namespace Game::Poster {

COMPONENT(MultiTouchElement, Component)

constexpr float removalDistance = 5; // units from the poster's middle
constexpr float minScale = 0.1f, maxScale = 3;

void MultiTouchElement::OnCreated() {
    dragNDrop2D->OnBeginDrag.Add(this, [this](auto&) { BeginDrag(); });
    dragNDrop2D->OnFinishDrag.Add(this, [this](auto&) { FinishDrag(); });
}

void MultiTouchElement::SetSprite(const Ref<Engine::Sprite>& sprite) {
    mask->sprite = sprite;
    mainSprite->sprite = sprite;
    boxCollider->SetSize(sprite->Size());
}

void MultiTouchElement::SetTarget(Object& poster) {
    target = &poster;
    object->SetParent(&poster, Engine::Keep::World);
    dragNDrop2D->Target = poster.transform;
}

void MultiTouchElement::Interactable(bool on) {
    mask->SetEnabled(on);
    boxCollider->SetEnabled(on);
    dragNDrop2D->SetInteractable(on);
}

float MultiTouchElement::GetDistance() const {
    const float distance = Engine::Distance(target->transform->Position(), transform->Position());
    return std::max(0.f, 1 - distance / removalDistance);
}

void MultiTouchElement::BeginDrag() {
    onDrag = true;
    multiTouchController->RemoveTarget();
}

void MultiTouchElement::OnPhysicsStep() {
    if (onDrag) mask->color.a = GetDistance();
}

void MultiTouchElement::FinishDrag() {
    onDrag = false;
    multiTouchController->SetTarget(transform, minScale, maxScale);
    if (GetDistance() == 0) OnRemoveElement.Raise(*this);
}

} // namespace Game::Poster
