#include "minigames/dance_music/dance_battle/views/ActionView.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

constexpr float focusScale = 1.15f;
constexpr float focusTime = 0.2f, unfocusTime = 0.5f; // s

namespace {

/// Shows the first `count` of them, and no others. Those that lack are copies of the first.
template <class T> void ShowFirst(size_t count, std::vector<Ref<T>>& elements, Object& container) {
    for (const Ref<T>& element : elements) element->object->SetActive(false);
    while (elements.size() < count) elements.push_back(Engine::Copy(*elements.front(), &container));
    for (size_t index = 0; index < count; ++index) elements[index]->object->SetActive(true);
}

} // namespace

COMPONENT(Particle, Component, Play, Stop)
COMPONENT(ActionView, Component)

void ActionView::OnCreated() {
    frame->object->SetActive(false);
    icon->object->SetActive(false);
    frames = {frame};
    icons = {icon};
    particles = {particle};
}

void ActionView::Initialize(Ref<ActionInfoProvider> provider, bool emptyFrames) {
    actionInfoProvider = provider;
    isEmptyFrames = emptyFrames;
}

void ActionView::SetAction(ActionRef to) {
    scaleTween.Kill();
    transform->SetScale(1);
    action = std::move(to);

    const size_t count = action->IDs.size();
    ShowFirst(count, frames, *framesContainer);
    ShowFirst(count, icons, *iconsContainer);
    ShowFirst(count, particles, *particlesContainer);
    for (size_t index = 0; index < count; ++index) {
        const int id = action->IDs[index];
        frames[index]->SetSprite(isEmptyFrames ? emptyFrame
                                               : actionInfoProvider->GetActionContainerSprite(id));
        icons[index]->SetSprite(actionInfoProvider->GetActionSprite(id));
        particles[index]->SetColor(actionInfoProvider->GetColor(id));
    }
    canvasGroup->SetOpacity(notActiveAlpha);
}

void ActionView::Focus() {
    canvasGroup->SetOpacity(1);
    scaleTween.Kill();
    scaleTween = Engine::Tween::Scale(transform, focusScale, focusTime);
}

void ActionView::Unfocus() {
    scaleTween.Kill();
    scaleTween =
        Engine::Tween::Scale(transform, 0, unfocusTime).Then(this, [this] { isReadyForUsage = true; });
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
