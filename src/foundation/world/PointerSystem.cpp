#include "foundation/world/PointerSystem.h"

#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/physics/Physics.h"
#include "foundation/world/FingerInWorld.h"

namespace FirstFinger = Engine::FirstFinger;

namespace Game::Scripts::PointerSystem {

COMPONENT(PointerSystem, Component)
COMPONENT(PointerEventForwarder, Component)

namespace {

/// Tells every component of the object that listens. One of them may remove the object.
template <class Listener> void Tell(const Ref<Object>& object, void (Listener::*moment)()) {
    if (!object) return;
    for (const Ref<Listener>& listener : object->GetAll<Listener>()) Callback<>(listener.Get(), moment)();
}

} // namespace

void PointerSystem::OnFrame() {
    if (!IsPointing()) {
        lastPoint.reset();
        return EnterAndExit({});
    }
    const Ref<Engine::Camera> camera = RaycastCamera ? RaycastCamera : Engine::Camera::Main();
    const Vec2 point = FingerInWorld(*camera);
    if (SweepStep > 0 && lastPoint && !FirstFinger::IsPressed()) Sweep(*lastPoint, point);
    lastPoint = point;

    const std::vector<Ref<Object>> hits = GetRaycastHits(point);
    for (const Ref<Object>& hit : hits) {
        if (FirstFinger::IsPressed()) Tell(hit, &IPointerDown::OnPointerDown);
        if (FirstFinger::IsReleased()) Tell(hit, &IPointerUp::OnPointerUp);
    }
    EnterAndExit(hits);
}

void PointerSystem::Sweep(Vec2 from, Vec2 to) {
    const int steps = int(std::ceil(Distance(from, to) / SweepStep));
    for (int step = 1; step < steps; ++step)
        EnterAndExit(GetRaycastHits(from + (to - from) * (float(step) / float(steps))));
}

void PointerSystem::EnterAndExit(const std::vector<Ref<Object>>& hits) {
    const auto isIn = [](const std::vector<Ref<Object>>& list, const Ref<Object>& object) {
        return std::find(list.begin(), list.end(), object) != list.end();
    };
    const std::vector<Ref<Object>> before = std::exchange(enteredPointers, hits);
    const bool mayEnter = !OnlyWhileDown || !FirstFinger::IsPressed();
    for (const Ref<Object>& hit : hits)
        if (mayEnter && !isIn(before, hit)) Tell(hit, &IPointerEnter::OnPointerEnter);
    for (const Ref<Object>& object : before)
        if (!isIn(hits, object)) Tell(object, &IPointerExit::OnPointerExit);
}

bool PointerSystem::IsPointing() const {
    if (OnlyWhileDown && !FirstFinger::IsHeld() && !FirstFinger::IsReleased()) return false;
    return CastOverUI || !Utils::PointerUtils::IsPointerOverUIObject();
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
    return Engine::PointerDispatcher::IsOverUi(FirstFinger::Position());
}

bool IsPointerOverUI() {
    return std::ranges::any_of(Engine::Fingers::Acting(), Engine::PointerDispatcher::IsOverUi,
                               &Engine::Finger::position);
}

} // namespace Game::Scripts::Utils
