#pragma once

#include "minigames/drawing_art/numbers_painting/camera/CameraTouchZoom.h"

namespace Game::DrawClub::NumbersPainting {

/// Beside the zoom: every hand that shows what to do keeps its size on the screen, where it would cover from
/// close by all that she sees.
class HandFitter : public Component {
public:
    void OnLateFrame() override;
};

} // namespace Game::DrawClub::NumbersPainting
