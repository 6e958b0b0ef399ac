#pragma once

#include "minigames/drawing_art/numbers_painting/Core.h"
#include "minigames/drawing_art/numbers_painting/ui/ColorButton.h"

namespace Game::DrawClub::NumbersPainting {

/// The list of colours. When a number is finished its button goes, and the lowest that is left is chosen and
/// brought into view. It needs a `ScrollView` beside it.
class ColorButtonsHandler : public Component {
public:
    Object& Parent() const { return *parent; }
    void SetColorNumberChanger(Ref<IColorNumberChanger> changer) { colorNumberChanger = std::move(changer); }
    void SetColorizeNotifier(IColorizeNotifier& notifier);
    void RegisterColorButton(Ref<ColorButton> button);

    /// Brings that number's button into view, where it hops.
    void Beckon(int number);

    /// None when all are hidden.
    Ref<Transform> GetFirstActiveButtonTransform() const;
    void DisableInteractionForAllButtons();
    void EnableInteractionForFirstButton() { colorButtons.at(0)->IsInteractable = true; }

private:
    void FinishNumber(int number);

    Ref<IColorNumberChanger> colorNumberChanger;
    std::vector<Ref<ColorButton>> colorButtons;

    Ref<Object> parent;
    FIELDS(parent)
};

} // namespace Game::DrawClub::NumbersPainting
