#include "minigames/drawing_art/water_colour_sort/flask/Flask.h"

#include "engine/draw/Camera.h"
#include "framework/audio/AudioController.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(Flask, Component)

constexpr float liftHeight = 1;   // units
constexpr float glideTime = 0.3f; // s, up, down, or over to another flask

void Flask::SavePositions() {
    hiddenPosition = transform->Position();
    selectedPosition = hiddenPosition + Vec3(0, liftHeight, 0);
    coaster->SetParent(object->Parent());
    coaster->transform->SetPosition(hiddenPosition);
}

void Flask::MarkAsSelected() {
    GoTo(selectedPosition, selectedSortingOrder);
    isLifted = true;
}

void Flask::GlideTo(Vec3 position) {
    isLifted = false;
    Engine::Tween::Move(transform, position, glideTime);
    SettleGlass();
}

/// Both take the same time, so a glass that was dragged goes straight from the finger to where the flask
/// goes.
void Flask::SettleGlass() { settling = Engine::Tween::MoveLocal(glass, {}, glideTime); }

void Flask::GoTo(Vec3 position, int sortingOrder) {
    KOZ::AudioController::PlaySound("SFX_take_bottle");
    GlideTo(position);
    sortingGroup->SetOrder(sortingOrder);
}

// ---- a finger drags it ----

void Flask::OnBeginDrag(Engine::PointerEvent& event) {
    if (isLifted) return;
    onGrabbed.Raise(*this);
    event.mayClick = !isLifted; // or its release would put it down
}

/// In the world, since the finger came down.
static Vec3 WayOf(const Engine::PointerEvent& event) {
    const Engine::Camera& camera = *Engine::Camera::Main();
    return camera.ScreenToPlane(event.position) - camera.ScreenToPlane(event.pressPosition);
}

void Flask::OnDrag(Engine::PointerEvent& event) {
    if (!isLifted) return;
    settling.Kill();
    glass->SetLocalPosition(WayOf(event));
}

void Flask::OnEndDrag(Engine::PointerEvent& event) {
    SettleGlass();
    onLetGo.Raise(*this, Place().x + WayOf(event).x);
}

} // namespace Game::DrawClub::WaterColorSort
