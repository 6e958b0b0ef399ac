#pragma once

#include "engine/draw/Camera.h"
#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

namespace Game::DrawClub::NumbersPainting {

/// Beside a camera: keeps the numbers readable from close by, where one of them would outgrow the screen.
class LabelFitter : public Component {
public:
    void Initialize(Ref<Puzzle> puzzle) { this->puzzle = std::move(puzzle); }
    void OnLateFrame() override;

private:
    Ref<Puzzle> puzzle;
    float fittedFor = 0;  ///< the view's height
    float largest = 0.3f; ///< of the view's height

    FIELDS(largest)
};

} // namespace Game::DrawClub::NumbersPainting
