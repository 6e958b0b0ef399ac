/*
 * Changes flag and picture together, so that the button looks the way `IsHidden` answers.
 */
#include "characters/creator/ShowHideButton.h"

namespace Game::Characters_UI::Scripts {

COMPONENT(ShowHideButton, Component, Button_OnClick)

void ShowHideButton::SetHidden(bool to) {
    hidden = to;
    buttonImage->SetSprite(hidden ? hiddenImage : showedImage);
}

} // namespace Game::Characters_UI::Scripts
