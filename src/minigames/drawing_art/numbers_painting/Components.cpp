#include "engine/objects/Class.h"

namespace Game::DrawClub::NumbersPainting {
COMPONENT_LIST(RegisterPicture, Puzzle, PuzzlePart, SublayerPart, PaintingWriter, SnapshotCreator)
COMPONENT_LIST(RegisterSource, DeParser, PuzzleHandler, PicturesData, PictureGuidListener)
} // namespace Game::DrawClub::NumbersPainting

void RegisterMinigamesDrawingArtNumbersPainting() {
    Game::DrawClub::NumbersPainting::RegisterPicture();
    Game::DrawClub::NumbersPainting::RegisterSource();
}
