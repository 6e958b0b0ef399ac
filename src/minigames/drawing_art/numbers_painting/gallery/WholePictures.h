#pragma once

#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"

namespace Game::DrawClub::NumbersPainting {

/// Beside the gallery's scroll view: hangs as many pictures into it as there is room for, with the same gap
/// everywhere, and lets it come to rest only where none is cut.
class WholePictures : public Component {
public:
    void OnStarted() override { OnFrame(); }
    void OnFrame() override;

private:
    float arrangedFor = 0; ///< the view's width

    Ref<Engine::HorizontalLayout> row;
    float pictureWidth = 260, leastGap = 22;
    FIELDS(row, pictureWidth, leastGap)
};

} // namespace Game::DrawClub::NumbersPainting
