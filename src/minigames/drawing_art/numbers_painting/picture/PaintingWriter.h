#pragma once

#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"
#include "minigames/drawing_art/numbers_painting/picture/SnapshotCreator.h"

namespace Game::DrawClub::NumbersPainting {

/// Stands beside a `Puzzle`, and remembers in which order it was coloured: to save that, to bring it back,
/// and to show it once more. The colours are saved as they come, since the program may end at any moment. Of
/// the lesson's picture nothing is saved.
class PaintingWriter : public Component {
public:
    Event<> OnCompletedPictureLoaded;

    void Construct(int puzzleId, Ref<SnapshotCreator> snapshotCreator);
    /// With a snapshot for the gallery; it is on the device when this returns.
    void SaveProgress(bool isCompleted);
    /// Colours the saved regions without their events.
    void LoadProgress();
    /// Makes the picture white, now or after so many seconds, and colours it again region by region.
    void PlayVideo(float duration, float delay = 0);

    void OnCreated() override;
    void OnLateFrame() override;

private:
    bool IsKept() const { return puzzleId != tutorialPuzzleID; }
    void SaveColours();
    Ref<Engine::Texture> SnapshotWithoutHighlight();
    Ref<PuzzlePart> FindPart(const std::string& name) const;
    Steps Replay(float interval, float delay);

    std::vector<std::string> coloredLayers;
    bool hasNewColours = false;
    Ref<SnapshotCreator> snapshotCreator;
    Ref<Puzzle> puzzle;
    int puzzleId = 0;
};

} // namespace Game::DrawClub::NumbersPainting
