/*
 * Keeps the one change of scenes that may run at a time, and answers questions about it. The ways
 * to begin a change each build a handler and end in ApplyTransition, which refuses or starts it;
 * CompleteTransition later frees the place for the next. Whether `running` is set is the shared
 * state behind IsLoadingLevel, the target's name and the refusal. At the start, StaticAwake leads
 * from the start scene to the first real one.
 */
#include "framework/scenes/SceneLoaderBase.h"

#include "framework/AwakeStatic.h"
#include "framework/debug/KOZDebug.h"
#include "framework/scenes/Transitions.h"
#include "framework/services/CoroutineHandler.h"
#include "framework/utility/TextUtils.h"

namespace KOZ::SceneManagement {

namespace {

std::unique_ptr<TransitionHandler> running;
std::unique_ptr<TransitionHandler> former; ///< its last step may still run

} // namespace

// ---- changes ----

Ref<TransitionHandler> SceneLoaderBase::SwitchToScene(const std::string& target, float fadeDuration) {
    return ApplyTransition(std::make_unique<TransitionHandlerMain>(target, fadeDuration));
}

Ref<TransitionHandler> SceneLoaderBase::SwitchToScene(const std::string& target, float fadeDuration,
                                                      LoadMode) {
    return SwitchToScene(target, fadeDuration);
}

Ref<TransitionHandler> SceneLoaderBase::SwitchToScene(const std::string& target, TransitionMethod type,
                                                      float fadeDuration, LoadMode) {
    // Default is replaced first, so that None in the settings also ends up as a fade of 0.
    if (type == TransitionMethod::Default) type = KOZSettings::Settings().transition_method;
    return SwitchToScene(target, type == TransitionMethod::None ? 0 : fadeDuration);
}

Ref<TransitionHandler> SceneLoaderBase::SwitchViaEmpty(const std::string& target) {
    return ApplyTransition(std::make_unique<TransitionViaEmpty>(target));
}

Ref<TransitionHandler> SceneLoaderBase::SwithToFirstScene() {
    return SwitchToScene(KOZSettings::Settings().first_scene_name);
}

Ref<TransitionHandler> SceneLoaderBase::SimulateTransition(Callback<> onScreenObscured, Callback<> showAds,
                                                           float duration) {
    // The made-up target name is neither empty nor "None", so it passes the check in
    // ApplyTransition.
    return ApplyTransition(std::make_unique<SimulationTransitionHandler>(
        simulatedTransition, std::move(onScreenObscured), std::move(showAds), duration));
}

Ref<TransitionHandler> SceneLoaderBase::SimulateTransition(const std::string& name,
                                                           Callback<> onScreenObscured, float duration) {
    return ApplyTransition(
        std::make_unique<SimulationTransitionOffersHandler>(name, std::move(onScreenObscured), duration));
}

Ref<TransitionHandler> SceneLoaderBase::ApplyTransition(std::unique_ptr<TransitionHandler> handler) {
    // A refused handler is destroyed on return. The caller then gets the handler that already
    // runs, or null if the target was empty or "None".
    if (running) {
        Debug::Error(KOZDebug::SceneLoader,
                     "There is still a transition to the scene, so the next transition is impossible!");
    } else if (handler->target.empty() || handler->target == noneScene) {
        Debug::Error(KOZDebug::SceneLoader, "Switch to Null scene is impossible!");
    } else {
        Debug::Log(KOZDebug::SceneLoader, Text("Apply ", handler->Describe(), ": ", handler->target));
        // Has to be stored before Run is started, because IsLoadingLevel and GetTargetSceneName
        // answer from `running`.
        running = std::move(handler);
        running->steps = CoroutineHandler::Start(running->Run());
    }
    return running.get();
}

void SceneLoaderBase::CompleteTransition() {
    Debug::Log(KOZDebug::SceneLoader, Text("Complete ", running->Describe(), ": ", running->target));
    running->EndLife();
    // The handler is moved, not deleted, since its own coroutine may be what led here. The move
    // leaves `running` null, which allows the next change, and destroys the handler that was kept
    // before.
    former = std::move(running);
}

// ---- questions ----

std::string SceneLoaderBase::GetCurrentSceneName() {
    Ref<Engine::Scene> active = Engine::Scene::Active();
    return active ? active->name : "";
}
bool SceneLoaderBase::IsSceneActive(const std::string& scene) {
    const std::string active = GetCurrentSceneName();
    // In "InitScene" the question for "none" is answered with true, and so is the one for
    // "initscene".
    return TextUtils::EqualIgnoringCase(active, scene) ||
           (active == zeroScene && TextUtils::EqualIgnoringCase(scene, noneScene));
}
std::string SceneLoaderBase::GetTargetSceneName() {
    return running ? running->target : GetCurrentSceneName();
}
void SceneLoaderBase::SetTargetScene(const std::string& scene) {
    if (running)
        running->target = scene;
    else
        Debug::Error(KOZDebug::SceneLoader,
                     "You can set the target scene only when switching the scene transition.");
}
bool SceneLoaderBase::SceneExistInBuild(const std::string& scene) {
    return !Engine::Content::Find(Text("scenes/", scene, ".json")).empty();
}
bool SceneLoaderBase::IsLoadingLevel() { return running != nullptr; }
Ref<TransitionHandler> SceneLoaderBase::GetTransitionHandler() { return running.get(); }

// ---- the start ----

void SceneLoaderBase::Reset() {
    // A change that still runs is dropped here rather than completed: EndLife is not called, and
    // nothing moves to `former`.
    running = nullptr;
    former = nullptr;
    ResetOffers();
    ResetLoadables();
}

/// The start scene is as blank as the fade, so nobody has to watch the screen get dark.
static void OpenFirstScene() {
    const std::string& start = SceneLoaderBase::startScene;
    Ref<TransitionHandler> change =
        start.empty() ? SceneLoaderBase::SwithToFirstScene() : SceneLoaderBase::SwitchToScene(start);
    // The result is null when the name was empty or "None", as ApplyTransition then starts
    // nothing.
    if (change) change->FadeInDuration(0);
}

void SceneLoaderBase::StaticAwake() {
    AwakeStatic::Done();
    // A game that begins in another scene stays there. Otherwise the opening waits for the end of
    // the frame, and startScene is read only then, so a value set earlier in the frame still
    // counts.
    if (GetCurrentSceneName() == zeroScene)
        CoroutineHandler::Start(Engine::FrameEnd(), &OpenFirstScene, false);
}

} // namespace KOZ::SceneManagement
