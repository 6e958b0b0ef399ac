#pragma once

#include "framework/KOZSettings.h"
#include "framework/SafeEvent.h"
#include "framework/scenes/LoadableObject.h"
#include "framework/scenes/TransitionHandler.h"

namespace KOZ::SceneManagement {

/// Changes scenes by name, one change at a time. While one runs, every other is refused: the call then gives
/// the running one. Fades last as long as the settings say unless a duration of 0 or more is given.
class SceneLoaderBase {
public:
    using LoadMode = Engine::Scene::Mode;

    static constexpr auto zeroScene = "InitScene"; ///< where the game starts
    static constexpr auto noneScene = "None";      ///< the empty one
    static constexpr auto simulatedTransition =
        "Simulation-Scene"; ///< named as target while no scene changes

    static Ref<TransitionHandler> SwitchToScene(const std::string& target, float fadeDuration = -1);
    /// Whatever the mode, the target takes the place of all scenes.
    static Ref<TransitionHandler> SwitchToScene(const std::string& target, float fadeDuration, LoadMode mode);
    static Ref<TransitionHandler> SwitchToScene(const std::string& target, TransitionMethod type,
                                                float fadeDuration = -1, LoadMode mode = LoadMode::Replace);
    /// Empties the memory on the way: for scenes that are heavy to leave.
    static Ref<TransitionHandler> SwitchViaEmpty(const std::string& target);
    static Ref<TransitionHandler> SwithToFirstScene();
    /// Darkens the screen, shows ads if there is a call for that, uncovers it again and calls; the scene
    /// stays.
    static Ref<TransitionHandler> SimulateTransition(Callback<> onScreenObscured, Callback<> showAds,
                                                     float duration = -1);
    /// The same, but offers are asked, and may show their scene over the current one. `name` is what this
    /// place is called.
    static Ref<TransitionHandler> SimulateTransition(const std::string& name, Callback<> onScreenObscured,
                                                     float duration = -1);
    /// Begins any kind of change, unless one runs. Gives the one that runs then; may be none.
    static Ref<TransitionHandler> ApplyTransition(std::unique_ptr<TransitionHandler> handler);

    static std::string GetCurrentSceneName();
    /// Whatever the case of its letters. The start scene also counts as "None".
    static bool IsSceneActive(const std::string& scene);
    /// Never: no scene is kept loaded for later.
    static bool IsSceneLoaded(const std::string&) { return false; }
    /// The one that was left last; "None" before any change. Scenes of offers don't count.
    static std::string GetPreviousSceneName();
    /// The one that waits until an offer's scene is done; else empty.
    static std::string GetSuspendedSceneName();
    /// Where the running change leads; else the current scene.
    static std::string GetTargetSceneName();
    static void SetTargetScene(const std::string& scene);
    static bool SceneExistInBuild(const std::string& scene);
    /// Whether a change runs.
    static bool IsLoadingLevel();
    static Ref<TransitionHandler> GetTransitionHandler();

    /// The screen is dark, and nothing has been loaded yet.
    static inline SafeEvent<> OnScreenObscured;
    /// From 0 to 1, every frame while a change loads.
    static inline Event<float> OnLoadProgressChange;

    // ---- what changes wait for, and who is asked ----

    /// The next change waits for it; nothing happens when it is done.
    static void AddLoadable(std::shared_ptr<ILoadable> loadable);
    /// All with that identifier; they count as done.
    static void RemoveLoadable(const std::string& identifier);
    /// The same by its identifier, unless it is done.
    static void RemoveLoadable(const ILoadable& loadable);
    /// The first of that class; may be none.
    template <class T> static std::shared_ptr<T> FindLoadable() { return FirstOf<T>(AllLoadables()); }
    static bool IsResourcesAreWaiting();
    /// Does what waits, one after the other.
    static Steps LoadResourcesAction();

    /// For a module's start: one of that class is made when offers are first needed.
    template <std::derived_from<ISceneOffer> T> static void RegisterOffer() {
        RegisterOfferMaker([]() -> std::shared_ptr<ISceneOffer> { return std::make_shared<T>(); });
    }
    static void AddOffer(std::shared_ptr<ISceneOffer> offer);
    static void RemoveOffer(const ISceneOffer& offer);
    /// All of that class.
    template <class T> static void RemoveOffers() {
        RemoveOffersIf([](const ISceneOffer& offer) { return dynamic_cast<const T*>(&offer) != nullptr; });
    }
    /// Of that class, the one that is asked last; may be none.
    template <class T> static std::shared_ptr<T> FindOffer() { return FirstOf<T>(AllOffers()); }
    static OfferReply CheckAllOffers(std::string current, std::string target);
    /// For an offer that has shown its scene: goes on to the one that was asked for.
    static void CompleteOffer();

    // ---- the start ----

    /// Opens at the start in place of the settings' first scene, unless empty.
    static inline std::string startScene;
    static void Reset();
    static void StaticAwake();

private:
    friend class TransitionHandler;
    static void CompleteTransition();
    static void ResetLoadables();
    static void ResetOffers();
    static const std::vector<std::shared_ptr<ILoadable>>& AllLoadables();
    static const std::vector<std::shared_ptr<ISceneOffer>>& AllOffers();
    static void RegisterOfferMaker(std::shared_ptr<ISceneOffer> (*make)());
    static void RemoveOffersIf(const std::function<bool(const ISceneOffer&)>& leaves);

    template <class T, class List> static std::shared_ptr<T> FirstOf(const List& all) {
        for (const auto& one : all)
            if (auto found = std::dynamic_pointer_cast<T>(one)) return found;
        return nullptr;
    }
};

} // namespace KOZ::SceneManagement

namespace KOZ {
using SceneManagement::SceneLoaderBase;
}
