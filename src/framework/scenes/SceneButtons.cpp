/*
 * Lets a tap or the back key ask for another scene. Both go through Go, which takes the scene's
 * name if there is one and the enum value's name otherwise.
 */
#include "framework/scenes/SceneButtons.h"

#include "engine/input/Fingers.h"
#include "framework/platform/AnalyticsManager.h"
#include "framework/scenes/SceneLoader.h"
#include "framework/services/KeyListener.h"

namespace KOZ::SceneManagement {

COMPONENT(GoToSceneButton, PointerClickBase)
COMPONENT(SwitchBackToScene, Component, Action)

/// Two fingers at once on a button ask twice.
static void Go(const std::string& name, Scenes scene) {
    if (SceneLoaderBase::IsLoadingLevel()) return;
    // If neither field was set, the name is that of Scenes::None, which ApplyTransition refuses
    // with an error.
    SceneLoaderBase::SwitchToScene(name.empty() ? Engine::EnumName(scene) : name);
}

void GoToSceneButton::Click() {
    if (resetGameMode) AnalyticsManager::game_mode = 0;
    Go(safeTarget, target);
}

void SwitchBackToScene::Action() { Go(sceneName, target_scene); }

void SwitchBackToScene::OnShown() {
    KeyListener::AddKey(Engine::Keys::back, {this, &SwitchBackToScene::ProcessKey});
}
// Names the same object and method as OnShown did, so a hidden component no longer hears the key.
void SwitchBackToScene::OnHidden() { KeyListener::Remove({this, &SwitchBackToScene::ProcessKey}); }

void SwitchBackToScene::ProcessKey(int key) {
    if (key == Engine::Keys::back) Action();
}

} // namespace KOZ::SceneManagement
