#pragma once

#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"
#include "minigames/drawing_art/numbers_painting/source/DeParser.h"

namespace Game::DrawClub::NumbersPainting {

/// A blank picture, ready to be coloured, from the template "Puzzle_" + id; none when there is no such
/// template. content/paintings/README.md tells where those come from.
Ref<Puzzle> BuildPuzzle(int id, Vec3 at = {});

/// Makes a picture out of a drawing's loose sprites and its description. Its object is inactive until then,
/// so that the `Puzzle` is created with all its regions.
class PuzzleHandler : public Component {
public:
    static constexpr float PIXELS_PER_UNIT = 100;

    Ref<Object> PartsHolder; ///< its children are the sprites, each with its pivot at its top left corner
    Ref<DeParser> puzzleDatabase;
    Ref<Engine::TextAsset> colorFile; ///< the description

    /// Builds regions, masks, colliders and labels, numbers the regions, and removes the handler.
    void InitPuzzleEditor();

    FIELDS(PartsHolder, puzzleDatabase, colorFile)

private:
    void PlaceContour();
    Ref<PuzzlePart> AddRegion(const LayerColor& layer);
    void AddSublayer(PuzzlePart& region, const SubLayerColor& sublayer, int order);

    std::map<std::string, Ref<Object>> sprites; ///< of two with one name, the first
};

} // namespace Game::DrawClub::NumbersPainting
