#include "foundation/widgets/PanelMover.h"

#include "engine/tween/LookTween.h"

using Engine::LookTween;

COMPONENT(PanelMover, Component, ShowPanel, HidePanel, ChangeHideY)

void PanelMover::OnCreated() {
    if (!panel) panel = Get<Engine::Rectangle>();
    hideOnAwake ? HidePanel() : ShowPanel();
}

void PanelMover::ShowPanel() {
    Slide(LookTween::MoveAnchored(panel, {showX, showY}, showTime));
    OnShowEvent.Raise();
}

void PanelMover::HidePanel() {
    Slide(LookTween::MoveAnchored(panel, {hideX, hideY}, hideTime).OnEnd(this, [this] {
        OnHideEvent.Raise();
    }));
}

/// The slide before ends here. Whoever hears of that may already ask for the next one, so it comes last.
void PanelMover::Slide(const Engine::Tween& next) { std::exchange(sliding, next).Kill(); }
