#include "foundation/widgets/PanelMover.h"

#include "engine/tween/LookTween.h"

using Engine::LookTween;

COMPONENT(PanelMover, Component, ShowPanel, HidePanel, ChangeHideY)

void PanelMover::OnCreated() {
    if (!panel) panel = Get<Engine::Rectangle>();
    hideOnAwake ? HidePanel() : ShowPanel();
}

void PanelMover::ShowPanel() {
    Slide({showX, showY}, showTime);
    EndHiding();
    OnShowEvent.Raise();
}

void PanelMover::HidePanel() {
    isHiding = true;
    Slide({hideX, hideY}, hideTime);
    sliding.Then(this, &PanelMover::EndHiding);
}

void PanelMover::Slide(Vec2 to, float seconds) {
    sliding.Kill();
    sliding = LookTween::MoveAnchored(panel, to, seconds);
}

void PanelMover::EndHiding() {
    if (std::exchange(isHiding, false)) OnHideEvent.Raise();
}
