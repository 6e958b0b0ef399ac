#include "engine/input/PointerDispatcher.h"

#include "engine/device/Screen.h"
#include "engine/input/Fingers.h"
#include "engine/input/TapSeries.h"
#include "engine/ui/Control.h"
#include "engine/ui/HitTest.h"

namespace Engine {

COMPONENT(PointerTrigger, Component)
COMPONENT(PointerDispatcher, Component)

namespace {

std::vector<PointerDispatcher*> all;

template <class I> bool Tell(Component& component, void (I::*moment)(PointerEvent&), PointerEvent* event) {
    I* listener = dynamic_cast<I*>(&component);
    if (listener && event) Guarded(&component, "a pointer's moment", [&] { (listener->*moment)(*event); });
    return listener;
}

/// False when the component doesn't care for this moment. Without an event it is only asked.
bool Tell(Component& component, PointerMoment moment, PointerEvent* event) {
    if (!component.IsShown()) return false;
    if (auto* trigger = dynamic_cast<PointerTrigger*>(&component)) {
        const bool isWanted = !trigger->On(moment).IsEmpty();
        if (isWanted && event) trigger->On(moment).Raise(*event);
        return isWanted;
    }
    switch (moment) {
    case PointerMoment::Enter:
        return Tell(component, &IPointerEnter::OnPointerEnter, event);
    case PointerMoment::Exit:
        return Tell(component, &IPointerExit::OnPointerExit, event);
    case PointerMoment::Down:
        return Tell(component, &IPointerDown::OnPointerDown, event);
    case PointerMoment::Up:
        return Tell(component, &IPointerUp::OnPointerUp, event);
    case PointerMoment::Click:
        return Tell(component, &IPointerClick::OnPointerClick, event);
    case PointerMoment::BeginDrag:
        return Tell(component, &IBeginDrag::OnBeginDrag, event);
    case PointerMoment::Drag:
        return Tell(component, &IDrag::OnDrag, event);
    case PointerMoment::EndDrag:
        return Tell(component, &IEndDrag::OnEndDrag, event);
    case PointerMoment::Drop:
        return Tell(component, &IDrop::OnDrop, event);
    case PointerMoment::Scroll:
        return Tell(component, &IScroll::OnScroll, event);
    }
    return false;
}

/// Tells all components of one object.
void Tell(const Ref<Object>& object, PointerMoment moment, PointerEvent& event) {
    if (!object) return;
    std::vector<Component*> components = object->Components(); // a listener may add some
    // What a button does may hide it, and its click shall be heard all the same.
    if (moment == PointerMoment::Click)
        std::ranges::stable_partition(components,
                                      [](Component* one) { return !dynamic_cast<Control*>(one); });
    for (Component* component : components)
        if (component->IsAlive()) Tell(*component, moment, &event);
}

/// The nearest object, from here upwards, that cares for one of these moments.
Ref<Object> Listener(const Ref<Object>& from, std::initializer_list<PointerMoment> moments) {
    for (Object* object = from.Get(); object; object = object->Parent())
        for (Component* component : object->Components())
            for (PointerMoment moment : moments)
                if (Tell(*component, moment, nullptr)) return object;
    return nullptr;
}

Ref<Object> ClickableAt(Vec2 screen) {
    const std::vector<PointerHit> hits = HitsAt(screen, Reach::Raycasters);
    return hits.empty() ? nullptr : Listener(hits.front().object, {PointerMoment::Click});
}

bool IsOnScreen(Vec2 point) {
    return point.x >= 0 && point.y >= 0 && point.x < float(Screen::width) && point.y < float(Screen::height);
}

} // namespace

// ---- the current one ----

Ref<PointerDispatcher> PointerDispatcher::Current() {
    for (PointerDispatcher* one : all)
        if (one->IsShown()) return one;
    return nullptr;
}

Ref<PointerDispatcher> PointerDispatcher::Ensure() {
    if (Ref<PointerDispatcher> current = Current()) return current;
    Ref<PointerDispatcher> made = Object::New<PointerDispatcher>("Pointer");
    made->object->KeepAcrossScenes();
    return made;
}

const PointerEvent* PointerDispatcher::Find(int finger) const {
    auto pointer = pointers.find(finger);
    return pointer == pointers.end() ? nullptr : &pointer->second.event;
}

const PointerEvent* PointerDispatcher::EventOf(int finger) {
    const Ref<PointerDispatcher> current = Current();
    return current ? current->Find(finger) : nullptr;
}

bool PointerDispatcher::IsOverUi(Vec2 screen) { return Current() && HitTest(screen); }

bool PointerDispatcher::IsFingerOverUi(int id) {
    const Finger* finger = Fingers::Find(id);
    return finger && IsOverUi(finger->position);
}

void PointerDispatcher::Press(int finger, Object& thing) {
    Pointer& pointer = pointers.at(finger);
    LetGo(pointer);
    pointer.holder = pointer.draggable = pointer.event.pressed = &thing;
    Tell(&thing, PointerMoment::Down, pointer.event);
}

void PointerDispatcher::OnCreated() { all.push_back(this); }
void PointerDispatcher::OnDestroyed() { std::erase(all, this); }

void PointerDispatcher::OnHidden() {
    for (auto& [id, pointer] : pointers) {
        LetGo(pointer);
        Leave(pointer);
    }
}

// ---- each frame ----

void PointerDispatcher::FollowAll() {
    const bool isNeeded = !Fingers::All().empty() || IsOnScreen(Fingers::MousePosition());
    if (all.empty() && isNeeded && Scene::Active()) Ensure();
    if (Ref<PointerDispatcher> current = Current()) current->Follow();
}

void PointerDispatcher::Follow() {
    for (const Finger& finger : Fingers::All())
        if (IsShown()) Follow(finger.id, finger.position, &finger);
    const bool hovers = !Fingers::Find(Fingers::mouse) && IsOnScreen(Fingers::MousePosition());
    if (hovers && IsShown()) Follow(Fingers::mouse, Fingers::MousePosition(), nullptr);
    for (auto one = pointers.begin(); one != pointers.end();) {
        if (Fingers::Find(one->first) || (hovers && one->first == Fingers::mouse)) {
            ++one;
            continue;
        }
        Leave(one->second);
        one = pointers.erase(one);
    }
}

/// `finger` is none for a mouse that only hovers.
void PointerDispatcher::Follow(int id, Vec2 position, const Finger* finger) {
    const bool isNew = !pointers.contains(id);
    Pointer& pointer = pointers[id];
    PointerEvent& event = pointer.event;
    event.finger = id;
    event.delta = isNew ? Vec2() : position - event.position;
    event.position = position;
    event.wheel = id == Fingers::mouse ? Fingers::Wheel() : 0;
    Look(pointer);
    if (finger && finger->phase == Finger::Phase::Down) Press(pointer);
    if (finger && !finger->MayClick()) pointer.clickable = nullptr; // for good, but the press stays
    Drag(pointer);
    if (event.wheel != 0) Tell(Listener(event.over, {PointerMoment::Scroll}), PointerMoment::Scroll, event);
    if (!finger || !finger->IsOver()) return;
    Release(pointer);
    if (!finger->isMouse) Leave(pointer);
}

void PointerDispatcher::Look(Pointer& pointer) {
    const std::vector<PointerHit> hits = HitsAt(pointer.event.position, Reach::Raycasters);
    pointer.event.over = hits.empty() ? nullptr : hits.front().object;
    pointer.event.camera = hits.empty() ? nullptr : hits.front().camera;
    Ref<Object> hovered = Listener(pointer.event.over, {PointerMoment::Enter, PointerMoment::Exit});
    if (hovered == pointer.hovered) return;
    Leave(pointer);
    pointer.hovered = hovered;
    Tell(hovered, PointerMoment::Enter, pointer.event);
}

void PointerDispatcher::Leave(Pointer& pointer) {
    Tell(std::exchange(pointer.hovered, nullptr), PointerMoment::Exit, pointer.event);
}

void PointerDispatcher::Press(Pointer& pointer) {
    PointerEvent& event = pointer.event;
    event.pressPosition = event.position;
    event.mayClick = true;
    pointer.holder = Listener(event.over, {PointerMoment::Down, PointerMoment::Up});
    pointer.clickable = Listener(event.over, {PointerMoment::Click});
    pointer.draggable = Listener(event.over, {PointerMoment::BeginDrag, PointerMoment::Drag});
    event.pressed = selected = pointer.holder ? pointer.holder : pointer.clickable;
    if (!TapSeries::Press(event.position, ClickableAt)) pointer.clickable = nullptr;
    Tell(pointer.holder, PointerMoment::Down, event);
}

void PointerDispatcher::Drag(Pointer& pointer) {
    PointerEvent& event = pointer.event;
    const float way = Distance(event.position, event.pressPosition);
    if (pointer.draggable && way >= Fingers::Wobble()) {
        event.dragged = std::exchange(pointer.draggable, nullptr);
        pointer.isDragging = true;
        Tell(event.dragged, PointerMoment::BeginDrag, event);
    }
    if (event.dragged && !event.dragged->IsShown())
        event.dragged = nullptr; // for good, even if it comes back
    if (event.delta != Vec2()) Tell(event.dragged, PointerMoment::Drag, event);
    // A button in a list that is being scrolled is no longer pressed.
    if (pointer.isDragging && !event.mayClick && pointer.holder != event.dragged) TellUp(pointer);
}

void PointerDispatcher::Release(Pointer& pointer) {
    PointerEvent& event = pointer.event;
    TellUp(pointer);
    const float way = Distance(event.position, event.pressPosition);
    TapSeries::Release(event.pressPosition, !event.mayClick || way > Fingers::Slip());
    // A list moves under a finger that slides a little, or ends there: what was pressed in it counts.
    const bool isSlide = event.dragged && !Fingers::HasPulled(event.finger);
    const Ref<Object> clicked = isSlide ? pointer.clickable : Listener(event.over, {PointerMoment::Click});
    if (event.mayClick && clicked == pointer.clickable) Tell(clicked, PointerMoment::Click, event);
    if (event.dragged) Drop(event);
    LetGo(pointer);
}

/// Looks through what doesn't care for drops, but not through the dragged thing itself.
void PointerDispatcher::Drop(PointerEvent& event) {
    for (const PointerHit& hit : HitsAt(event.position, Reach::Raycasters)) {
        if (Ref<Object> taker = Listener(hit.object, {PointerMoment::Drop}))
            return Tell(taker, PointerMoment::Drop, event);
        if (hit.object == event.dragged || hit.object->IsBelow(*event.dragged)) return;
    }
}

void PointerDispatcher::TellUp(Pointer& pointer) {
    Tell(std::exchange(pointer.holder, nullptr), PointerMoment::Up, pointer.event);
}

/// Ends a press without a click or a drop.
void PointerDispatcher::LetGo(Pointer& pointer) {
    PointerEvent& event = pointer.event;
    TellUp(pointer);
    if (std::exchange(pointer.isDragging, false)) Tell(event.dragged, PointerMoment::EndDrag, event);
    pointer.clickable = pointer.draggable = event.pressed = event.dragged = nullptr;
}

} // namespace Engine
