#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Veil.h"
#include "framework/services/AgentObject.h"

namespace KOZ {

/// Covers the screen while scenes change. It is made at first use from the template "FadeScreen": a graphic
/// with a group on the root, and below it what is shown while something loads. Without that template nothing
/// is seen, but all calls come.
class ServiceFade : public AgentObject<ServiceFade> {
public:
    /// Covers the screen (1) or uncovers it (0), in real time, and then calls. A fade that runs is broken
    /// off: its call comes at once. Without a colour it has the template's. The handle is none when it is
    /// done at once.
    static Running FadeScreen(float opacity, float seconds, Callback<> then = {}, Color color = {0, 0, 0, 0});
    /// At once, and without the call of a fade that ran being lost.
    static void SetAlpha(float opacity);

    static void ShowLoadingUI() { ShowChildren(true); }
    static void HideLoadingUI() { ShowChildren(false); }

    static inline Event<> OnScreenBeganToGetDark;
    static inline Event<> OnScreenBecameFullyVisible;

protected:
    void OnCreated() override;

private:
    Running Fade(float to, float seconds, Callback<> then, Color color);
    Steps FadeSteps(float to, float seconds);
    void End(float opacity);
    void FinishJob();
    static void ShowChildren(bool show);

    Ref<Engine::Group> group;
    Ref<Engine::Graphic> background;
    Color defaultColor;
    Running job;
    Callback<> whenFaded;
    int fadeCount = 0;
};

} // namespace KOZ
