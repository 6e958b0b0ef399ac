#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Colliders.h"
#include "minigames/drawing_art/numbers_painting/Core.h"

namespace Game::DrawClub::NumbersPainting {

class PuzzlePart;

/// One white sprite of a region, which is dyed when the region is coloured. As an `IColorable` it speaks for
/// its whole region.
class SublayerPart : public Component, public IColorable {
public:
    Ref<PuzzlePart> puzzlePart;
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::SpriteMask> spriteMask; ///< of the same sprite; lets the scene's highlight show through
    Color colorOfSublayer;

    int ID() const override;
    bool IsPainted() const override;
    void Paint() override;
    void PartPaintPart();

    /// False only makes it white again, for the replay.
    void Paint(bool isInColor);
    /// The highlight in place of the white sprite.
    void SetOutlineMode(bool enable);
    bool IsOutlineModeEnabled() const { return spriteMask->IsEnabled(); }
    void SetEnableCollider(bool enable);

    FIELDS(puzzlePart, spriteRenderer, spriteMask, colorOfSublayer)

private:
    bool isPainted = false;
};

} // namespace Game::DrawClub::NumbersPainting
