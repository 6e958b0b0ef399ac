#pragma once

#include "framework/panels/PointerClickBase.h"
#include "framework/scenes/Scenes.h"

namespace KOZ::SceneManagement {

/// Leads to another scene when it is tapped.
class GoToSceneButton : public PointerClickBase {
public:
    Scenes target = Scenes::None;
    std::string safeTarget; ///< a scene by name; wins over `target`
    bool resetGameMode = false;

    void Click() override;

    FIELDS(target, safeTarget, resetGameMode)
};

/// Leads to another scene when the back key is pressed.
class SwitchBackToScene : public Component {
public:
    Scenes target_scene = Scenes::None;
    std::string sceneName; ///< wins over `target_scene`

    void Action();
    void OnShown() override;
    void OnHidden() override;

    FIELDS(target_scene, sceneName)

private:
    void ProcessKey(int key);
};

} // namespace KOZ::SceneManagement
