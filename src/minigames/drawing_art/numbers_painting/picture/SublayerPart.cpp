/*
 * Dyes one sprite or makes it white, and swaps it for its mask while it is highlighted. `Paint()`
 * goes up to the region, which comes back down to `Paint(bool)` on each of its layers.
 */
#include "minigames/drawing_art/numbers_painting/picture/SublayerPart.h"

#include "minigames/drawing_art/numbers_painting/picture/PuzzlePart.h"

namespace Game::DrawClub::NumbersPainting {

COMPONENT(SublayerPart, Component)

int SublayerPart::ID() const { return puzzlePart->ID(); }

bool SublayerPart::IsPainted() const { return puzzlePart->isColoured; }

void SublayerPart::Paint() { puzzlePart->Paint(); }

void SublayerPart::PartPaintPart() { puzzlePart->PaintPart(); }

void SublayerPart::Paint(bool isInColor) {
    isPainted = isInColor;
    spriteRenderer->tint = isInColor ? colorOfSublayer : Color();
    if (!isInColor) return;
    SetOutlineMode(false);
    // A dyed sprite takes no more touches; whitening it does not bring the collider back.
    SetEnableCollider(false);
}

void SublayerPart::SetOutlineMode(bool enable) {
    spriteMask->SetEnabled(enable);
    // A dyed sprite stays visible even with the mask on.
    spriteRenderer->SetEnabled(!enable || isPainted);
}

void SublayerPart::SetEnableCollider(bool enable) {
    for (const auto& collider : object->GetAll<Engine::Collider>()) collider->SetEnabled(enable);
}

} // namespace Game::DrawClub::NumbersPainting
