#include "foundation/world/PointerSystem.h"

#include "engine/input/PointerDispatcher.h"
#include "engine/physics/Physics.h"

namespace Game::Scripts::PointerSystem {

using Engine::Finger;
namespace Fingers = Engine::Fingers;

COMPONENT(PointerSystem, Component)
COMPONENT(PointerEventForwarder, Component)

static bool IsIn(const std::vector<Ref<Object>>& list, const Ref<Object>& object) {
    return std::ranges::find(list, object) != list.end();
}

void PointerSystem::OnFrame() {
    for (const Finger& finger : Fingers::All()) {
        Pointer& pointer = PointerOf(finger);
        telling = finger;
        if (!finger.isResting) Follow(pointer, finger);
        if (finger.IsOver()) Lift(pointer);
    }
}

/// A finger that comes goes on from where one that has left was lifted.
PointerSystem::Pointer& PointerSystem::PointerOf(const Finger& finger) {
    auto own = std::ranges::find(pointers, finger.id, &Pointer::finger);
    if (own == pointers.end())
        own = std::ranges::find_if(pointers, [](const Pointer& one) { return !Fingers::Find(one.finger); });
    if (own == pointers.end()) own = pointers.emplace(own);
    own->finger = finger.id;
    return *own;
}

void PointerSystem::Follow(Pointer& pointer, const Finger& finger) {
    if (!CastOverUI && Engine::PointerDispatcher::IsOverUi(finger.position)) {
        pointer.stroke.Lift();
        return EnterAndExit(pointer, {});
    }
    const bool isPressed = finger.phase == Finger::Phase::Down;
    const bool isStill =
        Strums ? !finger.hasMoved : Distance(finger.position, pointer.came) <= Fingers::Wobble();
    if (!isPressed && isStill && !pointer.entered.empty()) return; // it only wobbles
    const Ref<Engine::Camera> camera = RaycastCamera ? RaycastCamera : Engine::Camera::Main();
    if (isPressed) pointer.stroke.Lift();
    for (const Vec2 place : pointer.stroke.MoveTo(camera->ScreenToWorld(finger.position), SweepStep)) {
        const std::vector<Ref<Object>> hits = GetRaycastHits(place);
        if (isPressed)
            for (const Ref<Object>& hit : hits) Tell(pointer, hit, &IPointerDown::OnPointerDown);
        if (isPressed || hits != pointer.entered) pointer.came = finger.position;
        EnterAndExit(pointer, hits, !OnlyWhileDown || !isPressed);
    }
}

void PointerSystem::Lift(Pointer& pointer) {
    for (const Ref<Object>& object : pointer.entered) Tell(pointer, object, &IPointerUp::OnPointerUp);
    if (OnlyWhileDown) EnterAndExit(pointer, {});
}

void PointerSystem::EnterAndExit(Pointer& pointer, const std::vector<Ref<Object>>& hits, bool mayEnter) {
    const std::vector<Ref<Object>> before = std::exchange(pointer.entered, hits);
    for (const Ref<Object>& hit : hits)
        if (mayEnter && !IsIn(before, hit)) Tell(pointer, hit, &IPointerEnter::OnPointerEnter);
    for (const Ref<Object>& object : before)
        if (!IsIn(hits, object)) Tell(pointer, object, &IPointerExit::OnPointerExit);
}

/// Tells every component of the object that listens. One of them may remove the object.
template <class Listener>
void PointerSystem::Tell(const Pointer& pointer, const Ref<Object>& object,
                         void (Listener::*moment)()) const {
    if (!object || IsHeldBeside(pointer, *object)) return;
    for (const Ref<Listener>& listener : object->GetAll<Listener>()) Callback<>(listener.Get(), moment)();
}

bool PointerSystem::IsHeldBeside(const Pointer& pointer, Object& object) const {
    const auto forwarder = object.Get<PointerEventForwarder>();
    if (forwarder && forwarder->EachFinger) return false;
    return std::ranges::any_of(pointers, [&](const Pointer& other) {
        const Finger* finger = Fingers::Find(other.finger);
        return &other != &pointer && finger && !finger->IsOver() && !finger->isResting &&
               IsIn(other.entered, &object);
    });
}

std::vector<Ref<Object>> PointerSystem::GetRaycastHits(Vec2 point) const {
    std::vector<Ref<Object>> hits;
    for (const auto& collider : Engine::Physics::At(point))
        if (std::find(hits.begin(), hits.end(), collider->object) == hits.end())
            hits.push_back(collider->object);
    if (OnlyFrontMost && !hits.empty()) hits.resize(1);
    return hits;
}

} // namespace Game::Scripts::PointerSystem

namespace Game::Scripts::Utils {

bool PointerUtils::IsPointerOverUIObject() {
    return Engine::PointerDispatcher::IsOverUi(Engine::FirstFinger::Position());
}

bool IsPointerOverUI() {
    return std::ranges::any_of(Engine::Fingers::Acting(), Engine::PointerDispatcher::IsOverUi,
                               &Engine::Finger::position);
}

} // namespace Game::Scripts::Utils
