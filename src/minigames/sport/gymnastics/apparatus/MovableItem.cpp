/*
 * Lets a finger drag an apparatus and decides on release where it goes. Dragging ends both the
 * pulse and the glide home; a release either raises InEndPosition or starts wayHome, whose end
 * starts the pulse again. Pointer positions pass through the camera given in SetItem.
 */
#include "minigames/sport/gymnastics/apparatus/MovableItem.h"

#include "engine/physics/Physics.h"
#include "framework/audio/AudioController.h"

namespace SportClub::Gymnastics {

using Engine::PointerEvent;
using Engine::Tween;

COMPONENT(MovableItem, Component)

constexpr float pulseScale = 0.85f;
constexpr float pulseTime = 0.5f, homeTime = 1; // s

void MovableItem::SetItem(GymnasticItem to, Ref<Engine::Camera> seenBy) {
    item = std::move(to);
    camera = std::move(seenBy);
    image->SetSprite(item.sprite);
}

void MovableItem::Animate() {
    scaleTween = Tween::Scale(transform, pulseScale, pulseTime).Ease(Engine::Ease::Linear).BackAndForth();
}

void MovableItem::OnBeginDrag(PointerEvent&) {
    InDrag.Raise();
    KOZ::AudioController::PlaySound("SFX_take_cloth");
}

void MovableItem::OnDrag(PointerEvent& event) {
    scaleTween.Kill();
    wayHome.Kill(); // caught on its way, it must not slip from the finger
    // The pulse can be cut off anywhere between 0.85 and 1, so full size is set again.
    transform->SetScale(1);
    const Vec2 finger = InWorld(event);
    transform->SetPosition({finger.x, finger.y, 0});
}

void MovableItem::OnEndDrag(PointerEvent& event) {
    if (!IsShown()) return; // another finger has handed it over
    if (!Engine::Physics::At(InWorld(event)).empty()) return InEndPosition.Raise(item.type);
    wayHome.Kill();
    // The empty vector is the parent's origin in local space, so home is wherever the parent
    // stands.
    wayHome = Tween::MoveLocal(transform, {}, homeTime).Then(this, &MovableItem::ComeHome);
}

void MovableItem::ComeHome() {
    Animate();
    InStartPosition.Raise();
    KOZ::AudioController::PlaySound("SFX_put_VUB");
}

Vec2 MovableItem::InWorld(const PointerEvent& event) const {
    const Vec3 point = camera->ScreenToWorld({event.position.x, event.position.y, 0});
    return {point.x, point.y};
}

} // namespace SportClub::Gymnastics
