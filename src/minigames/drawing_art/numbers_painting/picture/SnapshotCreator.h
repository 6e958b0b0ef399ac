#pragma once

#include "engine/draw/Texture.h"

namespace Game::DrawClub::NumbersPainting {

/// Stands on a camera that is switched off and frames the picture.
class SnapshotCreator : public Component {
public:
    /// What the camera sees now; none where nothing can be drawn.
    Ref<Engine::Texture> CreateSnapshot();

private:
    int side = 384; ///< pixels
    FIELDS(side)
};

} // namespace Game::DrawClub::NumbersPainting
