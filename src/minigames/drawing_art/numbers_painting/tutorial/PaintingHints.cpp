#include "minigames/drawing_art/numbers_painting/tutorial/PaintingHints.h"

#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

namespace Game::DrawClub::NumbersPainting {

using Move = ::Game::Tutorial::IdleHint::Move;

COMPONENT(PaintingHints, Component)

void PaintingHints::Initialize(Ref<ICurrentColor> currentColor, Ref<Puzzle> puzzle,
                               Ref<ColorButtonsHandler> colors, Ref<ICameraHandler> view) {
    chooseColor->Choose = [=] {
        return currentColor->ID() == noNumber ? Move{colors->GetFirstActiveButtonTransform()} : Move{};
    };
    // From close by, the region may lie outside the view, and the hand would fill it.
    paintRegion->Choose = [=] {
        return view->CurrentOrtho() < view->MaxOrtho() ? Move{} : Move{puzzle->GetCurrentNumberLabel()};
    };
}

} // namespace Game::DrawClub::NumbersPainting
