#include "engine/ui/Joystick.h"

#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/ui/HitTest.h"

namespace Engine {

COMPONENT(Joystick, Control)

void Joystick::Push(Vec2 to) {
    push = ClampLength(to, 1);
    const Rectangle* own = Rectangle::Of(*object);
    if (knob && own) knob->SetLocalPosition(own->Area().Center() + push * reach);
}

void Joystick::OnPointerDown(PointerEvent& event) {
    Control::OnPointerDown(event);
    OnDrag(event);
}

void Joystick::OnDrag(PointerEvent& event) {
    const Rectangle* own = Rectangle::Of(*object);
    if (own && reach > 0 && IsHeldBy(event))
        Push((own->ScreenToLocal(event.position) - own->Area().Center()) / reach);
}

void Joystick::OnPointerUp(PointerEvent& event) {
    Control::OnPointerUp(event);
    if (!IsPressed()) Push({});
}

bool Joystick::IsAwaitedBy(const Finger& finger) const {
    const PointerEvent* event = PointerDispatcher::EventOf(finger.id);
    return event && !event->dragged && !finger.IsOver() && HitTest(event->pressPosition).object == object;
}

void Joystick::OnFrame() {
    if (IsPressed() || !IsInteractable()) return waiting.clear();
    for (const Finger& finger : Fingers::All()) {
        if (!IsAwaitedBy(finger)) {
            waiting.erase(finger.id);
            continue;
        }
        const Vec2 place = waiting.try_emplace(finger.id, finger.position).first->second;
        if (Distance(finger.position, place) > Fingers::Wobble())
            return PointerDispatcher::Current()->Press(finger.id, *object);
    }
}

void Joystick::OnHidden() {
    Control::OnHidden();
    waiting.clear();
    Push({});
}

} // namespace Engine
