#include "minigames/drawing_art/poster/elements/Poster.h"

#include "engine/tween/Tween.h"
#include "minigames/drawing_art/poster/lists/ContentButtons.h"

namespace Game::Poster {

COMPONENT(Poster, Component)

constexpr float showTime = 1; // s

void Poster::OnCreated() { BackgroundButton::OnSelected.Add(this, &Poster::SetBackground); }

void Poster::OnDestroyed() { BackgroundButton::OnSelected.Remove(this, &Poster::SetBackground); }

void Poster::Show() {
    Engine::Tween::Move(transform, showPos->Position(), showTime).Ease(Engine::Ease::OutBack);
}

void Poster::SetBackground(Ref<Engine::Sprite> sprite) {
    background->sprite = std::move(sprite);
    hasBackground = true;
}

void Poster::SetElement(MultiTouchElement& element) {
    multiTouchElements.emplace_back(&element);
    UpdateElements();
}

void Poster::RemoveElement(MultiTouchElement& element) {
    element.OnRemoveElement.Remove(this, &Poster::RemoveElement);
    std::erase(multiTouchElements, &element);
    Destroy(element.object);
    UpdateElements();
}

void Poster::UpdateElements() {
    const int count = int(multiTouchElements.size());
    for (const auto& element : multiTouchElements) element->Interactable(false);
    if (count > 0) {
        multiTouchElements.back()->Interactable(true);
        multiTouchElements.back()->SetLayer(count + 1);
    }
    (IsEnough() ? OnElementsAreEnough : OnElementsAreNotEnough).Raise();
}

void Poster::Finish() {
    for (const auto& element : multiTouchElements) element->Fix();
}

} // namespace Game::Poster
