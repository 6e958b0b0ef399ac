/*
 * Draws what the camera on the same object frames into a square texture, `side` pixels wide and
 * high.
 */
#include "minigames/drawing_art/numbers_painting/picture/SnapshotCreator.h"

#include "engine/draw/Camera.h"
#include "foundation/pictures/DrawnPicture.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(SnapshotCreator, Component)

Ref<Engine::Texture> SnapshotCreator::CreateSnapshot() {
    return TakeDrawnPicture(*Get<Engine::Camera>(), {float(side), float(side)});
}

} // namespace Game::DrawClub::NumbersPainting
