#include "foundation/world/PointerSystem.h"

#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"
#include "engine/physics/Physics.h"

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
    const std::vector<Ref<Object>> hits = GetRaycastHits();
    for (const Ref<Object>& hit : hits) {
        if (FirstFinger::IsPressed()) Tell(hit, &IPointerDown::OnPointerDown);
        if (FirstFinger::IsReleased()) Tell(hit, &IPointerUp::OnPointerUp);
    }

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

std::vector<Ref<Object>> PointerSystem::GetRaycastHits() const {
    if (OnlyWhileDown && !FirstFinger::IsHeld() && !FirstFinger::IsReleased()) return {};
    if (!CastOverUI && Utils::PointerUtils::IsPointerOverUIObject()) return {};
    const Ref<Engine::Camera> camera = RaycastCamera ? RaycastCamera : Engine::Camera::Main();
    std::vector<Ref<Object>> hits;
    for (const auto& collider : Engine::Physics::At(camera->ScreenToWorld(FirstFinger::Position())))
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

} // namespace Game::Scripts::Utils
