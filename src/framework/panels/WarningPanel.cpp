/*
 * Makes a new box for each Show, which chained setters then fill. The newest box becomes the agent
 * that the static Hide acts on; boxes beneath the fade can also join OrderedViewsManager, which
 * hides and reveals them through OnVisibilityChanged. Closing runs through HideMessage, which cuts
 * off the taps, plays the clip and has Remove destroy the object later; OnDestroyed then leaves
 * the ordered list. Without the template, `is_empty_panel` makes the setters for texts, buttons,
 * switch and picture return before they touch a widget.
 */
#include "framework/panels/WarningPanel.h"

#include "engine/device/Device.h"
#include "framework/DoSmoothInstruction.h"
#include "framework/localization/Languages.h"
#include "framework/panels/EndlessRotation.h"
#include "framework/panels/PointerClickBase.h"
#include "framework/services/CoroutineExtensions.h"
#include "framework/services/DelayedCallHandler.h"
#include "framework/store/InAppReview.h"

namespace KOZ {

using Language = Languages::Language;

constexpr auto template_path = "WarningPanel";
constexpr float hideTime = 0.5f;    // s that the "Hide" clip may take
constexpr float blinkTime = 1;      // s
constexpr float blinkLeast = 0.25f; // opacity

COMPONENT(WarningPanel, Component)

// This may be needed before any table of texts is there.
static std::string PleaseWait() {
    static const std::map<Language, const char*> texts{
        {Language::Arabic, "ارجوك انتظر"},
        {Language::Chinese, "请耐心等待"},
        {Language::French, "S'il vous plaît, attendez"},
        {Language::German, "Warten Sie mal"},
        {Language::Italian, "Attendere prego"},
        {Language::Polish, "Proszę czekać"},
        {Language::Portuguese, "Por favor aguarde"},
        {Language::Russian, "Пожалуйста, подождите"},
        {Language::Spanish, "Por favor espera"},
    };
    // A language that isn't listed gets the English text.
    const auto text = texts.find(Languages::GetLanguage());
    return text == texts.end() ? "Please wait" : text->second;
}

// ---- coming and going ----

Ref<WarningPanel> WarningPanel::Show(bool aboveFade, bool isOrdered) {
    SetAgent(nullptr); // that one stays on the screen, with its own buttons
    if (CheckUIAgent(template_path, !aboveFade)) {
        Ref<WarningPanel> made = Instance();
        made->Animate("Show");
        // Joining without an order puts the box above the views already there, which are then
        // hidden. If the box is active by now, the resulting OnVisibilityChanged(true) returns
        // before it triggers "Show" a second time.
        if (!aboveFade && isOrdered) OrderedViewsManager::AddView(made.Get());
        return made;
    }
    Ref<WarningPanel> made = ServiceContainer::AddComponent<WarningPanel>();
    // The widget references stay empty here, so whatever dereferences one must ask this flag
    // first.
    made->is_empty_panel = true;
    return made;
}

Ref<WarningPanel> WarningPanel::Show(const std::string& message, bool aboveFade, bool isOrdered) {
    Ref<WarningPanel> made = Show(aboveFade, isOrdered);
    made->SetMessage(message);
    return made;
}

void WarningPanel::Hide() {
    if (Instance()) Instance()->HideMessage();
}

void WarningPanel::HideMessage() {
    // The first call wins: a second tap, or a delayed hide that comes after a tap, ends here.
    if (std::exchange(disposed, true)) return;
    // Only the current agent clears the place. If box A closes after box B was shown, B must
    // remain the one that Hide finds.
    if (IsAgent()) SetAgent(nullptr);
    // There is no clip to wait for, so just the component goes, at once. Nothing may touch `this`
    // afterwards.
    if (is_empty_panel) return Engine::DestroyNow(this);
    for (Event<>* tapped : {&accept_button->onClick, &cancel_button->onClick, &click_on_fade})
        tapped->RemoveAll(); // a second tap on its way out does nothing
    Animate("Hide");
    // Until Remove runs, the box keeps its place in the ordered list, so the views beneath come
    // back after the clip's time and not during it.
    DelayedCallHandler::DelayedCall({this, &WarningPanel::Remove}, hideTime);
}

void WarningPanel::HideMessage(float delay) {
    // The last delay counts: 5 s followed by a call with 1 s closes the box one second after the
    // second call.
    CoroutineExtensions::Kill(hiding);
    hiding = DelayedCallHandler::DelayedCall({this, &WarningPanel::Close}, delay);
}

void WarningPanel::Remove() { Destroy(object); }

void WarningPanel::OnDestroyed() {
    // Done here so that it holds however the object is destroyed; else the list would keep a lost
    // reference until its next clean-up. A box that never joined isn't found, and no entry is
    // erased.
    OrderedViewsManager::RemoveView(this);
    AgentObject::OnDestroyed();
}

void WarningPanel::OnVisibilityChanged(bool visible) {
    const bool wasActive = object->IsActive();
    object->SetActive(visible);
    if (!visible) return;
    // A box that comes back becomes the agent again, so Hide closes the one that is seen. One on
    // its way out must not take that place.
    if (!disposed) SetAgent(this);
    // An active box has its clip and its filling already; going on would start a second
    // FillEndlessly.
    if (wasActive) return;
    Animate("Show");
    // The flag outlasts the time in hiding, so the indicator starts filling again on return.
    if (endless_process_enabled) Start(FillEndlessly());
}

void WarningPanel::Animate(const char* clip) {
    if (animator) animator->Trigger(clip);
}

// ---- what it shows ----

WarningPanel& WarningPanel::SetText(const Ref<Engine::Label>& label, const std::string& text) {
    if (is_empty_panel) return *this;
    // Giving a part its content also switches it on; a part that is never set keeps the state it
    // has in the template.
    label->object->SetActive(true);
    label->SetText(text);
    return *this;
}

WarningPanel& WarningPanel::SetMessage(const std::string& text) { return SetText(warning_text, text); }
WarningPanel& WarningPanel::SetTitle(const std::string& text) { return SetText(tigle_text, text); }

WarningPanel& WarningPanel::SetButton(const Ref<Engine::Button>& button, Callback<> call, bool closes) {
    if (is_empty_panel) return *this;
    button->object->SetActive(true);
    // The caller's call goes in ahead of Close, because closing removes all calls from the button.
    if (call) button->onClick.Add(std::move(call));
    if (closes) button->onClick.AddOnce({this, &WarningPanel::Close});
    return *this;
}

WarningPanel& WarningPanel::OnAccept(Callback<> call, bool closes) {
    return SetButton(accept_button, std::move(call), closes);
}
WarningPanel& WarningPanel::OnCancel(Callback<> call, bool closes) {
    return SetButton(cancel_button, std::move(call), closes);
}

WarningPanel& WarningPanel::OnFadeClick(Callback<> call, bool closes) {
    // Taken out first, so that Close is there at most once and comes after the caller's calls.
    // OnFadeClick({}, true) followed by OnFadeClick(f, false) leaves only f, and the box stays
    // open. Calls given earlier are kept.
    click_on_fade.Remove(this, &WarningPanel::Close);
    if (call) click_on_fade.Add(std::move(call));
    if (closes) click_on_fade.Add(this, &WarningPanel::Close);
    return *this;
}

void WarningPanel::OnPointerClick(Engine::PointerEvent& event) {
    if (event.over == object) click_on_fade.Raise(); // and not the box before it
}

WarningPanel& WarningPanel::SetToggle(const std::string& text, Callback<bool> onToggle, bool value) {
    if (is_empty_panel) return *this;
    toggle->object->SetActive(!text.empty());
    toggle_text->object->SetActive(!text.empty());
    if (text.empty()) return *this;
    toggle_text->SetText(text);
    // Calls from an earlier SetToggle are dropped, and the starting value is set before the new
    // call is added, so that it isn't reported as a change.
    toggle->onChanged.RemoveAll();
    toggle->SetSilently(value);
    if (onToggle) toggle->onChanged.Add(std::move(onToggle));
    return *this;
}

std::optional<bool> WarningPanel::TryGetToggleValue() const {
    if (is_empty_panel) return std::nullopt;
    return toggle->IsOn();
}

WarningPanel& WarningPanel::SetImage(Ref<Engine::Sprite> sprite, bool isBlinking) {
    if (is_empty_panel) return *this;
    image->object->SetActive(true);
    image->SetSprite(sprite);
    // Reuses the handler of an earlier SetImage instead of adding another to the same picture.
    Ref<PointerClickHandler> click = image->Get<PointerClickHandler>();
    if (!click) click = image->object->Add<PointerClickHandler>();
    click->click.AddOnce({accept_button.Get(), &Engine::Button::Click});
    if (!isBlinking) return *this;
    const float now = image->color.a;
    // The goal must differ from the start: an opaque picture fades from 1 to 0.25, while one at
    // 0.5 goes up to 1.
    Start(DoSmoothInstruction(now, now == 1 ? blinkLeast : 1, blinkTime,
                              {image.Get(), [shown = image.Get()](float alpha) { shown->color.a = alpha; }})
              .SetUnscaleTime(true)
              .SetLoop(-1, true));
    return *this;
}

// ---- the progress ----

WarningPanel& WarningPanel::SetEndlessProgress(bool rotates) {
    // A second call would start another loop on the same indicator.
    if (endless_process_enabled || !process_indicator) return *this;
    process_indicator->object->SetActive(true);
    if (rotates) process_indicator->object->Add<EndlessRotation>();
    endless_process_enabled = true;
    Start(FillEndlessly());
    return *this;
}

/// Fills in a second and empties in the next, from the same end.
Steps WarningPanel::FillEndlessly() {
    for (;;) {
        // The phase comes from the clock and not from a counter, so the loop can be stopped and
        // started anew at any moment. At 0.25 s the amount is 0.25; at 1.25 s it is 2 - 1.25 =
        // 0.75, with the picture mirrored.
        const float time = float(std::fmod(Time::Real(), 2));
        const bool fills = time < 1;
        process_indicator->SetFillAmount(fills ? time : 2 - time);
        process_indicator->transform->SetScale({fills ? 1.f : -1.f, 1, 1});
        co_await Engine::NextFrame();
    }
}

void WarningPanel::StopEndlessProgress() {
    // Without an endless progress this returns before StopSteps, so SetProgress can be called
    // repeatedly without stopping any steps.
    if (!std::exchange(endless_process_enabled, false)) return;
    if (auto rotation = process_indicator->Get<EndlessRotation>()) Engine::DestroyNow(rotation);
    StopSteps();
}

void WarningPanel::SetProgress(float part) {
    if (!process_indicator) return;
    // The endless loop has to end first, or it would overwrite the amount in the next frame.
    StopEndlessProgress();
    process_indicator->object->SetActive(true);
    process_indicator->SetFillAmount(part);
}

void WarningPanel::HideProgressIndicator() {
    if (!process_indicator) return;
    StopEndlessProgress();
    process_indicator->object->SetActive(false);
}

// ---- prepared ones ----

Ref<WarningPanel> WarningPanel::ShowWarningTryLater(bool aboveFade, bool isOrdered) {
    // While a box is up, that one is returned, whatever its message, so a row of failures doesn't
    // pile up boxes.
    if (Instance()) return Instance();
    return Show(Languages::Choose("Oh, something broken. Please try again later.",
                                  "Ой, что-то сломалось. Пожалуйста, повторите попытку позже."),
                aboveFade, isOrdered);
}

Ref<WarningPanel> WarningPanel::ShowPleaseWait(bool aboveFade, bool isOrdered) {
    Ref<WarningPanel> made = Show(PleaseWait(), aboveFade, isOrdered);
    made->SetEndlessProgress().OnFadeClick({}, true);
    return made;
}

Ref<WarningPanel> WarningPanel::ShowNoConnection(bool aboveFade, bool isOrdered) {
    Ref<WarningPanel> made = Show(aboveFade, isOrdered);
    made->SetImage(Resources::Load<Engine::Sprite>("Nointernet"), true);
    return made;
}

static void UpdateApplication() {
    // The button is set not to close the box, so on Android it stays up after the browser is
    // opened; elsewhere the tap has to close it here.
    if (Engine::Device::About().platform == Engine::Device::Platform::Android)
        Services::InAppReview::OpenBrowser();
    else
        WarningPanel::Hide();
}

Ref<WarningPanel> WarningPanel::ShowUpdateApplication() {
    Ref<WarningPanel> made = Show(Languages::Choose("Please update!", "Пожалуйста, обновите игру!"), true);
    made->SetTitle(Languages::Choose("Update is available!", "Вышло важное обновление!"))
        .OnAccept(&UpdateApplication, false);
    return made;
}

} // namespace KOZ
