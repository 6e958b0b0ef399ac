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
    static constexpr auto zeroScene = "InitScene"; ///< where the game starts
    static constexpr auto noneScene = "None";      ///< the empty one
    static constexpr auto simulatedTransition =
        "Simulation-Scene"; ///< named as target while no scene changes

    static Ref<TransitionHandler> SwitchToScene(const std::string& target, float fadeDuration = -1);
    static Ref<TransitionHandler> SwitchToScene(const std::string& target, TransitionMethod type,
                                                float fadeDuration = -1);
    /// Empties the memory on the way: for scenes that are heavy to leave.
    static Ref<TransitionHandler> SwitchViaEmpty(const std::string& target);
    static Ref<TransitionHandler> SwithToFirstScene();
    /// Darkens the screen, shows ads if there is a call for that, uncovers it again and calls; the scene
    /// stays.
    static Ref<TransitionHandler> SimulateTransition(Callback<> onScreenObscured, Callback<> showAds = {},
                                                     float duration = -1);
    /// The same, but offers are asked, and may show their scene over the current one. `name` is what this
    /// place is called.
    static Ref<TransitionHandler> SimulateTransition(const std::string& name, Callback<> onScreenObscured,
                                                     float duration = -1);
    /// Begins any kind of change, unless one runs. Gives the one that runs then; may be none.
    static Ref<TransitionHandler> ApplyTransition(std::unique_ptr<TransitionHandler> handler);

    static std::string GetCurrentSceneName();
    /// The one that was left last; "None" before any change. Scenes of offers don't count.
    static std::string GetPreviousSceneName();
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
    static void AddLoadable(std::shared_ptr<LoadableObject> loadable);
    /// All with that identifier; they count as done.
    static void RemoveLoadable(const std::string& identifier);
    static bool IsResourcesAreWaiting();
    /// Does what waits, one after the other.
    static Steps LoadResourcesAction();

    static void AddOffer(std::shared_ptr<ISceneOffer> offer);
    static void RemoveOffer(const ISceneOffer& offer);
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
};

} // namespace KOZ::SceneManagement

namespace KOZ {
using SceneManagement::SceneLoaderBase;
}
