/*
 * Builds a picture one unit above the origin and reports a missing one. The caller still has to
 * check the result, as `SceneInitializer` does before going on.
 */
#include "minigames/drawing_art/numbers_painting/GameFactory.h"

#include "minigames/drawing_art/numbers_painting/source/PuzzleHandler.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(GameFactory, Component)

constexpr Vec3 picturePlace{0, 1, 0}; // leaves room for the colours below

Ref<Puzzle> GameFactory::CreatePuzzle(int id) const {
    const auto puzzle = BuildPuzzle(id, picturePlace);
    if (!puzzle) Log::Error(Text("there is no picture \"Puzzle_", id, "\""));
    return puzzle;
}

} // namespace Game::DrawClub::NumbersPainting
