#include "location/core/Activity.h"

#include "engine/draw/SpriteRenderer.h"

namespace Location {

COMPONENT(Activity, Component)

void Activity::EnableCollider(bool on) {
    if (coll) coll->SetEnabled(on);
}

void Activity::EnableAllColliders(Object& root, bool on) {
    root.Each([on](Object& part) {
        if (auto collider = part.Get<Engine::Collider>()) collider->SetEnabled(on);
    });
}

void Activity::ShowImages(Object& root, bool show) {
    root.Each([show](Object& part) {
        if (auto image = part.Get<Engine::SpriteRenderer>()) image->SetEnabled(show);
    });
}

} // namespace Location
