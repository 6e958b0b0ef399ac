#pragma once

#include "engine/input/Pointer.h"
#include "engine/tween/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace Game::DrawClub::NumbersPainting {

struct ColorButtonData {
    int ID = 0;
    std::vector<Color> Colors;
    int PuzzlePartsNumber = 0;
    int PaintedElementsCount = 0;
};

/// The chosen colour grows and shines.
class SelectedButtonState : public Component {
public:
    bool IsSelected() const { return isSelected; }
    void SetSelected(bool value);
    void Hop();
    /// Shine included.
    float GrownWidth() const { return focusImage->GetRectangle().Size().x * targetScale; }

private:
    bool isSelected = false;
    Engine::Tween tween;

    float targetScale = 1.2f, defaultScale = 0.8f;
    float tweenDuration = 0.3f; ///< s
    Ref<Engine::Image> focusImage;
    FIELDS(targetScale, defaultScale, tweenDuration, focusImage)
};

/// One number of the picture, with its colours and how much of it is done.
class ColorButton : public Component, public Engine::IPointerClick {
public:
    bool IsInteractable = true;
    Event<int> OnSelect;
    Event<> OnRefused; ///< tapped while it can't be chosen
    static inline Event<ColorButton&> OnSelected;

    void Initialize(const ColorButtonData& data);
    int ID() const { return id; }
    void OnPuzzlePartColored(int number);
    /// As by a tap, also while taps are ignored.
    void SetSelected();
    /// Shows itself to a child who taps its number in the picture before she has chosen it.
    void Beckon();
    void Hide() { object->SetActive(false); }
    bool IsHidden() const { return !object->IsShown(); }
    /// Once it is chosen.
    float GrownWidth() const { return selectedButtonState->GrownWidth(); }

    void OnCreated() override { OnSelected.Add(this, &ColorButton::ShowChoice); }
    void OnPointerClick(Engine::PointerEvent& event) override;

private:
    void AddStripe(int index, int count, Color color);
    void ShowProgress();
    void ShowChoice(ColorButton& chosen);

    int id = 0;
    int countOfElements = 0, paintedElementsCount = 0;

    Ref<Engine::Label> text;
    Ref<Engine::Image> progressImage, baseImage;
    Ref<Object> colorsHolder;
    Ref<SelectedButtonState> selectedButtonState;
    FIELDS(text, progressImage, baseImage, colorsHolder, selectedButtonState)
};

} // namespace Game::DrawClub::NumbersPainting
