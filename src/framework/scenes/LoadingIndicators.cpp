/*
 * Ties indicators to the loader's progress event for as long as they are shown, and draws each
 * value as a text or a bar.
 */
#include "framework/scenes/LoadingIndicators.h"

#include "framework/scenes/SceneLoaderBase.h"

#include <cstdio>

namespace KOZ::SceneManagement {

COMPONENT(LoadProgress, Component)
COMPONENT(LoadingIndicator, LoadProgress)
COMPONENT(LoadingPercent, LoadProgress)
COMPONENT(LoadingProgressRect, LoadProgress)

void LoadProgress::OnShown() {
    Show(0);
    SceneLoaderBase::OnLoadProgressChange.Add(this, &LoadProgress::Show);
}
void LoadProgress::OnHidden() { SceneLoaderBase::OnLoadProgressChange.Remove(this, &LoadProgress::Show); }

void LoadingPercent::OnShown() {
    LoadProgress::OnShown();
    // The base has just written "0.0 %"; this blanks the label until the first real progress
    // arrives.
    Get<Engine::Label>()->SetText("");
}
void LoadingPercent::Show(float progress) {
    char text[32];
    std::snprintf(text, sizeof text, "%.1f %%", double(progress) * 100);
    Get<Engine::Label>()->SetText(text);
}

void LoadingProgressRect::Show(float progress) {
    Engine::Rectangle& bar = *Get<Engine::Rectangle>();
    // Only the right and top anchors change: 0.25 ends the bar at a quarter of its parent's width.
    bar.SetAnchors({bar.GetAnchors().min, {progress, 1}});
}

} // namespace KOZ::SceneManagement
