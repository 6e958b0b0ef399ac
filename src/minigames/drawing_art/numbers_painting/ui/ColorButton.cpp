/*
 * Shows one number's colours, its progress and whether it is chosen. A choice first raises the
 * static `OnSelected`, through which every listening button runs `ShowChoice`, so the new one
 * grows and the old one shrinks. After that the button's own `OnSelect` passes on its number.
 * `Initialize` has to come before parts are counted, as it sets the number and both counts.
 */
#include "minigames/drawing_art/numbers_painting/ui/ColorButton.h"

#include "framework/audio/AudioController.h"
#include "minigames/drawing_art/numbers_painting/AudioMaterials.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(SelectedButtonState, Component)
COMPONENT(ColorButton, Component)

constexpr float hopTime = 0.7f; // s
constexpr int hopSwings = 2;
constexpr float growth = 0.5f;      // of a hop, by its size
constexpr float stripeScale = 0.8f; // that of the base image
constexpr float stripedPart = 0.5f; // of the height; the first colour keeps the rest

void SelectedButtonState::SetSelected(bool value) {
    isSelected = value;
    tween.Kill();
    tween = Engine::Tween::Scale(transform, value ? targetScale : defaultScale, tweenDuration);
    focusImage->object->SetActive(value);
}

void SelectedButtonState::Hop() {
    tween.Kill();
    // A hop that is cut short by another may leave an odd size, so each starts from the default.
    // At 0.8 the swing is 0.8 * 0.5 = 0.4.
    transform->SetScale(defaultScale);
    tween = Engine::Tween::Wobble(transform, transform->Scale() * growth, hopTime, hopSwings);
}

void ColorButton::Initialize(const ColorButtonData& data) {
    id = data.ID;
    text->SetText(Text(id + 1));
    countOfElements = data.PuzzlePartsNumber;
    paintedElementsCount = data.PaintedElementsCount;
    ShowProgress();

    if (data.Colors.empty()) return;
    baseImage->SetColor(data.Colors.front());
    const int stripes = int(data.Colors.size()) - 1;
    // From the last colour down to the second, so that the fuller stripes are made before the
    // shorter ones that share their lower part. A single colour makes no stripe.
    for (int index = stripes; index >= 1; --index) AddStripe(index, stripes, data.Colors[size_t(index)]);
}

void ColorButton::AddStripe(int index, int count, Color color) {
    const auto stripe = Object::New<Engine::Image>(Text("Color ", index, " of ", count), colorsHolder.Get());
    stripe->isTouched = false;
    stripe->SetSprite(baseImage->sprite);
    stripe->SetColor(color);
    stripe->fill = Engine::Image::Fill::Up;
    // With three colours `count` is 2: index 2 fills 0.5 of the height and index 1 fills 0.25.
    stripe->SetFillAmount(stripedPart / float(count) * float(index));
    stripe->GetRectangle().SetSize(baseImage->GetRectangle().Size());
    stripe->transform->SetPosition(baseImage->transform->Position());
    stripe->transform->SetScale(stripeScale);
}

void ColorButton::OnPuzzlePartColored(int number) {
    if (number != id) return;
    ++paintedElementsCount;
    ShowProgress();
}

void ColorButton::ShowProgress() {
    // Without the casts the division would be a whole one and show nothing until the end. 3 parts
    // of 4 give 0.75.
    progressImage->SetFillAmount(float(paintedElementsCount) / float(countOfElements));
}

void ColorButton::OnPointerClick(Engine::PointerEvent&) {
    IsInteractable ? SetSelected() : OnRefused.Raise();
}

void ColorButton::Beckon() {
    if (IsInteractable && !selectedButtonState->IsSelected()) selectedButtonState->Hop();
}

void ColorButton::SetSelected() {
    OnSelected.Raise(*this);
    OnSelect.Raise(id);
}

void ColorButton::ShowChoice(ColorButton& chosen) {
    const bool isChosen = &chosen == this;
    // Only the buttons whose state changes go on, so a tap on the chosen one neither sounds nor
    // starts its growth again.
    if (isChosen == selectedButtonState->IsSelected()) return;
    if (isChosen) KOZ::AudioController::PlaySound(AudioMaterials::CHANGE_COLOR_NUMBER);
    selectedButtonState->SetSelected(isChosen);
}

} // namespace Game::DrawClub::NumbersPainting
