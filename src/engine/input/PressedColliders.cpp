#include "engine/input/PressedColliders.h"

#include "engine/input/Fingers.h"
#include "engine/input/PointerHits.h"

namespace Engine {

namespace {

std::map<int, Ref<Object>> pressed; // by finger

bool Listens(const Object& object) {
    return std::any_of(
        object.Components().begin(), object.Components().end(), [](const Component* component) {
            return component->IsShown() && component->GetClass().moments & Class::PointerPressed;
        });
}

Ref<Object> ListenerAt(Vec2 screen) {
    Ref<Object> cover; // the UI element before all others there
    for (const PointerHit& hit : HitsAt(screen, Reach::All)) {
        if (hit.isUi && !cover) cover = hit.object;
        if (hit.isUi || !Listens(*hit.object)) continue;
        const bool isOwn = cover == hit.object || (cover && cover->IsBelow(*hit.object));
        return !cover || isOwn ? hit.object : nullptr;
    }
    return nullptr;
}

void TellAll(const Ref<Object>& object, void (Component::*moment)()) {
    if (!object) return;
    const std::vector<Component*> components = object->Components(); // a listener may add some
    for (Component* component : components)
        if (component->IsAlive() && component->IsShown())
            Guarded(component, "a press on its collider", [&] { (component->*moment)(); });
}

} // namespace

bool PressedColliders::Has(int finger) { return pressed.contains(finger); }

void PressedColliders::Tell() {
    for (const Finger& finger : Fingers::All()) {
        if (finger.phase == Finger::Phase::Down) {
            const Ref<Object> object = ListenerAt(finger.position);
            if (object) pressed[finger.id] = object;
            TellAll(object, &Component::OnPointerPressed);
        } else if (finger.IsOver() && pressed.contains(finger.id)) {
            TellAll(pressed.extract(finger.id).mapped(), &Component::OnPointerReleased);
        }
    }
}

void PressedColliders::Reset() { pressed.clear(); }

} // namespace Engine
