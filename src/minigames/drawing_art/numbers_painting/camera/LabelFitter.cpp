#include "minigames/drawing_art/numbers_painting/camera/LabelFitter.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(LabelFitter, Component)

void LabelFitter::OnLateFrame() {
    const float height = Get<Engine::Camera>()->Size().y;
    if (!puzzle || height == fittedFor) return;
    fittedFor = height;
    for (const auto& part : puzzle->PuzzleParts)
        part->text->transform->SetScale(std::min(1.f, largest * height / part->text->style.size));
}

} // namespace Game::DrawClub::NumbersPainting
