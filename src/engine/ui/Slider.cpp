/*
 * Keeps a number within a range, shows it by moving the anchors of the fill and the knob, and
 * reads it back from where a finger is. Fingers, Set and SetRange all end in Change, which rounds,
 * clamps, stores and shows the value before it raises onChanged, so a listener already finds the
 * new one. Fields that are loaded go past Change and raise nothing.
 */
#include "engine/ui/Slider.h"

namespace Engine {

COMPONENT(Slider, Control, Set, SetSilently, SetMax)

constexpr float heldKnob = 1.2f; // of its size; it looks out from under the finger

void Slider::Change(float to, bool tells) {
    // The inner max keeps the bounds in order for std::clamp: with min 5 and max 3, all becomes 5.
    to = std::clamp(isWhole ? std::round(to) : to, min, std::max(min, max));
    // NaN comes through the clamp unchanged and equals nothing, so it needs its own test.
    if (to == value || std::isnan(to)) return;
    value = to;
    Show();
    if (tells) onChanged.Raise(value);
}

void Slider::SetRange(float from, float to) {
    min = from;
    max = to;
    Set(value);
    // Set returns early when the value still fits, yet its part of the way may differ: 5 is
    // halfway in 0 to 10, but a quarter in 0 to 20.
    Show();
}

/// The fill and the knob are moved by their anchors, so they fit their parents of any size.
void Slider::Show() {
    const bool isUpright = direction == Direction::Up || direction == Direction::Down;
    const bool isBackwards = direction == Direction::Left || direction == Direction::Down;
    const float part = isBackwards ? 1 - Part() : Part();
    auto place = [&](const Ref<Rectangle>& of, float from, float to) {
        if (!of) return;
        Anchors anchors = of->GetAnchors();
        (isUpright ? anchors.min.y : anchors.min.x) = from;
        (isUpright ? anchors.max.y : anchors.max.x) = to;
        of->SetAnchors(anchors);
    };
    // Going left with Part() at 0.25, part is 0.75: the fill reaches from 0.75 to 1 and the knob
    // stands at 0.75.
    place(fill, isBackwards ? part : 0, isBackwards ? 1 : part);
    place(knob, part, part);
}

void Slider::Follow(const PointerEvent& event) {
    const Rectangle* own = Rectangle::Of(*object);
    // Show anchors the knob in its parent, so the finger is measured there too; otherwise the two
    // would drift apart.
    const Rectangle* way = knob && knob->Parent() ? knob->Parent() : own;
    if (!way) return;
    const Rect area = way->Area();
    const Vec2 at = way->ScreenToLocal(event.position) - area.Min();
    const bool isUpright = direction == Direction::Up || direction == Direction::Down;
    const float length = isUpright ? area.height : area.width;
    if (!(length > 0)) return;
    float part = (isUpright ? at.y : at.x) / length;
    if (direction == Direction::Left || direction == Direction::Down) part = 1 - part;
    Set(min + (max - min) * std::clamp(part, 0.f, 1.f));
}

void Slider::OnPointerDown(PointerEvent& event) {
    Control::OnPointerDown(event);
    if (!IsHeldBy(event)) return;
    if (knob) knob->transform->SetScale(heldKnob);
    Follow(event);
}

void Slider::OnPointerUp(PointerEvent& event) {
    Control::OnPointerUp(event);
    if (knob && !IsPressed()) knob->transform->SetScale(1);
}

void Slider::OnHidden() {
    Control::OnHidden();
    // The knob may be hidden while it is held, and would come back enlarged.
    if (knob) knob->transform->SetScale(1);
}

void Slider::OnDrag(PointerEvent& event) {
    if (IsHeldBy(event) && IsInteractable()) Follow(event);
}

void Slider::OnFieldsSet() {
    Control::OnFieldsSet();
    value = std::clamp(isWhole ? std::round(value) : value, min, std::max(min, max));
    Show();
}

} // namespace Engine
