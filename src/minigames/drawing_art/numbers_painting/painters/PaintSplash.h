#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/Particles.h"
#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

namespace Game::DrawClub::NumbersPainting {

/// Beside particles: drops of its paint fly from each region that is coloured.
class PaintSplash : public Component {
public:
    void Initialize(Puzzle& puzzle) { puzzle.OnPuzzlePartColoredWithArgument.Add(this, &PaintSplash::Burst); }

private:
    void Burst(PuzzlePart& region);

    Ref<Engine::Camera> camera;
    FIELDS(camera)
};

} // namespace Game::DrawClub::NumbersPainting
