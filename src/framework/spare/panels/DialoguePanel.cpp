#include "framework/spare/panels/DialoguePanel.h"

#include "framework/DoSmoothInstruction.h"
#include "framework/services/CoroutineExtensions.h"

namespace KOZ {

COMPONENT(DialoguePanel, Component, ShowPannel, TogglePannel, OpenSettingsPannel)
COMPONENT(SettingsPanel, DialoguePanel)

void DialoguePanel::OnCreated() {
    if (!blocker->Get<PointerClickHandler>()) blocker->Add<PointerClickHandler>();
}

void DialoguePanel::OnShown() {
    blocker->Get<PointerClickHandler>()->click.Add(this, &DialoguePanel::HandleBlocker);
}

void DialoguePanel::OnHidden() {
    if (blocker) blocker->Get<PointerClickHandler>()->click.Remove(this, &DialoguePanel::HandleBlocker);
    DestroyLink();
}

void DialoguePanel::HandleBlocker() {
    if (Time::Real() > timeAllowBlocker) OnBlockerClick();
}

void DialoguePanel::ShowPannel(bool show, bool use_tween) {
    pannelVisible = show;
    timeAllowBlocker = Time::Real() + anim_duration + Time::RealDelta();
    CoroutineExtensions::Kill(showRoutine);
    if (!use_tween) return NoTweenAction(show);
    if (show) {
        ActivateView();
        TweenAnimation(true, {});
    } else {
        TweenAnimation(false, {this, &DialoguePanel::DeactivateView});
    }
}

void DialoguePanel::TweenAnimation(bool show, Callback<> complete) {
    const float target = show ? 1 : 0;
    Start(showRoutine, DoSmoothInstruction(pannel->Scale(), {target, target, target}, anim_duration,
                                           {pannel.Get(), &Transform::SetScale})
                           .SetUnscaleTime(true)
                           .OnComplete(std::move(complete)));
}

void DialoguePanel::NoTweenAction(bool show) {
    pannel->SetScale(show ? 1 : 0);
    if (show)
        ActivateView();
    else
        DeactivateView();
}

void DialoguePanel::ActivateView() {
    CreateLink();
    ActivatePanelObjects(true);
}

void DialoguePanel::DeactivateView() {
    DestroyLink();
    ActivatePanelObjects(false);
}

void DialoguePanel::ActivatePanelObjects(bool active) {
    pannel->object->SetActive(active);
    blocker->SetActive(active);
    OnVisibleChanged.Raise(active);
}

void DialoguePanel::CreateLink() {
    if (contains_external_links) OrderedViewsManager::AddView(this, order_of_view);
}

void DialoguePanel::DestroyLink() {
    if (contains_external_links) OrderedViewsManager::RemoveView(this);
}

void DialoguePanel::OnVisibilityChanged(bool visible) {
    if (!disable_on_overlap_view)
        ActivatePanelObjects(visible);
    else if (!visible)
        ShowPannel(false);
}

} // namespace KOZ
