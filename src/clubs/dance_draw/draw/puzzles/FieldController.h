#pragma once

#include "clubs/dance_draw/draw/puzzles/BoxController.h"
#include "engine/draw/Particles.h"

namespace Location::DrawClub::Pyatnashki {

/// The sliding number puzzle. It starts shuffled, pays for each solution and shuffles itself again. Cells
/// count from the lower left, numbers from the upper left.
class FieldController : public Component {
public:
    void ShuffleAll();
    /// The tile there slides into the gap, if that is beside it.
    void ClickToSwap(int x, int y);
    bool IsFinished() const { return field == fieldToCompare; }
    BoxController& TileAt(int x, int y) const { return *field[Cell(x, y)]; }

protected:
    void OnStarted() override;

private:
    struct Step {
        int x = 0, y = 0;
        bool operator==(const Step&) const = default;
    };

    void Initialize();
    int GetDx(int x, int y) const { return IsGap(x + 1, y) - IsGap(x - 1, y); }
    int GetDy(int x, int y) const { return IsGap(x, y + 1) - IsGap(x, y - 1); }
    void Swap(int x, int y, int dx, int dy);
    void OnFinish();
    /// One pass over the cells, which moves the gap whenever it meets it.
    void Shuffle();
    Step GetValidMove(int x, int y);

    bool IsValidRange(int n) const { return n >= 0 && n < elementsCount; }
    bool IsRepeatMove(Step move) const { return move == lastMove; }
    bool IsGap(int x, int y) const { return IsValidRange(x) && IsValidRange(y) && TileAt(x, y).IsEmpty(); }
    size_t Cell(int x, int y) const { return size_t(y * elementsCount + x); }

    Ref<BoxController> boxTemplate;
    Ref<Object> boxesHolder;        ///< one of its units is a cell
    std::vector<Color> boxesColors; ///< by number
    Ref<Engine::Particles> finishParticle;
    int elementsCount = 3; ///< tiles a side
    bool canSwap = true;

    std::vector<Ref<BoxController>> field, fieldToCompare; ///< as it is, and solved
    Step lastMove;                                         ///< of the gap in a shuffle
    FIELDS(boxTemplate, boxesHolder, boxesColors, finishParticle, elementsCount, canSwap)
};

} // namespace Location::DrawClub::Pyatnashki
