#include "engine/ui/Joystick.h"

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

void Joystick::OnHidden() {
    Control::OnHidden();
    Push({});
}

} // namespace Engine
