#pragma once

#include "framework/KOZSettings.h"
#include "framework/SafeEvent.h"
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
    /// Darkens the screen, calls, and uncovers it; the scene stays.
    static Ref<TransitionHandler> SimulateTransition(Callback<> onScreenObscured, Callback<> showAds = {},
                                                     float duration = -1);

    static std::string GetCurrentSceneName();
    /// The one that was left last; "None" before any change.
    static std::string GetPreviousSceneName();
    /// Where the running change leads; else the current scene.
    static std::string GetTargetSceneName();
    static void SetTargetScene(const std::string& scene);
    /// Whether a change runs.
    static bool IsLoadingLevel();
    static Ref<TransitionHandler> GetTransitionHandler();

    /// The screen is dark, and nothing has been loaded yet.
    static inline SafeEvent<> OnScreenObscured;
    /// From 0 to 1, every frame while a change loads.
    static inline Event<float> OnLoadProgressChange;
};

} // namespace KOZ::SceneManagement

namespace KOZ {
using SceneManagement::SceneLoaderBase;
}
