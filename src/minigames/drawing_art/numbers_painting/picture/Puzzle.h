#pragma once

#include "minigames/drawing_art/numbers_painting/picture/PuzzlePart.h"

namespace Game::DrawClub::NumbersPainting {

class PaintingWriter;

/// The root of a picture: knows its regions, highlights those of the current number, and tells when a region,
/// a number or all is coloured. It listens to the regions that it has when it is created.
class Puzzle : public Component {
public:
    std::vector<Ref<PuzzlePart>> PuzzleParts; ///< every answer goes by this order
    Ref<NumbersPainting::PaintingWriter> PaintingWriter;

    // For one region they come in this order.
    Event<int> OnPuzzlePartColored;
    Event<PuzzlePart&> OnPuzzlePartColoredWithArgument;
    Event<int> OnNumberColored;
    Event<> OnCompleted;

    int GetNumbersCount() const;
    int GetPuzzlePartsNumber(int number) const;
    int GetColoredPartsNumber(int number) const;
    /// Of all layers of that number, each once.
    std::vector<Color> GetColors(int number) const;
    bool IsAllColored() const;
    /// Of the first region of the current number that is still white.
    Ref<Transform> GetCurrentNumberLabel() const;
    /// Its place; the picture's middle without one.
    Vec2 GetCurrentNumberTextPosition() const;
    /// The rectangle around that region; empty without one.
    Rect GetCurrentNumberArea() const;
    /// Of a white region that can be tapped now: in view, and under no control. Of the current number, or of
    /// any while there is none.
    Ref<Transform> GetLabelInReach() const;
    /// From there to the nearest outline of a region.
    float DistanceToLine(Vec2 point) const;

    void ChangeColouringPart(int number);
    void ForceColorCurrentNumber();

    void OnCreated() override;

    FIELDS(PuzzleParts, PaintingWriter)

private:
    std::vector<Ref<PuzzlePart>> WhiteParts(int number) const;
    void Tell(PuzzlePart& coloured);

    int currentColoringID = noNumber;
};

} // namespace Game::DrawClub::NumbersPainting
