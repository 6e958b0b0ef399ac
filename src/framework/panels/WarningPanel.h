#pragma once

#include "engine/draw/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/Toggle.h"
#include "framework/panels/OrderedViewsManager.h"
#include "framework/services/AgentObject.h"

namespace KOZ {

/// A box above the scene with a message, and whatever else it is given: a picture, a switch, buttons. Every
/// `Show` makes a new one from the template "WarningPanel"; without that nothing is seen, but all calls work.
///
///     WarningPanel::Show("Delete all?", true)->OnAccept({this, &Album::Clear}).OnCancel();
class WarningPanel : public AgentObject<WarningPanel>, public IOrderedView, public Engine::IPointerClick {
public:
    /// `aboveFade`: also over the dark screen between two scenes. `isOrdered`: one beneath it takes turns
    /// with other views of the game.
    static Ref<WarningPanel> Show(bool aboveFade, bool isOrdered = true);
    static Ref<WarningPanel> Show(const std::string& message, bool aboveFade, bool isOrdered = true);
    static Ref<WarningPanel> Show(const char* message, bool aboveFade, bool isOrdered = true) {
        return Show(std::string(message), aboveFade, isOrdered); // else it would count as the flag
    }
    static Ref<WarningPanel> ShowWarningTryLater(bool aboveFade = true, bool isOrdered = true);
    /// A tap beside the box closes it.
    static Ref<WarningPanel> ShowPleaseWait(bool aboveFade = true, bool isOrdered = true);
    /// A picture that needs no reading.
    static Ref<WarningPanel> ShowNoConnection(bool aboveFade = true, bool isOrdered = true);
    /// Accepting leads to the shop.
    static Ref<WarningPanel> ShowUpdateApplication();
    /// The latest one.
    static void Hide();
    static bool IsShown() { return bool(Instance()); }

    WarningPanel& SetMessage(const std::string& text);
    WarningPanel& SetTitle(const std::string& text);
    WarningPanel& OnAccept(Callback<> call = {}, bool closes = true);
    WarningPanel& OnCancel(Callback<> call = {}, bool closes = true);
    /// What a tap beside the box does.
    WarningPanel& OnFadeClick(Callback<> call, bool closes);
    /// `onToggle` hears of changes only. Without a text the switch is hidden.
    WarningPanel& SetToggle(const std::string& text, Callback<bool> onToggle = {}, bool value = true);
    /// None when nothing is seen.
    std::optional<bool> TryGetToggleValue() const;
    /// A tap on the picture accepts.
    WarningPanel& SetImage(Ref<Engine::Sprite> sprite, bool isBlinking = false);

    WarningPanel& SetEndlessProgress(bool rotates = true);
    void SetProgress(float part);
    void HideProgressIndicator();

    void HideMessage();
    /// After `delay` seconds of real time.
    void HideMessage(float delay);
    /// It is on its way out.
    bool IsDisposed() const { return disposed; }

    void OnVisibilityChanged(bool visible) override;
    void OnPointerClick(Engine::PointerEvent& event) override;

    Ref<Engine::Animator> animator; ///< with clips "Show" and "Hide"; may be none
    Ref<Engine::Rectangle> panel;
    Ref<Engine::Label> tigle_text, warning_text, toggle_text;
    Ref<Engine::Toggle> toggle;
    Ref<Engine::Image> image, process_indicator;
    Ref<Engine::Button> accept_button, cancel_button;

    FIELDS(animator, panel, tigle_text, warning_text, toggle_text, toggle, image, process_indicator,
           accept_button, cancel_button)

protected:
    void OnDestroyed() override;

private:
    void Close() { HideMessage(); }
    void Remove();
    WarningPanel& SetText(const Ref<Engine::Label>& label, const std::string& text);
    WarningPanel& SetButton(const Ref<Engine::Button>& button, Callback<> call, bool closes);
    void Animate(const char* clip);
    void StopEndlessProgress();
    Steps FillEndlessly();

    Event<> click_on_fade;
    bool is_empty_panel = false;
    bool endless_process_enabled = false;
    bool disposed = false;
    Running hiding;
};

} // namespace KOZ
