#include "minigames/drawing_art/colours_in_order/bottles/BottleMovementController.h"

#include "engine/draw/Camera.h"
#include "engine/input/Fingers.h"
#include "engine/tween/Tween.h"
#include "framework/audio/AudioController.h"

namespace ColorsInOrder {

using Engine::Tween;

COMPONENT(BottleMovementController, Component)

constexpr float returnTime = 0.2f;     // s
constexpr float secondsPerUnit = 0.2f; // on the way to a slot

void BottleMovementController::OnCreated() {
    startParent = object->Parent();
    bottleController = Get<BottleController>();
}

void BottleMovementController::OnBeginDrag(Engine::PointerEvent& event) {
    if (!canMove || finish || BottleItem) return;
    KOZ::AudioController::PlaySound("SFX_take_paint_container", KOZ::StreamGroup::FX);
    EnableCollider(false);
    object->SetParent(startParent.Get());
    startPosition = transform->Position();
    BottleItem = this;
    finger = event.finger;
    startDrag.Raise();
    bottleController->UpLayer();
}

void BottleMovementController::OnDrag(Engine::PointerEvent& event) {
    if (!IsHeldBy(event)) return;
    const Vec3 point = Engine::Camera::Main()->ScreenToPlane(event.position);
    transform->SetPosition({point.x + offset.x, point.y - offset.y, 0});
}

void BottleMovementController::OnEndDrag(Engine::PointerEvent& event) {
    if (IsHeldBy(event)) LetGo();
}

void BottleMovementController::OnFrame() {
    if (BottleItem.Get() != this) return;
    Engine::Fingers::Carry(finger);
    if (!Engine::Fingers::Holds(finger)) LetGo();
}

void BottleMovementController::LetGo() {
    BottleItem = nullptr;
    bottleController->BackLayer();
    KOZ::AudioController::PlaySound("SFX_put_paint_container", KOZ::StreamGroup::FX);
    const bool shelfTookIt = !canMove; // it hears of the drop first
    if (!shelfTookIt) GlideTo(startPosition, returnTime);
}

void BottleMovementController::MoveOnTargetPos(const Transform& slot) {
    GlideTo(slot.Position(), (slot.Position() - transform->Position()).Length() * secondsPerUnit);
}

void BottleMovementController::GlideTo(Vec3 place, float seconds) {
    glide.Kill();
    endDrag.Raise();
    EnableCollider(false);
    EnableMovement(false);
    glide = Tween::Move(transform, place, seconds).Ease(Engine::Ease::Linear).Then(this, [this] {
        EnableMovement(!finish);
        EnableCollider(!finish);
    });
}

} // namespace ColorsInOrder
