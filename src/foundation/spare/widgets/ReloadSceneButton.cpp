#include "foundation/spare/widgets/ReloadSceneButton.h"

#include "framework/scenes/SceneLoader.h"

namespace Game::Scripts::Common {

COMPONENT(ReloadSceneButton, Component)

void ReloadSceneButton::OnCreated() {
    Get<Engine::Button>()->onClick.Add(
        this, [] { KOZ::SceneLoader::SwitchToScene(Engine::Scene::Active()->name); });
}

} // namespace Game::Scripts::Common
