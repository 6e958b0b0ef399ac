/*
 * Puts the Scenes enum in front of the loader that works with names: values become names on the
 * way in, and the current name becomes a value on the way out. Init must run before OnSceneLoaded
 * can report changes of the active scene.
 */
#include "framework/scenes/SceneLoader.h"

#include "framework/Utils.h"

namespace KOZ {

using Engine::Scene;

static Scenes lastActive = Scenes::None; // a scene that was left is gone when others hear of it

static void ActiveChanged(Ref<Scene>, Ref<Scene>) {
    // Stores the new scene and gets the old one in a single step, so lastActive is already up to
    // date when listeners run.
    const Scenes left = std::exchange(lastActive, SceneLoader::GetCurrentScene());
    SceneLoader::OnSceneLoaded.Raise(left, lastActive);
}

void SceneLoader::Init() {
    lastActive = Scenes::None;
    Scene::onActiveChanged.AddOnce(Callback<Ref<Scene>, Ref<Scene>>(&ActiveChanged));
}

std::vector<std::string> SceneLoader::All() {
    std::vector<std::string> names = {zeroScene};
    for (const auto& [name, number] : Engine::EnumNamesOf<Scenes>().names)
        if (Scenes(number) != Scenes::None) names.push_back(name);
    return names;
}

Ref<TransitionHandler> SceneLoader::SwitchToScene(Scenes target, float fadeDuration) {
    return SwitchToScene(Engine::EnumName(target), fadeDuration);
}
// The mode has no default here: with one, a call with two arguments would fit this form and the
// one above equally well.
Ref<TransitionHandler> SceneLoader::SwitchToScene(Scenes target, float fadeDuration, LoadMode mode) {
    return SwitchToScene(Engine::EnumName(target), fadeDuration, mode);
}
Ref<TransitionHandler> SceneLoader::SwitchToScene(Scenes target, TransitionMethod type, float fadeDuration,
                                                  LoadMode mode) {
    return SwitchToScene(Engine::EnumName(target), type, fadeDuration, mode);
}
Ref<TransitionHandler> SceneLoader::SwitchViaEmpty(Scenes target) {
    return SwitchViaEmpty(Engine::EnumName(target));
}

Ref<TransitionHandler> SceneLoader::SimulateTransition(Callback<> onScreenObscured, bool showAds,
                                                       float duration) {
    if (showAds) Log::Error("Simulate Transition with Ads not supported. Required exist KOZ.ADS module");
    // The error above stops nothing: the simulation runs, only with an empty call for ads. That
    // empty Callback also picks the base's form that takes two callbacks.
    return SceneLoaderBase::SimulateTransition(std::move(onScreenObscured), Callback<>(), duration);
}

Scenes SceneLoader::GetCurrentScene() { return Utils::ToEnum<Scenes>(GetCurrentSceneName()); }

} // namespace KOZ
