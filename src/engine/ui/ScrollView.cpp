#include "engine/ui/ScrollView.h"

#include "engine/input/Fingers.h"
#include "engine/ui/Axis.h"

namespace Engine {

COMPONENT(ScrollView, Component, Stop, SetHorizontalPosition, SetVerticalPosition, SetPosition)
COMPONENT(ScrollBar, Control)

constexpr float springRate = 14;        // 1/s; brings the content back to its end in about 0.3 s
constexpr float stretch = 0.55f;        // of the way that a finger draws beyond an end, at first
constexpr float restingSpeed = 4;       // units/s; slower is standing still
constexpr float stoppingSpeed = 250;    // units/s; below it a list goes on to its next stop
constexpr float stopRate = 9;           // 1/s; brings it there in about 0.4 s
constexpr float speedMemory = 0.05f;    // s; the finger's speed is taken over this time
constexpr float smallestHandle = 0.12f; // of the bar
constexpr float revealedAround = 0.5f;  // of a thing's size

namespace {

/// Drawing beyond the end gets harder and harder.
float Stretched(float beyond, float room) {
    if (beyond == 0 || room <= 0) return 0;
    return std::copysign((1 - 1 / (std::abs(beyond) * stretch / room + 1)) * room, beyond);
}

} // namespace

Rect ScrollView::ContentArea() const {
    const Matrix& space = Viewport().transform->World();
    const std::array<Vec3, 4> corners = content->WorldCorners();
    return Rect::Between(FlatLocal(space, corners[0]), FlatLocal(space, corners[2]));
}

// ---- positions ----

float ScrollView::PositionAlong(int axis) const {
    if (!content) return float(axis);
    const Rect inner = ContentArea(), view = Viewport().Area();
    const float hidden = Part(inner.Size(), axis) - Part(view.Size(), axis);
    if (hidden <= 0.01f) return float(axis);
    return (Part(view.Min(), axis) - Part(inner.Min(), axis)) / hidden;
}

void ScrollView::SetPositionAlong(int axis, float to) {
    if (!content) return;
    const Rect inner = ContentArea(), view = Viewport().Area();
    const float hidden = std::max(0.f, Part(inner.Size(), axis) - Part(view.Size(), axis));
    Vec2 by;
    Part(by, axis) = Part(view.Min(), axis) - to * hidden - Part(inner.Min(), axis);
    if (hidden == 0 && axis) by.y += view.height - inner.height; // a short list stands at the top
    if (std::abs(Part(by, axis)) > 1e-3f) MoveContent(by);
    Part(velocity, axis) = 0;
}

void ScrollView::SetPosition(Vec2 to) {
    SetPositionAlong(0, to.x);
    SetPositionAlong(1, to.y);
}

void ScrollView::Reveal(const Rectangle& what) {
    if (!content) return;
    const Matrix& space = Viewport().transform->World();
    const std::array<Vec3, 4> corners = what.WorldCorners();
    const Rect wanted = Rect::Between(FlatLocal(space, corners[0]), FlatLocal(space, corners[2])),
               view = Viewport().Area();
    Vec2 by;
    for (int axis = 0; axis < 2; ++axis) {
        if (!Scrolls(axis)) continue;
        const float size = Part(wanted.Size(), axis), free = Part(view.Size(), axis) - size,
                    around = stop > 0 ? 0 : std::clamp(free / 2, 0.f, size * revealedAround);
        const float below = Part(view.Min(), axis) - Part(wanted.Min(), axis) + around,
                    above = Part(wanted.Max(), axis) - Part(view.Max(), axis) + around;
        if (below > 0)
            Part(by, axis) = below;
        else if (above > 0)
            Part(by, axis) = -std::min(above, -below);
    }
    MoveContent(by);
    MoveContent(Overhang(ContentArea()));
    velocity = {};
}

void ScrollView::MoveContent(Vec2 by) {
    if (by != Vec2()) content->SetAnchoredPosition(content->AnchoredPosition() + by);
}

/// From where it is to the nearest place at which it may rest.
float ScrollView::WayToStop(int axis) const {
    const float gone = Part(Viewport().Area().Min(), axis) - Part(ContentArea().Min(), axis);
    return gone - std::round(gone / stop) * stop;
}

/// How far the content would have to move to leave no gap; 0 while it covers the view.
Vec2 ScrollView::Overhang(const Rect& inner) const {
    Vec2 overhang;
    if (movement == Movement::Unlimited) return overhang;
    const Rect view = Viewport().Area();
    for (int axis = 0; axis < 2; ++axis) {
        if (!Scrolls(axis)) continue;
        const float low = Part(view.Min(), axis) - Part(inner.Min(), axis),
                    high = Part(view.Max(), axis) - Part(inner.Max(), axis);
        const bool isShort = high - low > 0; // it then stands at the left, or at the top
        if (isShort)
            Part(overhang, axis) = axis ? high : low;
        else if (low < 0)
            Part(overhang, axis) = low;
        else if (high > 0)
            Part(overhang, axis) = high;
    }
    return overhang;
}

// ---- fingers ----

void ScrollView::OnBeginDrag(PointerEvent& event) {
    if (!IsShown() || !content || (isDragged && Fingers::Holds(finger))) return;
    const Vec2 way = event.position - event.pressPosition;
    const bool isAcross = std::abs(way.x) > std::abs(way.y) ? !horizontal : !vertical;
    if (isAcross && object->Parent())
        if (Ref<ScrollView> outer = object->Parent()->GetAbove<ScrollView>()) {
            event.dragged = outer->object;
            return outer->OnBeginDrag(event);
        }
    isDragged = true;
    finger = event.finger;
    velocity = {};
    // The list stays only for as long as it takes to tell a drag from a tap: on a slow tablet a quick finger
    // is far beyond that when it is first seen to move.
    const Vec2 taken = event.pressPosition + way.Normalized() * std::min(Fingers::Wobble(), way.Length());
    grabbed = Viewport().ScreenToLocal(taken);
    grabbedAt = ContentArea().Min();
}

void ScrollView::OnDrag(PointerEvent& event) {
    if (!isDragged || event.finger != finger || !content) return;
    if (Fingers::HasPulled(finger)) event.mayClick = false;
    const Vec2 way = Viewport().ScreenToLocal(event.position) - grabbed;
    Rect inner = ContentArea();
    Vec2 to = inner.Min();
    for (int axis = 0; axis < 2; ++axis)
        if (Scrolls(axis)) Part(to, axis) = Part(grabbedAt, axis) + Part(way, axis);
    inner.x = to.x;
    inner.y = to.y;
    const Vec2 overhang = Overhang(inner);
    to += overhang;
    if (movement == Movement::Elastic)
        for (int axis = 0; axis < 2; ++axis)
            Part(to, axis) -= Stretched(Part(overhang, axis), Part(Viewport().Size(), axis));
    MoveContent(to - ContentArea().Min());
}

void ScrollView::OnEndDrag(PointerEvent& event) {
    if (event.finger == finger) isDragged = false;
}

void ScrollView::OnScroll(PointerEvent& event) {
    if (!IsShown() || !content || event.wheel == 0) return;
    MoveContent(vertical ? Vec2{0, -event.wheel * wheelStep} : Vec2{event.wheel * wheelStep, 0});
    MoveContent(Overhang(ContentArea()));
    velocity = {};
}

// ---- each frame ----

void ScrollView::Glide(float seconds) {
    const Vec2 overhang = Overhang(ContentArea());
    Vec2 by;
    for (int axis = 0; axis < 2; ++axis) {
        float& speed = Part(velocity, axis);
        const float beyond = -Part(overhang, axis);
        if (beyond != 0 && movement == Movement::Elastic) {
            const float pull = speed + springRate * beyond, fade = std::exp(-springRate * seconds);
            float rest = (beyond + pull * seconds) * fade;
            speed = (speed - springRate * pull * seconds) * fade;
            if (std::abs(rest) < 0.3f && std::abs(speed) < restingSpeed * 4) rest = speed = 0;
            Part(by, axis) = rest - beyond;
        } else if (glides) {
            speed *= std::pow(slowing, seconds);
            if (std::abs(speed) < restingSpeed) speed = 0;
            Part(by, axis) = speed * seconds;
            if (stop > 0 && Scrolls(axis) && std::abs(speed) < stoppingSpeed) {
                const float way = WayToStop(axis);
                Part(by, axis) = std::abs(way) < 0.3f ? way : way * (1 - std::exp(-stopRate * seconds));
                speed = 0;
            }
        } else
            speed = 0;
    }
    MoveContent(by);
    if (movement != Movement::Clamped) return;
    const Vec2 back = Overhang(ContentArea());
    MoveContent(back);
    if (back.x != 0) velocity.x = 0;
    if (back.y != 0) velocity.y = 0;
}

void ScrollView::OnLateFrame() {
    if (!content) return;
    const float seconds = Time::RealDelta();
    if (seconds <= 0) return;
    if (!isDragged)
        for (const Finger& one : Fingers::All()) // a touch holds what still glides
            if (one.phase == Finger::Phase::Down && Viewport().Contains(one.position)) velocity = {};
    if (!isDragged) Glide(seconds);
    const Rect now = ContentArea();
    const Vec2 view = Viewport().Size();
    if (now == before && view == viewBefore) {
        if (isDragged) velocity = velocity * std::exp(-seconds / speedMemory);
        return;
    }
    if (isDragged) {
        const Vec2 speed = (now.Min() - before.Min()) / seconds;
        velocity += (speed - velocity) * (1 - std::exp(-seconds / speedMemory));
    }
    before = now;
    viewBefore = view;
    ShowBars();
    onMoved.Raise(Position());
}

void ScrollView::ShowBars() {
    const Vec2 view = Viewport().Size(), inner = before.Size();
    const Ref<ScrollBar> bars[] = {horizontalBar, verticalBar};
    for (int axis = 0; axis < 2; ++axis)
        if (bars[axis])
            bars[axis]->Show(*this, axis, PositionAlong(axis),
                             Part(view, axis) / std::max(Part(inner, axis), 1.f));
}

void ScrollView::OnShown() {
    Component::OnShown();
    before = {};
    viewBefore = {};
}

void ScrollView::OnHidden() {
    isDragged = false;
    velocity = {};
    Component::OnHidden();
}

// ---- bars ----

void ScrollBar::Show(ScrollView& by, int along, float position, float size) {
    view = &by;
    axis = along;
    if (hides) object->SetActive(size < 0.999f);
    if (!handle) return;
    size = std::clamp(size, smallestHandle, 1.f);
    const float from = std::clamp(position, 0.f, 1.f) * (1 - size);
    Anchors anchors = handle->GetAnchors();
    Part(anchors.min, axis) = from;
    Part(anchors.max, axis) = from + size;
    handle->SetAnchors(anchors);
}

void ScrollBar::OnDrag(PointerEvent& event) {
    if (!view || !handle || !IsHeldBy(event)) return;
    const Rectangle& track = *handle->Parent();
    const float room = Part(track.Size(), axis) - Part(handle->Size(), axis);
    if (room <= 0) return;
    const float way =
        Part(track.ScreenToLocal(event.position) - track.ScreenToLocal(event.position - event.delta), axis);
    view->SetPositionAlong(axis, std::clamp(view->PositionAlong(axis) + way / room, 0.f, 1.f));
}

} // namespace Engine
