#pragma once

#include "minigames/drawing_art/numbers_painting/picture/Puzzle.h"
#include "minigames/drawing_art/numbers_painting/ui/UI.h"

namespace Game::DrawClub::NumbersPainting {

/// Makes what the painting scene consists of.
class GameFactory : public Component, public IReleaseNotifier {
public:
    /// None, with an error, when there is no such picture.
    Ref<Puzzle> CreatePuzzle(int id) const;
    Ref<UI> CreateUI() const { return Copy(*_ui); }
    Ref<ColorButton> CreateColorButton(Object& parent) const { return Copy(*_colorButton, &parent); }

    void OnDestroyed() override { OnRelease.Raise(); }

private:
    Ref<UI> _ui;
    Ref<ColorButton> _colorButton;
    FIELDS(_ui, _colorButton)
};

} // namespace Game::DrawClub::NumbersPainting
