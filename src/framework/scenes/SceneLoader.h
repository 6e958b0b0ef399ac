#pragma once

#include "framework/scenes/SceneLoaderBase.h"
#include "framework/scenes/Scenes.h"

namespace KOZ {

/// Changes scenes by their value.
///
///     SceneLoader::SwitchToScene(Scenes::Map);
class SceneLoader : public SceneLoaderBase {
public:
    using SceneLoaderBase::SwitchToScene;
    using SceneLoaderBase::SwitchViaEmpty;
    static Ref<TransitionHandler> SwitchToScene(Scenes target, float fadeDuration = -1);
    static Ref<TransitionHandler> SwitchToScene(Scenes target, float fadeDuration, LoadMode mode);
    static Ref<TransitionHandler> SwitchToScene(Scenes target, TransitionMethod type, float fadeDuration = -1,
                                                LoadMode mode = LoadMode::Replace);
    static Ref<TransitionHandler> SwitchViaEmpty(Scenes target);
    /// Darkens the screen, uncovers it again and calls. This game has no ads to show meanwhile: asking for
    /// them is logged as an error. `SceneLoaderBase` has the other forms.
    static Ref<TransitionHandler> SimulateTransition(Callback<> onScreenObscured, bool showAds = true,
                                                     float duration = -1);

    /// `None` for scenes that have no value.
    static Scenes GetCurrentScene();

    /// The scene that was left, and the one that is active now.
    static inline Event<Scenes, Scenes> OnSceneLoaded;

    /// Start-up: watches which scene is active.
    static void Init();
    /// The game's scenes; the start scene is the first.
    static std::vector<std::string> All();
};

} // namespace KOZ
