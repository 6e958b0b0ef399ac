#include "minigames/drawing_art/numbers_painting/ui/ColorButtonsHandler.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(ColorButtonsHandler, Component)

void ColorButtonsHandler::SetColorizeNotifier(IColorizeNotifier& notifier) {
    notifier.OnPartColored.Add(this, [this](int number) {
        for (const auto& button : _colorButtons) button->OnPuzzlePartColored(number);
    });
    notifier.OnNumberColored.Add(this, &ColorButtonsHandler::FinishNumber);
}

void ColorButtonsHandler::RegisterColorButton(Ref<ColorButton> button) {
    button->OnSelect.Add(this, [this](int number) { _colorNumberChanger->ChangeNumber(number); });
    _colorButtons.push_back(std::move(button));
}

void ColorButtonsHandler::FinishNumber(int number) {
    Ref<ColorButton> lowest;
    for (const auto& button : _colorButtons) {
        if (button->ID() == number) button->Hide();
        if (!button->IsHidden() && (!lowest || button->ID() < lowest->ID())) lowest = button;
    }
    if (lowest) lowest->SetSelected();
}

Ref<Transform> ColorButtonsHandler::GetFirstActiveButtonTransform() const {
    for (const auto& button : _colorButtons)
        if (!button->IsHidden()) return button->transform;
    return nullptr;
}

void ColorButtonsHandler::DisableInteractionForAllButtons() {
    for (const auto& button : _colorButtons) button->IsInteractable = false;
}

} // namespace Game::DrawClub::NumbersPainting
