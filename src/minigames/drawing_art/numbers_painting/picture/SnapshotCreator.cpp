#include "minigames/drawing_art/numbers_painting/picture/SnapshotCreator.h"

#include "engine/draw/Camera.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(SnapshotCreator, Component)

Ref<Engine::Texture> SnapshotCreator::CreateSnapshot() {
    const auto snapshot = Get<Engine::Camera>()->TakePicture(side, side);
    const bool isDrawn = snapshot->Get(0, 0).a > 0;
    if (!isDrawn) snapshot->Release();
    return snapshot;
}

} // namespace Game::DrawClub::NumbersPainting
