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
    static Ref<TransitionHandler> SwitchToScene(Scenes target, TransitionMethod type,
                                                float fadeDuration = -1);
    static Ref<TransitionHandler> SwitchViaEmpty(Scenes target);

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
