#include "minigames/drawing_art/free_painting/choice/Buttons.h"

#include "framework/audio/AudioController.h"

namespace FreePainting {

COMPONENT(ButtonBase, Component, SetInteractable)
COMPONENT(ButtonDecorTypeSelect, ButtonBase, SetSelected)

void ButtonBase::OnCreated() {
    button = Get<Engine::Button>();
    if (!button) return;
    button->onClick.RemoveAll();
    button->onClick.Add(this, &ButtonBase::OnButton);
}

void ButtonBase::SetInteractable(bool on) {
    if (button) button->interactable = on;
}

void ButtonDecorTypeSelect::OnCreated() {
    ButtonBase::OnCreated();
    for (const auto& image : object->GetAllBelow<Engine::Image>(true)) {
        if (image->object->name != "ImageSelected") continue;
        image->SetEnabled(false);
        imageSelected = image;
    }
}

void ButtonDecorTypeSelect::OnButton() {
    KOZ::AudioController::PlaySound("Button - Click");
    if (imageSelected->IsEnabled()) return;
    OnSelected.Raise(this);
    ButtonBase::OnButton();
}

void ButtonDecorTypeSelect::SetSelected(bool selected) {
    SetInteractable(false);
    imageSelected->SetEnabled(selected);
}

} // namespace FreePainting
