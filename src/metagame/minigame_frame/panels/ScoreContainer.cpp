#include "metagame/minigame_frame/panels/ScoreContainer.h"

namespace Game::WinPanelModule::Scripts {

COMPONENT(ScoreContainer, Component)

constexpr Color pale{1, 1, 1, 0.5f};

void ScoreContainer::AsNotSelected(const std::string& ownerName, int position, const std::string& result) {
    back->SetSprite(notSelectedSprite);
    lightImage->object->SetActive(false);
    Show(ownerName, position, result);
}

void ScoreContainer::AsSelected(const std::string& ownerName, int position, const std::string& result) {
    back->SetSprite(selectedSprite);
    lightImage->object->SetActive(HasIcon(position));
    Show(ownerName, position, result);
}

void ScoreContainer::Show(const std::string& ownerName, int position, const std::string& result) {
    nameText->SetText(ownerName + ":");
    icon->object->SetActive(HasIcon(position));
    if (HasIcon(position)) icon->SetSprite(iconPosition[size_t(position)]);
    scoreText->SetText(result);
}

void ScoreContainer::AsClear() {
    back->SetSprite(notSelectedSprite);
    back->SetColor(pale);
    cup->object->SetActive(false);
    icon->object->SetActive(false);
    nameText->SetText("");
    scoreText->SetText("");
}

} // namespace Game::WinPanelModule::Scripts
