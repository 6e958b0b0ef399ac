#include "minigames/drawing_art/poster/lists/ItemsPanel.h"

namespace Game::Poster {

COMPONENT(ItemsPanel, Component)

void ItemsPanel::InitializeElements(const Templates& plain, const Templates& elementCreating) {
    for (const auto& original : plain) AddButton(*original);
    for (const auto& original : elementCreating)
        AddButton(*original).multiTouchElementFactory->Initialize(multiTouchController, poster);
}

ContentButton& ItemsPanel::AddButton(const ContentButton& original) {
    return *contentButtons.emplace_back(Engine::Copy(original, contentButtonParent->object));
}

void ItemsPanel::SwitchCategory(PosterElementType type) {
    for (const auto& button : contentButtons) button->object->SetActive(button->posterElementType == type);
}

Ref<ContentButton> ItemsPanel::NextButton() const {
    Ref<ContentButton> next;
    for (const auto& button : contentButtons)
        if (button->object->IsActive() && (!next || button->TimesTaken() < next->TimesTaken())) next = button;
    return next;
}

} // namespace Game::Poster
