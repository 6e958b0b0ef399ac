#include "minigames/dance_music/dance_battle/views/ActionsViewContainer.h"

#include "engine/tween/LookTween.h"
#include "engine/ui/Layout.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

using Engine::LookTween;

constexpr float glideTime = 0.25f, hideTime = 0.5f; // s

COMPONENT(ActionsViewContainer, Component)

Ref<ActionView> ActionsViewContainer::TakeView() {
    for (const Ref<ActionView>& view : actionViews)
        if (view->isReadyForUsage) return view;
    const Ref<ActionView> view = actionViews.emplace_back(Engine::Copy(*actionViewTemplate, content->object));
    view->Initialize(actionInfoProvider, emptyFrames);
    return view;
}

void ActionsViewContainer::CreateAndRegisterActionView(ActionRef action) {
    const Ref<ActionView> view = TakeView();
    view->isReadyForUsage = false;
    view->object->SetSiblingIndex(actionsLeftToRight ? 0 : int(content->object->Children().size()) - 1);
    view->SetAction(std::move(action));
}

void ActionsViewContainer::SnapTo(const ActionRef& action, bool force) {
    content->Get<Engine::Layout>()->Rebuild();
    if (currentActionView) {
        currentActionView->Unfocus();
        prevActionView = currentActionView;
    }
    const auto found =
        std::ranges::find(actionViews, action, [](const auto& view) { return view->Action(); });
    if (found == actionViews.end()) throw std::invalid_argument("this move is not in the strip");
    currentActionView = *found;
    if (withFocus) currentActionView->Focus();

    tween.Kill();
    const Vec2 target = transform->ToLocal(content->transform->Position()) -
                        transform->ToLocal(currentActionView->transform->Position());
    if (force)
        content->SetAnchoredPosition(target);
    else
        tween = LookTween::MoveAnchored(content, target, glideTime).Ease(Engine::Ease::Linear);
}

void ActionsViewContainer::Hide() {
    if (currentActionView) currentActionView->Unfocus();
    // The glows don't fade with a group.
    LookTween::Fade(canvasGroup, 0, hideTime).Then(this, [this] { content->object->SetActive(false); });
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
