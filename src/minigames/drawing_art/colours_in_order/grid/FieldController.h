#pragma once

#include "metagame/tutorials/IdleHint.h"
#include "minigames/drawing_art/colours_in_order/grid/FinalParticleEffect.h"
#include "minigames/drawing_art/colours_in_order/grid/Puzzle.h"

namespace ColorsInOrder {

/// A square of coloured tiles that are put back in order, two at a time. A finished row vanishes, and those
/// above it drop. Rows count from 0 at the bottom.
class FieldController : public Component {
public:
    using Tiles = std::vector<Ref<Puzzle>>;

    Event<> swapBegins;    ///< of two that she has picked
    Event<> fieldSolved;   ///< all rows that are left are in order
    Event<> fieldComplete; ///< and now they have vanished

    /// Builds the solved picture, and fixes its border and some inner tiles: two fewer after each win.
    void StartGame();
    void Shuffle();
    /// From now on the tiles that are not fixed can be tapped.
    void ActivateAll();
    /// Gives the bottom row the colours that this row was made with, if it lies right above the bottom row.
    void RecoloringLastLine(int deletedLineIndex);

    /// The rows that are left, each from left to right.
    const std::vector<Tiles>& Field() const { return field; }
    bool IsFinishedLine(int row) const;
    bool IsFinished() const;
    /// To tap a tile that is astray, and once it is picked, its place.
    Game::Tutorial::IdleHint::Move NextMove() const;

private:
    void LoadLevelDifficulty();
    void SaveLevelDifficulty();
    void Initialize();
    void SetStatic(const Tiles& items);
    static Ref<Puzzle> GetValidItem(const Tiles& items, Ref<Puzzle> target);

    void OnPuzzleElementTap(Puzzle& tile);
    /// The first two, once the field rests. A quick hand picks the next ones meanwhile.
    void SwapPicked();
    void PutBack(Puzzle& tile);
    void Swap(Ref<Puzzle> a, Ref<Puzzle> b, bool finalChecking);
    void EndSwap(Ref<Puzzle> a, Ref<Puzzle> b, bool finalChecking);
    void SwapInArray(Ref<Puzzle> a, Ref<Puzzle> b);
    /// It vanishes, and can't be picked any more.
    void Retire(const Tiles& row);

    void CheckElementOnPosition(Ref<Puzzle> tile, bool needReposition);
    /// A tile's row has been tested, and cleared if it was in order.
    void OnElementInPosition();
    /// -1 when its row has been cleared.
    int GetLineIndex(Ref<Puzzle> tile) const;
    /// The one that stands where this one belongs.
    Ref<Puzzle> InPlaceOf(const Puzzle& tile) const;
    int Rows() const { return int(field.size()); }

    Steps LineDestroyerAndReposition(int lineIndex);
    Steps LineDestroyer(int lineIndex);
    Steps RepositionAllLines(int lineIndex);
    Steps FieldDestroyer();

    Ref<Puzzle> boxTemplate; ///< its scale is the size of a cell
    Ref<Transform> boxesHolder;
    std::vector<Color> boxesColors;                       ///< row by row from the top left
    std::vector<Ref<FinalParticleEffect>> finishParticle; ///< one for each row
    int elementsCount = 6;                                ///< tiles along a side
    int minStaticElements = 0;
    int elementsStaticCount = 12; ///< fixed inner tiles; at least two must stay free
    std::string difficultyKey = "ColorsInOrder2Difficulty";
    FIELDS(fieldSolved, fieldComplete, boxTemplate, boxesHolder, boxesColors, finishParticle, elementsCount,
           minStaticElements, elementsStaticCount, Engine::As(difficultyKey, "DIFFICULTY_KEY"))

    Tiles listToSuffle; ///< all, as they were made
    Tiles downLineList;
    std::vector<Tiles> field;
    Tiles picked; ///< they shine; two by two they are swapped
    Ref<Puzzle> secondElementMemoried;
    bool needToReposition = false;
    bool canSwap = true; ///< false from a swap until the last clearing that follows from it has ended
    float xOffset = 0, yOffset = 0;
};

} // namespace ColorsInOrder
