/*
 * What all colliders share: each gets a number, enters and leaves the Simulation as it is shown
 * and hidden, and leaves touching and ignoring to Pairs.
 */
#include "engine/physics/Collider.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/physics/Simulation.h"
#include "engine/ui/Rectangle.h"

namespace Engine {

COMPONENT(Collider, Component)

static unsigned lastNumber = 0;

Collider::Collider() : number(++lastNumber) {}
Collider::~Collider() {
    if (ignoresSome) Pairs::ForgetIgnored(*this);
}

void Collider::OnCreated() {
    // One that starts disabled has its place noted here, to be compared with later.
    if (!IsEnabled()) stoodAt = transform->Position();
}

void Collider::OnShown() { Simulation::Enter(*this); }
void Collider::OnHidden() { Simulation::Leave(*this); }

Ref<Body> Collider::GetBody() const { return presence && presence->thing ? presence->thing->owner : nullptr; }
bool Collider::Touches(const Collider& other) const { return Pairs::DoTouch(*this, other); }

void Collider::Ignore(const Collider& other, bool on) {
    ignoresSome = true; // the other one's number never comes again, so this side tidies up for both
    Pairs::Ignore(*this, other, on);
}

Rect Collider::PictureBounds() const {
    // The rectangle goes before the sprite. With neither, the empty result makes `Fit` fall back
    // to size 1.
    if (Ref<Rectangle> rectangle = object->Get<Rectangle>()) return rectangle->Area();
    Ref<SpriteRenderer> renderer = object->Get<SpriteRenderer>();
    return renderer && renderer->sprite ? renderer->LocalBounds() : Rect{};
}

} // namespace Engine
