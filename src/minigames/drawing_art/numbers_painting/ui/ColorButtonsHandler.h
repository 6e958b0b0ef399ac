#pragma once

#include "minigames/drawing_art/numbers_painting/Core.h"
#include "minigames/drawing_art/numbers_painting/ui/ColorButton.h"

namespace Game::DrawClub::NumbersPainting {

/// The list of colours. The chosen one is brought into view as a whole. When a number is finished its button
/// goes, and the lowest that is left is chosen. It needs a `ScrollView` beside it.
class ColorButtonsHandler : public Component {
public:
    Event<> OnRefused; ///< one was tapped that can't be chosen

    Object& Parent() const { return *parent; }
    void SetColorNumberChanger(Ref<IColorNumberChanger> changer) { colorNumberChanger = std::move(changer); }
    void SetColorizeNotifier(IColorizeNotifier& notifier);
    void RegisterColorButton(Ref<ColorButton> button);

    /// That number's button hops, in view. False when it can't be chosen.
    bool Beckon(int number);
    /// That number's button once it is in view: until then the list slides there, unless a finger holds it.
    Ref<Transform> BringIntoView(int number);
    /// The lowest that is left, or `noNumber`.
    int FirstNumber() const;

    /// None when all are hidden.
    Ref<Transform> GetFirstActiveButtonTransform() const;
    void DisableInteractionForAllButtons();
    void EnableInteractionForFirstButton() { colorButtons.at(0)->IsInteractable = true; }

private:
    void FinishNumber(int number);
    Ref<ColorButton> Find(int number) const;
    bool IsInView(const ColorButton& button) const;
    void SlideTo(const ColorButton& button);

    Ref<IColorNumberChanger> colorNumberChanger;
    std::vector<Ref<ColorButton>> colorButtons;
    Engine::Tween sliding;

    Ref<Object> parent;
    FIELDS(parent)
};

} // namespace Game::DrawClub::NumbersPainting
