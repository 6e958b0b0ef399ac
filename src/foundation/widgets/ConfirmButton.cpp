#include "foundation/widgets/ConfirmButton.h"

namespace Game::Scripts::Components {

COMPONENT(ConfirmButton, Component, Show, Hide)

void ConfirmButton::Show() {
    particleSystem->object->SetActive(true);
    particleSystem->Play();
    button->object->SetActive(true);
}

void ConfirmButton::Hide() {
    particleSystem->object->SetActive(false);
    button->object->SetActive(false);
}

} // namespace Game::Scripts::Components
