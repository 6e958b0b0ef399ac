#include "metagame/map/GoToClub.h"

#include "framework/scenes/SceneLoader.h"

namespace Map {

COMPONENT(GoToClub, Component)

void GoToClub::OnPointerClick(Engine::PointerEvent&) {
    if (!KOZ::SceneLoader::IsLoadingLevel()) KOZ::SceneLoader::SwitchToScene(scene);
}

} // namespace Map
