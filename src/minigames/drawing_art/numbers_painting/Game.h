#pragma once

#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"

namespace Game::DrawClub::NumbersPainting {

/// The hub of the painting scene: holds the chosen number, passes on what happens in the picture, with its
/// sounds, and saves it.
class Game : public Component,
             public ICurrentColor,
             public IColorNumberChanger,
             public IColorizeNotifier,
             public IBackButtonClickHandler,
             public IGameState,
             public IGameCompletionNotifier,
             public IColorNumberChangerNotifier {
public:
    void Initialize(Ref<Puzzle> puzzle);
    /// A picture that was saved as finished completes inside this call.
    void LoadProgress();

    int ID() const override { return colorID; }
    bool IsCompleted() const override { return isCompleted; }
    void ChangeNumber(int number) override;
    /// Saves, and goes back to the gallery.
    void Handle() override;

    void OnAppPaused(bool paused) override;
    void OnAppQuit() override { SaveUnfinished(); }

    FIELDS(OnNumberColored, OnCompleted)

private:
    void SaveUnfinished();
    void HandleComplete(GameCompletionType type);

    Ref<Puzzle> puzzle;
    int colorID = noNumber;
    bool isCompleted = false;
};

} // namespace Game::DrawClub::NumbersPainting
