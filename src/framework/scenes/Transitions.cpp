#include "framework/scenes/Transitions.h"

#include "engine/sound/SoundListener.h"
#include "framework/debug/KOZDebug.h"
#include "framework/platform/AdsInterop.h"
#include "framework/platform/AnalyticsManager.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "framework/scenes/ServiceFade.h"

namespace KOZ::SceneManagement {

using Engine::Scene;

Steps TransitionHandlerMain::Run() {
    co_await Darken("Prepare default transition");
    co_await AskOffers(false);
    ShowLoading();
    co_await WaitForLoadables();
    co_await LoadTarget(0.05f, 1);
    Complete();
}

// ---- via the empty scene ----

Steps TransitionViaEmpty::Run() {
    co_await Darken("Prepare transition via empty");
    ShowLoading();
    co_await Empty();
    co_await AskOffers(true);
    co_await WaitForLoadables();
    co_await LoadTarget(0.6f, 0.5f);
    Complete();
}

Steps TransitionViaEmpty::Empty() {
    Debug::Log(KOZDebug::SceneLoader, "Load empty scene");
    Ref<Scene> left = Scene::Active();
    Scene::New(SceneLoaderBase::noneScene);
    load = Scene::Unload(*left);
    while (!load->IsDone()) {
        TellProgress(0.5f * load->Progress());
        co_await NextFrame();
    }
    Resources::UnloadUnused();
}

// ---- changes after which the scene is still there ----

SimulationTransitionHandler::SimulationTransitionHandler(std::string target, Callback<> screenChanged,
                                                         Callback<> showAds, float fadeDuration)
    : TransitionHandler(std::move(target), fadeDuration), screenChanged(std::move(screenChanged)),
      showAds(std::move(showAds)) {
    showsLoading = false;
    fadeColor = {0, 0, 0, 1};
}

Steps SimulationTransitionHandler::Run() {
    co_await Darken("Prepare simulation transition without change scene");
    co_await ShowBetween();
    if (showsLoading && handlesLoadables && SceneLoaderBase::IsResourcesAreWaiting())
        ServiceFade::ShowLoadingUI();
    co_await WaitForLoadables();
    co_await WaitForDuration();
    while (!allowDone) co_await NextFrame();
    BeforeUncovering();
    const Callback<> changed = std::move(screenChanged);
    Complete();
    Debug::Log(KOZDebug::SceneLoader, "Simulation call Screen Changed event");
    try {
        changed.CallOpenly();
    } catch (...) { Debug::Exception(KOZDebug::SceneLoader, "On Screen Changed"); }
}

Steps SimulationTransitionHandler::ShowBetween() {
    if (!showAds.IsNone() && !AdsInterop::IsFullscreenAdVisible()) co_await ShowAds(showAds);
}

SimulationTransitionOffersHandler::SimulationTransitionOffersHandler(std::string name,
                                                                     Callback<> screenChanged,
                                                                     float fadeDuration)
    : SimulationTransitionHandler(name, std::move(screenChanged), {}, fadeDuration), name(name) {}

Steps SimulationTransitionOffersHandler::ShowBetween() {
    switch (SceneLoaderBase::CheckAllOffers(name, SceneLoaderBase::simulatedTransition)) {
    case OfferReply::Skipped:
        break;
    case OfferReply::ShowWithAds:
        co_await ShowAds({});
        break;
    case OfferReply::ShownNoAds:
        co_await ShowOfferScene();
        break;
    }
    target = name; // an offer may have put its scene there
}

void SimulationTransitionOffersHandler::BeforeUncovering() {
    AnalyticsManager::Log(AnalyticsEvents::LogScreen, name);
}

Steps SimulationTransitionOffersHandler::ShowOfferScene() {
    Debug::Log(KOZDebug::SceneLoader, Text("Load Offer scene: ", target));
    if (showsLoading) ServiceFade::ShowLoadingUI();
    load = Scene::Load(target, Scene::Mode::Add);
    if (!load) co_return;
    if (minimumDuration > 0) co_await RealSeconds(minimumDuration);
    co_await *load;
    Ref<Scene> current = Scene::Active(), offer = load->Opened();
    if (!offer) co_return;
    // The scene below keeps its own ear.
    for (Object* root : offer->Roots())
        if (Ref<Engine::SoundListener> ear = root->Get<Engine::SoundListener>()) {
            ear->SetEnabled(false);
            break;
        }
    Scene::SetActive(*offer);
    ServiceFade::HideLoadingUI();
    ServiceFade::FadeScreen(0, fadeOut, {}, fadeColor);

    while (!isOfferDone) co_await NextFrame();
    Debug::Log(KOZDebug::SceneLoader, "Complete offer");
    co_await ServiceFade::TakeOver(1, fadeIn, fadeColor);
    if (current) Scene::SetActive(*current);
    if (offer) co_await *Scene::Unload(*offer);
}

} // namespace KOZ::SceneManagement
