#include "minigames/drawing_art/numbers_painting/painters/PaintSplash.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(PaintSplash, Component)

constexpr float wholePicture = 14; // units high; the drops are made for this view
constexpr float paler = 0.45f;     // or they would not be seen on the region itself

void PaintSplash::Burst(PuzzlePart& region) {
    transform->SetPosition(region.text->transform->Position());
    transform->SetScale(camera->Size().y / wholePicture);
    const auto drops = Get<Engine::Particles>();
    drops->startColor = Engine::Mix(region.sublayerParts.front()->colorOfSublayer, Color(), paler);
    drops->Play();
}

} // namespace Game::DrawClub::NumbersPainting
