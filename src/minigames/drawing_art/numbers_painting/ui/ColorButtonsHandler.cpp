#include "minigames/drawing_art/numbers_painting/ui/ColorButtonsHandler.h"

#include "engine/tween/LookTween.h"
#include "engine/ui/ScrollView.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(ColorButtonsHandler, Component)

constexpr float returnTime = 0.3f; // s; as long as the chosen colour grows

void ColorButtonsHandler::SetColorizeNotifier(IColorizeNotifier& notifier) {
    notifier.OnPartColored.Add(this, [this](int number) {
        for (const auto& button : colorButtons) button->OnPuzzlePartColored(number);
    });
    notifier.OnNumberColored.Add(this, &ColorButtonsHandler::FinishNumber);
}

void ColorButtonsHandler::RegisterColorButton(Ref<ColorButton> button) {
    button->OnSelect.Add(this, [this](int number) { colorNumberChanger->ChangeNumber(number); });
    colorButtons.push_back(std::move(button));
}

void ColorButtonsHandler::FinishNumber(int number) {
    Ref<ColorButton> lowest;
    for (const auto& button : colorButtons) {
        if (button->ID() == number) button->Hide();
        if (!button->IsHidden() && (!lowest || button->ID() < lowest->ID())) lowest = button;
    }
    if (!lowest) return;
    lowest->SetSelected();
    Engine::LookTween::ScrollX(Get<Engine::ScrollView>(), 0, returnTime); // it comes first
}

void ColorButtonsHandler::Beckon(int number) {
    Ref<ColorButton> wanted;
    int before = 0, after = 0;
    for (const auto& button : colorButtons) {
        if (button->IsHidden()) continue;
        if (button->ID() == number)
            wanted = button;
        else
            ++(wanted ? after : before);
    }
    if (!wanted || !wanted->IsInteractable) return;
    wanted->Beckon();
    if (before + after > 0)
        Engine::LookTween::ScrollX(Get<Engine::ScrollView>(), float(before) / float(before + after),
                                   returnTime);
}

Ref<Transform> ColorButtonsHandler::GetFirstActiveButtonTransform() const {
    for (const auto& button : colorButtons)
        if (!button->IsHidden()) return button->transform;
    return nullptr;
}

void ColorButtonsHandler::DisableInteractionForAllButtons() {
    for (const auto& button : colorButtons) button->IsInteractable = false;
}

} // namespace Game::DrawClub::NumbersPainting
