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
    _tween.Kill();
    _tween = Engine::Tween::Scale(transform, value ? _targetScale : _defaultScale, _tweenDuration);
    _focusImage->object->SetActive(value);
}

void SelectedButtonState::Hop() {
    _tween.Kill();
    transform->SetScale(_defaultScale);
    _tween = Engine::Tween::Wobble(transform, transform->Scale() * growth, hopTime, hopSwings);
}

void ColorButton::Initialize(const ColorButtonData& data) {
    _id = data.ID;
    _text->SetText(Text(_id + 1));
    _countOfElements = data.PuzzlePartsNumber;
    _paintedElementsCount = data.PaintedElementsCount;
    ShowProgress();

    if (data.Colors.empty()) return;
    _baseImage->SetColor(data.Colors.front());
    const int stripes = int(data.Colors.size()) - 1;
    for (int index = stripes; index >= 1; --index) AddStripe(index, stripes, data.Colors[size_t(index)]);
}

void ColorButton::AddStripe(int index, int count, Color color) {
    const auto stripe = Object::New<Engine::Image>(Text("Color ", index, " of ", count), _colorsHolder.Get());
    stripe->isTouched = false;
    stripe->SetSprite(_baseImage->sprite);
    stripe->SetColor(color);
    stripe->fill = Engine::Image::Fill::Up;
    stripe->SetFillAmount(stripedPart / float(count) * float(index));
    stripe->GetRectangle().SetSize(_baseImage->GetRectangle().Size());
    stripe->transform->SetPosition(_baseImage->transform->Position());
    stripe->transform->SetScale(stripeScale);
}

void ColorButton::OnPuzzlePartColored(int number) {
    if (number != _id) return;
    ++_paintedElementsCount;
    ShowProgress();
}

void ColorButton::ShowProgress() {
    _progressImage->SetFillAmount(float(_paintedElementsCount) / float(_countOfElements));
}

void ColorButton::OnPointerClick(Engine::PointerEvent&) {
    if (IsInteractable) SetSelected();
}

void ColorButton::Beckon() {
    if (!IsInteractable || _selectedButtonState->IsSelected()) return;
    KOZ::AudioController::PlaySound(AudioMaterials::OTHER_COLOR_NUMBER);
    _selectedButtonState->Hop();
}

void ColorButton::SetSelected() {
    OnSelected.Raise(*this);
    OnSelect.Raise(_id);
}

void ColorButton::ShowChoice(ColorButton& chosen) {
    const bool isChosen = &chosen == this;
    if (isChosen == _selectedButtonState->IsSelected()) return;
    if (isChosen) KOZ::AudioController::PlaySound(AudioMaterials::CHANGE_COLOR_NUMBER);
    _selectedButtonState->SetSelected(isChosen);
}

} // namespace Game::DrawClub::NumbersPainting
