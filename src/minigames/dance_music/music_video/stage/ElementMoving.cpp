#include "minigames/dance_music/music_video/stage/ElementMoving.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"

namespace Game::MusicVideo {

COMPONENT(ElementMoving, Actions::TouchElementAction, IsCanMove, BlockedMoving)

constexpr float sidewaysFrom = 9;  // pixels a frame
constexpr float stillBelow = 3;    // pixels a frame; between the two the direction stays
constexpr float dropHeight = 1.2f; // above her feet: the point that must lie on a place

void ElementMoving::OnTouchStart() {
    OnTouchElement.Raise();
    lastPos = pointer;
    isPulled = false;
    TouchElementAction::OnTouchStart();
}

void ElementMoving::OnTouchDown() {
    if (!canMove) return OnPull.Raise(Pull());
    const float toLeft = lastPos.x - pointer.x;
    if (toLeft <= -sidewaysFrom) dragDirection = Actions::DragDirection::Right;
    if (toLeft >= sidewaysFrom) dragDirection = Actions::DragDirection::Left;
    if (std::abs(toLeft) < stillBelow) dragDirection = Actions::DragDirection::Stay;
    lastPos = pointer;
    isPulled = isPulled || Distance(pointer, Vec2(MousePosition())) > Engine::Fingers::Wobble();
    OnDrag.Raise(dragDirection);
    TouchElementAction::OnTouchDown();
}

Vec3 ElementMoving::Position() const {
    const Vec3 wanted = TouchElementAction::Position();
    return {std::clamp(wanted.x, minX, maxX), std::clamp(wanted.y, minY, maxY), 0};
}

void ElementMoving::OnTouchUp() {
    if (!canMove) return OnPullEnd.Raise(Pull());
    TouchElementAction::OnTouchUp();
    OnTouchEnd.Raise(isPulled ? NearestPlace() : nullptr); // a tap brings her nowhere
}

Ref<ElementMoving::ElementAnimation> ElementMoving::NearestPlace() const {
    Ref<ElementAnimation> nearest;
    const auto farness = [this](const Ref<ElementAnimation>& place) {
        return std::abs(place->Middle().x - transform->Position().x);
    };
    for (const auto& hit : Engine::Physics::At(Vec2(transform->Position()) + Vec2(0, dropHeight))) {
        const auto place = hit->object->tag == Actions::placeTag ? hit->Get<ElementAnimation>() : nullptr;
        if (place && !place->IsActive() && (!nearest || farness(place) < farness(nearest))) nearest = place;
    }
    return nearest;
}

} // namespace Game::MusicVideo
