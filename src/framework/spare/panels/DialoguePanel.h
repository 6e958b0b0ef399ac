#pragma once

#include "framework/panels/OrderedViewsManager.h"
#include "framework/panels/PointerClickBase.h"

namespace KOZ {

/// A box of the scene that pops in and out before a blocker. A tap on the blocker closes it. It starts
/// closed.
///
///     "Settings": { "anchors": "Fill", "SettingsPanel": { "blocker": "Blocker", "pannel": "Box" },
///                   "children": { "Blocker": { … }, "Box": { … } } }
class DialoguePanel : public Component, public IOrderedView {
public:
    Ref<Transform> pannel;
    Ref<Object> blocker;
    float anim_duration = 0.2f;           ///< s
    bool contains_external_links = false; ///< it takes turns with other views of the game
    bool disable_on_overlap_view = true;  ///< closes when one comes above it; false: is back afterwards
    int order_of_view = 0;

    /// With its objects: also at the end of the animation.
    Event<bool> OnVisibleChanged;

    /// In the middle of an animation it goes on from there.
    virtual void ShowPannel(bool show, bool use_tween = true);
    void TogglePannel() { ShowPannel(!pannelVisible); }
    void OpenSettingsPannel() { TogglePannel(); }
    bool IsVisible() const { return pannelVisible; }

    void ActivateView();
    void DeactivateView();
    void OnVisibilityChanged(bool visible) override;

    void OnCreated() override;
    void OnStarted() override { ShowPannel(false, false); }
    void OnShown() override;
    void OnHidden() override;

    FIELDS(pannel, blocker, anim_duration, contains_external_links, disable_on_overlap_view, order_of_view,
           OnVisibleChanged)

protected:
    virtual void OnBlockerClick() { ShowPannel(false); }
    virtual void TweenAnimation(bool show, Callback<> complete);
    virtual void NoTweenAction(bool show);
    virtual void ActivatePanelObjects(bool active);

private:
    void HandleBlocker();
    void CreateLink();
    void DestroyLink();

    bool pannelVisible = false;
    double timeAllowBlocker = 0; ///< in real time: the tap that opened it must not close it
    Running showRoutine;
};

/// The one with the settings.
class SettingsPanel : public DialoguePanel {
public:
    Event<bool>& OnSettingsShown() { return OnVisibleChanged; }
};

} // namespace KOZ
