/*
 * Keeps the colour buttons in step with the painting and scrolls the list to the one that matters.
 * A choice goes from the button to the number changer; a coloured part goes from the notifier to
 * all buttons. Finished buttons are hidden but stay in `colorButtons`, so whatever looks for a
 * button passes over the hidden ones. The number changer must be set before the first choice,
 * which uses it unchecked.
 */
#include "minigames/drawing_art/numbers_painting/ui/ColorButtonsHandler.h"

#include "engine/tween/LookTween.h"
#include "engine/ui/ScrollView.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(ColorButtonsHandler, Component)

constexpr float slideTime = 0.3f; // s; as long as the chosen colour grows

void ColorButtonsHandler::SetColorizeNotifier(IColorizeNotifier& notifier) {
    notifier.OnPartColored.Add(this, [this](int number) {
        for (const auto& button : colorButtons) button->OnPuzzlePartColored(number);
    });
    notifier.OnNumberColored.Add(this, &ColorButtonsHandler::FinishNumber);
}

void ColorButtonsHandler::RegisterColorButton(Ref<ColorButton> button) {
    // `chosen` is taken here because `button` is moved into the list below and is empty
    // afterwards.
    button->OnSelect.Add(this, [this, chosen = button.Get()](int number) {
        colorNumberChanger->ChangeNumber(number);
        if (!IsInView(*chosen)) SlideTo(*chosen);
    });
    button->OnRefused.Add(this, [this] { OnRefused.Raise(); });
    colorButtons.push_back(std::move(button));
}

void ColorButtonsHandler::FinishNumber(int number) {
    Ref<ColorButton> lowest;
    for (const auto& button : colorButtons) {
        if (button->ID() == number) button->Hide();
        // The finished one is hidden just before this check, so it can't be picked again. If 0, 2
        // and 3 are shown and 2 is finished, 0 is chosen.
        if (!button->IsHidden() && (!lowest || button->ID() < lowest->ID())) lowest = button;
    }
    if (!lowest) return;
    // Chosen even if it ignores taps, since `SetSelected` doesn't ask `IsInteractable`.
    lowest->SetSelected();
    SlideTo(*lowest);
}

Ref<ColorButton> ColorButtonsHandler::Find(int number) const {
    for (const auto& button : colorButtons)
        if (button->ID() == number && !button->IsHidden()) return button;
    return nullptr;
}

bool ColorButtonsHandler::Beckon(int number) {
    const auto wanted = Find(number);
    if (!wanted || !wanted->IsInteractable) return false;
    wanted->Beckon();
    if (!IsInView(*wanted)) SlideTo(*wanted);
    return true;
}

Ref<Transform> ColorButtonsHandler::BringIntoView(int number) {
    const auto wanted = Find(number);
    if (!wanted) return nullptr;
    if (IsInView(*wanted)) return wanted->transform;
    // A slide that is under way is left alone. Otherwise a caller who asks again and again would
    // restart it each time and it would hardly arrive.
    if (!sliding && !Get<Engine::ScrollView>()->IsDragged()) SlideTo(*wanted);
    return nullptr;
}

bool ColorButtonsHandler::IsInView(const ColorButton& button) const {
    const auto& view = *Get<Engine::ScrollView>()->viewport;
    const float middle = view.transform->ToLocal(button.transform->Position()).x,
                half = button.GrownWidth() / 2;
    return middle - half >= view.Area().Min().x && middle + half <= view.Area().Max().x;
}

/// By its place among the others, so that it doesn't stand at the very edge unless it is the last.
void ColorButtonsHandler::SlideTo(const ColorButton& button) {
    // `others` starts at -1 to leave out the button itself. For the third of five shown, `before`
    // is 2 and `others` is 4, which scrolls to 0.5. A lone button gives 0 and returns before the
    // division.
    int before = 0, others = -1;
    for (const auto& one : colorButtons) {
        if (one->IsHidden()) continue;
        ++others;
        if (one->ID() < button.ID()) ++before;
    }
    if (others <= 0) return;
    sliding.Kill();
    sliding = Engine::LookTween::ScrollX(Get<Engine::ScrollView>(), float(before) / float(others), slideTime);
}

// Goes by the order of registration, so it is the lowest number only if the buttons were
// registered in rising order.
int ColorButtonsHandler::FirstNumber() const {
    for (const auto& button : colorButtons)
        if (!button->IsHidden()) return button->ID();
    return noNumber;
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
