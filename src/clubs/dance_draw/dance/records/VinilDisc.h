#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Collider.h"
#include "location/life/things/held/HeldItem.h"

namespace Location::RurerEdar {

/// What is on a record, and how it looks on the platter.
class VinilDiscController : public Component {
public:
    int IdSound() const { return idSound; }
    Color GetVinilColor() const { return vinilColor; }
    void EnableCollider(bool on) { coll->SetEnabled(on); }
    void EnableSpriteRenderer(bool on) { spriteRenderer->SetEnabled(on); }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::Collider> coll;
    Color vinilColor;
    int idSound = 0; ///< its tune, in the row of the record player's sounds
    FIELDS(spriteRenderer, coll, vinilColor, idSound)
};

/// A record. In the player only the platter's disc is seen, but a finger can take it out.
class VinilDiscActivity : public HeldItem {
protected:
    const ItemRules& Rules() const override;
};

} // namespace Location::RurerEdar
