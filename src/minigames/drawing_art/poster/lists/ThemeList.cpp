#include "minigames/drawing_art/poster/lists/ThemeList.h"

#include "engine/draw/Pictures.h"
#include "framework/localization/LocalizationManager.h"

namespace Game::Poster {

COMPONENT(ListBank, Engine::CircularListBank)
COMPONENT(SelectionTileListBox, Engine::CircularListBox)

constexpr float pulseStep = 0.2f, pulsePause = 2; // s

void SelectionTileListBox::OnCreated() {
    button->onClick.Add(this, [this] { OnSelected.Raise(index); });
    pulseAnimationSequence = {button->transform, button->transform->Scale(), pulseStep, pulsePause};
}

void SelectionTileListBox::UpdateContent(const std::any& content) {
    const auto& theme = std::any_cast<const PosterTheme&>(content);
    icon->sprite = theme.Icon;
    index = theme.Index;
    elementsData = theme.posterElementsData;
    text->SetText(KOZ::LocalizationManager::GetString(theme.Name, theme.Name));
}

void SelectionTileListBox::OnFront() {
    CircularListBox::OnFront();
    button->object->SetActive(true);
    pulseAnimationSequence.CreateSequence();
    // Its choice shows them all at once.
    for (const auto& background : elementsData->elements.ContentButtonTemplates)
        Engine::Pictures::PrepareBelow(*background->object);
}

void SelectionTileListBox::OnBack() {
    CircularListBox::OnBack();
    button->object->SetActive(false);
    pulseAnimationSequence.KillSequence();
}

} // namespace Game::Poster
