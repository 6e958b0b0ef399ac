/*
 * Lets one finger drag a picture and two fingers scale and turn it, but never both at once.
 * `BeginDrag` takes it from the two-finger controller and lifts it; `FollowFingers` may pass the
 * drag to another finger or end it; `FinishDrag` lays it down, gives it back to the controller,
 * and then has it removed or brings it onto the paper. The sprite, the target and the controller
 * must be set before a drag.
 */
#include "minigames/drawing_art/poster/elements/MultiTouchElement.h"

#include "engine/input/Fingers.h"
#include "engine/input/PointerDispatcher.h"

namespace Game::Poster {

COMPONENT(MultiTouchElement, Component)

constexpr float removalDistance = 5; // units from the poster's middle
constexpr float minScale = 0.1f, maxScale = 3;
constexpr const char *onPoster = "Default", *overAll = "OverCanvas"; // sorting layers

void MultiTouchElement::OnCreated() {
    dragNDrop2D->OnBeginDrag.Add(this, [this](auto&) { BeginDrag(); });
    dragNDrop2D->OnFinishDrag.Add(this, [this](auto&) { FinishDrag(); });
}

void MultiTouchElement::SetSprite(const Ref<Engine::Sprite>& sprite) {
    mask->sprite = sprite;
    mainSprite->sprite = sprite;
    boxCollider->SetSize(sprite->Size());
}

Rect MultiTouchElement::Area() const {
    const Engine::Sprite& sprite = *mainSprite->sprite;
    // The outline's points are used so that an empty margin doesn't count. A sprite without an
    // outline falls back on its whole bounds.
    std::optional<Rect> seen;
    for (const auto& line : sprite.Outline())
        for (const Vec2 point : line) seen = seen ? seen->With({point.x, point.y}) : Rect{point.x, point.y};
    return Engine::BoundsOf(seen.value_or(sprite.Bounds()), transform->World());
}

void MultiTouchElement::SetTarget(Object& poster, Ref<Engine::SpriteRenderer> sheet) {
    target = &poster;
    paper = std::move(sheet);
    Lay();
    object->SetParent(&poster, Engine::Keep::World);
    dragNDrop2D->Target = poster.transform;
}

// Switching off doesn't take the element from the two-finger controller; `Fix` does that itself.
void MultiTouchElement::Interactable(bool on) {
    mask->SetEnabled(on);
    boxCollider->SetEnabled(on);
    dragNDrop2D->SetInteractable(on);
    if (on) GiveToTwoFingers();
}

void MultiTouchElement::GiveToTwoFingers() { multiTouchController->SetTarget(transform, minScale, maxScale); }

void MultiTouchElement::Fix() {
    Interactable(false);
    multiTouchController->RemoveTarget();
}

float MultiTouchElement::GetDistance() const {
    const float distance = Engine::Distance(target->transform->Position(), transform->Position());
    // 2 units away gives 1 - 2 / 5 = 0.6. From 5 units on it is held at exactly 0, which
    // `FinishDrag` compares with.
    return std::max(0.f, 1 - distance / removalDistance);
}

void MultiTouchElement::Lift() {
    sortingGroup->SetLayer(overAll);
    mainSprite->sheet = mask->sheet = nullptr;
}

void MultiTouchElement::Lay() {
    sortingGroup->SetLayer(onPoster);
    mainSprite->sheet = mask->sheet = paper;
}

void MultiTouchElement::BeginDrag() {
    onDrag = true;
    multiTouchController->RemoveTarget();
    Lift();
    // It comes to the first finger, and so its other side moves away from under the second one.
    boxCollider->SetSize(mainSprite->sprite->Size() * 2);
    // Called at once and not only with the next frame, as a second finger may already lie on it.
    FollowFingers();
}

/// Two on it scale and turn it. From a thumb that only lies on it the other hand takes it.
void MultiTouchElement::FollowFingers() {
    const auto dispatcher = Engine::PointerDispatcher::Current();
    if (!onDrag || !dispatcher) return;
    std::vector<Engine::Finger> holding;
    for (const Engine::Finger& finger : Engine::Fingers::Acting()) {
        // Only fingers whose press began on this element count, not those that merely pass over
        // it.
        const Engine::PointerEvent* event = dispatcher->Find(finger.id);
        if (event && event->pressed == object) holding.push_back(finger);
    }
    if (holding.size() == 1 && holding[0].hasMoved) dragNDrop2D->GiveTo(holding[0].id);
    // The end of the drag comes back as `FinishDrag`, which gives the element to the two-finger
    // controller.
    if (holding.size() > 1) dragNDrop2D->FinishDrag();
}

void MultiTouchElement::OnPhysicsStep() {
    if (onDrag) mask->color.a = GetDistance();
}

void MultiTouchElement::FinishDrag() {
    onDrag = false;
    Lay();
    // Takes back the doubled size from `BeginDrag`.
    boxCollider->SetSize(mainSprite->sprite->Size());
    // It may have been fixed in the middle of a drag, and then two fingers must not get it back.
    if (dragNDrop2D->Interactable()) GiveToTwoFingers();
    // Nothing may follow the event here, since the poster destroys the element in answer to it.
    if (GetDistance() == 0) return OnRemoveElement.Raise(*this);
    ComeOntoPaper();
}

void MultiTouchElement::ComeOntoPaper() {
    const Rect sheet = paper->Bounds();
    // Only the position is held within the paper; the edges may still reach beyond it. `z` stays
    // as it was.
    const Vec3 at = transform->Position();
    transform->SetPosition(
        {std::clamp(at.x, sheet.x, sheet.Max().x), std::clamp(at.y, sheet.y, sheet.Max().y), at.z});
}

} // namespace Game::Poster
