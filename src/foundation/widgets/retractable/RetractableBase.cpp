#include "foundation/widgets/retractable/RetractableBase.h"

#include "engine/tween/LookTween.h"
#include "engine/tween/Timeline.h"

using Engine::Ease, Engine::LookTween, Engine::Timeline, Engine::Tween;

namespace Additions::RetractableUI {

COMPONENT(RetractableBase, Component, MoveToShowPosition, MoveToHidePosition, CopyShowPosition,
          CopyHiddenPosition)
COMPONENT(RetractablePanel, RetractableBase)
COMPONENT(RetractableButton, RetractableBase, Click, EnableInteractable, DisableInteractable)

void RetractableBase::Show(float time, float scale, Callback<> completed) {
    Move(showPos, time, scale, showEase, std::move(completed));
}

void RetractableBase::Hide(float time, float scale, Callback<> completed) {
    Move(hidePos, time, scale, hideEase, std::move(completed));
}

void RetractableBase::Move(Vec2 to, float time, float scale, Ease ease, Callback<> completed) {
    if (useScale) Tween::Scale(Rect().transform, scale, time).Ease(ease);
    LookTween::MoveAnchored(&Rect(), to, time).Ease(ease).Then(std::move(completed));
}

void RetractableButton::OnStarted() {
    if (!button) button = Get<Engine::Button>();
    button->onClick.Add(this, &RetractableButton::Click);
}

void RetractableButton::Click() {
    if (std::exchange(isClicked, true)) return;
    OnStartClick.Raise();
    const Ref<Transform> squeezed = Rect().transform;
    const float usual = squeezed->Scale().x;
    Timeline(this)
        .Add(Tween::Scale(squeezed, clickScale, timeScale / 2).Ease(clickEase))
        .Add(Tween::Scale(squeezed, usual, timeScale / 2))
        .Then(this, [this] {
            OnClickComplete();
            isClicked = false;
        });
}

} // namespace Additions::RetractableUI
