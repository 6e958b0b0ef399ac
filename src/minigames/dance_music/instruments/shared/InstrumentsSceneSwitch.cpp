#include "minigames/dance_music/instruments/shared/InstrumentsSceneSwitch.h"

#include "framework/scenes/SceneLoader.h"

namespace Game::RurerEdar::Music_Instruments::Scripts::InstrumentsSceneSwitch {

COMPONENT(InstrumentButton, Component, SetSelected)
COMPONENT(InstrumentsSceneSwitch, Component)

void InstrumentButton::SetSelected() {
    button->SetInteractable(false);
    for (const auto& rectangle : scalableRectTransforms)
        rectangle->SetSize(rectangle->Size() * selectedMultiplier);
}

void InstrumentsSceneSwitchModel::SetSelectedButton(const std::vector<Ref<InstrumentButton>>& buttons) {
    const KOZ::Scenes current = KOZ::SceneLoader::GetCurrentScene();
    for (const auto& button : buttons)
        if (button->Scene() == current) return button->SetSelected();
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts::InstrumentsSceneSwitch
