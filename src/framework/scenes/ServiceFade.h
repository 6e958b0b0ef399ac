#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Veil.h"
#include "framework/services/AgentObject.h"

namespace KOZ {

/// Hears of the fade; see `ServiceFade::AddReceiver`. It leaves by itself when it is gone.
class IFadeCallbackReceiver {
public:
    virtual ~IFadeCallbackReceiver() = default;
    virtual void OnScreenBeganToGetDark() = 0;
    virtual void OnScreenBecameFullyVisible() = 0;
};

/// Covers the screen while scenes change. It is made at first use from the template "FadeScreen": a graphic
/// with a group on the root, and below it what is shown while something loads. Without that template nothing
/// is seen, but all calls come.
class ServiceFade : public AgentObject<ServiceFade> {
public:
    /// Covers the screen (1) or uncovers it (0), in real time, and then calls. A fade that runs is broken
    /// off: its call comes at once. Without a colour it has the template's. The handle is none when it is
    /// done at once.
    static Running FadeScreen(float opacity, float seconds, Callback<> then = {}, Color color = {0, 0, 0, 0});
    /// For a fade that the player may ask for at any moment: it goes on from where a running one is, and
    /// breaking that off is no reason for a warning.
    static Running TakeOver(float opacity, float seconds, Color color = {0, 0, 0, 0});
    /// `open`: uncovers.
    static Running SceneTransition(bool open, Callback<> then, float seconds) {
        return FadeScreen(open ? 0 : 1, seconds, std::move(then));
    }
    /// Breaks off a fade that runs, where it is; its call comes at once.
    static void FinishJob();
    /// At once, and without the call of a fade that ran being lost.
    static void SetAlpha(float opacity);

    static void ShowLoadingUI() { ShowChildren(true); }
    static void HideLoadingUI() { ShowChildren(false); }

    /// Each is in the list once; they are told in the order in which they came.
    static void AddReceiver(Ref<IFadeCallbackReceiver> receiver);
    static void RemoveReceiver(const Ref<IFadeCallbackReceiver>& receiver) {
        std::erase(receivers, receiver);
    }
    /// All of that class.
    template <class T> static void RemoveReceiver() {
        std::erase_if(receivers, [](const auto& one) { return dynamic_cast<T*>(one.Get()) != nullptr; });
    }
    /// The first of that class; may be none.
    template <class T> static Ref<T> FindReceiver() {
        for (const auto& one : receivers)
            if (T* found = dynamic_cast<T*>(one.Get())) return found;
        return nullptr;
    }

protected:
    void OnCreated() override;

private:
    Running Fade(float to, float seconds, Callback<> then, Color color);
    Steps FadeSteps(float to, float seconds);
    void End(float opacity);
    void BreakOff(bool warns = true);
    static void ShowChildren(bool show);
    static void Tell(void (IFadeCallbackReceiver::*news)());

    static inline std::vector<Ref<IFadeCallbackReceiver>> receivers;
    Ref<Engine::Group> group;
    Ref<Engine::Graphic> background;
    Color defaultColor;
    Running job;
    Callback<> whenFaded;
    int fadeCount = 0;
};

} // namespace KOZ
