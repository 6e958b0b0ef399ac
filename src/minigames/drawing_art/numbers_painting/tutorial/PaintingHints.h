#pragma once

#include "metagame/tutorials/IdleHint.h"
#include "minigames/drawing_art/numbers_painting/Core.h"
#include "minigames/drawing_art/numbers_painting/ui/ColorButtonsHandler.h"

namespace Game::DrawClub::NumbersPainting {

/// For a child who does nothing: a hand taps a colour, or a white region of the chosen one.
class PaintingHints : public Component {
public:
    void Initialize(Ref<ICurrentColor> currentColor, Ref<Puzzle> puzzle, Ref<ColorButtonsHandler> colors,
                    Ref<ICameraHandler> view);

private:
    Ref<::Game::Tutorial::IdleHint> chooseColor, paintRegion;
    FIELDS(chooseColor, paintRegion)
};

} // namespace Game::DrawClub::NumbersPainting
