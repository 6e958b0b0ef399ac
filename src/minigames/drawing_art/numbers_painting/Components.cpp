#include "engine/objects/Class.h"

namespace Game::DrawClub::NumbersPainting {
COMPONENT_LIST(RegisterPicture, Puzzle, PuzzlePart, SublayerPart, PaintingWriter, SnapshotCreator)
} // namespace Game::DrawClub::NumbersPainting

void RegisterMinigamesDrawingArtNumbersPainting() { Game::DrawClub::NumbersPainting::RegisterPicture(); }
