#include "framework/scenes/TransitionHandler.h"

#include "engine/draw/Pictures.h"
#include "engine/home/Memory.h"
#include "engine/home/Parcels.h"
#include "framework/debug/KOZDebug.h"
#include "framework/panels/WarningPanel.h"
#include "framework/platform/AdsInterop.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "framework/scenes/ServiceFade.h"

namespace KOZ::SceneManagement {

constexpr float firstProgress = 0.01f; // so that the display stirs as soon as it is seen

static float FadeSeconds(float asked) {
    return asked < 0 ? KOZSettings::Settings().transition_duration : asked;
}

TransitionHandler::TransitionHandler(std::string target, float fadeDuration)
    : target(std::move(target)), fadeIn(FadeSeconds(fadeDuration)), fadeOut(fadeIn) {}

// ---- how it should go ----

TransitionHandler& TransitionHandler::VisibleLoading(bool visible) {
    showsLoading = visible;
    return *this;
}
TransitionHandler& TransitionHandler::FadeColor(Color color) {
    fadeColor = color;
    return *this;
}
TransitionHandler& TransitionHandler::HandleILoadable(bool handle) {
    handlesLoadables = handle;
    return *this;
}
TransitionHandler& TransitionHandler::AnimationDuration(float seconds) {
    minimumDuration = seconds;
    return *this;
}
TransitionHandler& TransitionHandler::FadeInDuration(float seconds) {
    fadeIn = FadeSeconds(seconds);
    return *this;
}
TransitionHandler& TransitionHandler::FadeOutDuration(float seconds) {
    fadeOut = FadeSeconds(seconds);
    return *this;
}
TransitionHandler& TransitionHandler::AllowScreenObscuredEvent(bool allow) {
    Debug::Log(KOZDebug::SceneLoader, "Set Wait of allowance to complete transition");
    tellsOfDarkScreen = allow;
    return *this;
}
TransitionHandler& TransitionHandler::AllowSceneActivation(bool allow) {
    Debug::Log(KOZDebug::SceneLoader,
               Text("Allow scene activation state changed to ", allow ? "True" : "False"));
    allowDone = allow;
    if (load && !allow) load->mayActivate = false;
    return *this;
}

// ---- its parts ----

Steps TransitionHandler::Darken(const char* note) {
    co_await NextFrame();
    Debug::Log(KOZDebug::SceneLoader, note);
    co_await ServiceFade::TakeOver(1, fadeIn, fadeColor); // the last change may still be uncovering
    left = SceneLoaderBase::GetCurrentSceneName();
    if (!tellsOfDarkScreen) co_return;
    Debug::Log(KOZDebug::SceneLoader, "Call Screen Obscured event");
    SceneLoaderBase::OnScreenObscured.Invoke();
}

Steps TransitionHandler::AskOffers(bool uncovered) {
    if (SceneLoaderBase::CheckAllOffers(left, target) != OfferReply::ShowWithAds) co_return;
    if (uncovered) ServiceFade::SetAlpha(0);
    co_await ShowAds({});
    if (uncovered) ServiceFade::SetAlpha(1);
}

Steps TransitionHandler::ShowAds(Callback<> show) {
    isAdOver = false;
    AdsInterop::OnFullscreenAdVisibilityChanged.Add(this, &TransitionHandler::OnAdVisibility);
    show();
    while (!isAdOver) co_await NextFrame();
    AdsInterop::OnFullscreenAdVisibilityChanged.Remove(this, &TransitionHandler::OnAdVisibility);
    Debug::Log(KOZDebug::SceneLoader, "Continue transition after all offers done");
}

void TransitionHandler::ShowLoading() {
    if (showsLoading) ServiceFade::ShowLoadingUI();
    TellProgress(firstProgress);
}

void TransitionHandler::TellProgress(float progress) {
    SceneLoaderBase::OnLoadProgressChange.Raise(progress);
}

Steps TransitionHandler::WaitForLoadables() {
    Debug::Log(KOZDebug::SceneLoader, Text("Start loading: ", target));
    loadingSince = Time::Real();
    if (handlesLoadables) co_await SceneLoaderBase::LoadResourcesAction();
}

Steps TransitionHandler::WaitForDuration() {
    const float rest = minimumDuration - float(Time::Real() - loadingSince);
    if (rest > 0) co_await RealSeconds(rest);
}

Steps TransitionHandler::LoadTarget(float from, float share) {
    const std::string& first = KOZSettings::Settings().first_scene_name;
    while (true) {
        Debug::Log(KOZDebug::SceneLoader, Text("Load target scene: ", target));
        load = Engine::Scene::Load(target);
        if (load) {
            load->mayActivate = false; // the new scene's time begins when it is seen
            co_await WaitForDuration();
            while (!load->IsDone() || !allowDone) {
                load->mayActivate = allowDone;
                TellProgress(std::min(from + share * load->Progress(), 1.f));
                co_await NextFrame();
            }
            if (load->Opened()) break;
        }
        if (target != left && Engine::Parcels::IsOutOfReach(target)) {
            target = left; // what that needs is still here
            continue;
        }
        if (target == first) {
            Debug::Error(KOZDebug::SceneLoader, Text("First scene ", target, " are not found."));
            WarningPanel::ShowNoConnection(true, true);
            while (true) co_await NextFrame(); // until somebody stops it
        }
        target = first;
    }
    Resources::UnloadUnused();
    Engine::Memory::GiveBack();
    Engine::Pictures::BeginInTheDark();
    while (Engine::Pictures::AreOnTheirWay()) co_await NextFrame();
    TellProgress(1);
}

void TransitionHandler::Complete() {
    if (showsLoading) ServiceFade::HideLoadingUI();
    ServiceFade::FadeScreen(0, fadeOut, {}, fadeColor);
    SceneLoaderBase::CompleteTransition();
}

void TransitionHandler::Stop() {
    Ref<TransitionHandler> running = SceneLoaderBase::GetTransitionHandler();
    if (!running) return;
    Debug::Log(KOZDebug::SceneLoader, "Stop transition action");
    Engine::Stop(running->steps); // before the fade, whose end it may wait for
    if (running->load) running->load->Cancel();
    running->fadeOut = 0;
    running->Complete();
}

} // namespace KOZ::SceneManagement
