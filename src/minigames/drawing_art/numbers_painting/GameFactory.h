#pragma once

#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"
#include "minigames/drawing_art/numbers_painting/ui/UI.h"

namespace Game::DrawClub::NumbersPainting {

/// Makes what the painting scene consists of.
class GameFactory : public Component, public IReleaseNotifier {
public:
    /// None, with an error, when there is no such picture.
    Ref<Puzzle> CreatePuzzle(int id) const;
    Ref<UI> CreateUI() const { return Copy(*ui); }
    Ref<ColorButton> CreateColorButton(Object& parent) const { return Copy(*colorButton, &parent); }

    void OnDestroyed() override { OnRelease.Raise(); }

private:
    Ref<UI> ui;
    Ref<ColorButton> colorButton;
    FIELDS(ui, colorButton)
};

} // namespace Game::DrawClub::NumbersPainting
