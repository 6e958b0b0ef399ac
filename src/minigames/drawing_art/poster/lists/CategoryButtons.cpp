#include "minigames/drawing_art/poster/lists/CategoryButtons.h"

namespace Game::Poster {

COMPONENT(ElementButton, Component)
COMPONENT(ElementButtonsHandler, Component)
COMPONENT(TypeButton, Additions::RetractableUI::RetractableButton)

void ElementButton::OnCreated() {
    if (!button) button = Get<Engine::Button>();
    if (!image) image = Get<Engine::Image>();
    OnClickStatic.Add(this, &ElementButton::Mark);
    button->onClick.Add(this, &ElementButton::Click);
}

void ElementButton::Click() {
    OnClickStatic.Raise(*this);
    OnClick.Raise(*this);
}

void ElementButton::Mark(ElementButton& clicked) {
    if (isSelected == (&clicked == this)) return;
    isSelected = !isSelected;
    Get<Engine::Image>()->sprite = isSelected ? selectedSprite : notSelectedSprite;
}

void ElementButton::EnablePanel(bool on) {
    if (panel) panel->Get<Engine::Canvas>()->SetEnabled(on);
}

void ElementButtonsHandler::OnCreated() {
    for (const auto& button : elementButtons) button->OnClick.Add(this, &ElementButtonsHandler::Switch);
}

void TypeButton::Init(Ref<Engine::Sprite> sprite, int index) {
    icon->sprite = std::move(sprite);
    blueprintIndex = index;
}

void TypeButton::Show(float time, float, Callback<> completed) {
    RetractableButton::Show(time, 1, std::move(completed));
}

void TypeButton::Hide(float time, float, Callback<> completed) {
    RetractableButton::Hide(time, 0, std::move(completed));
}

} // namespace Game::Poster
