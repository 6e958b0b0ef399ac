#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "location/core/MovableActivity.h"

namespace Location::RurerEdar {

/// A disc to drag. In the player it is not seen: the tray has a picture of it.
class DVDDiscActivity : public MovableActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
};

/// What the player knows of a disc.
class DVDDiscController : public Component {
public:
    void EnableCollider(bool on) { activityComponent->EnableCollider(on); }
    void EnableSpriteRenderer(bool on) { spriteRenderer->SetEnabled(on); }

private:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<DVDDiscActivity> activityComponent;
    FIELDS(spriteRenderer, activityComponent)
};

} // namespace Location::RurerEdar
