#include "foundation/spare/widgets/endless/InfiniteScrollA.h"

#include "engine/tween/Tween.h"
#include "engine/ui/Axis.h"
#include "foundation/spare/widgets/RendererExtensions.h"

using Engine::Part, Engine::Rectangle, Engine::ScrollView, Engine::Tween;
using ::Extensions::RendererExtensions;

namespace Additions::InfiniteScroll {

COMPONENT(InfiniteScrollA, Component, Init, OnViewScroll, ShakeContent, StartAutoMoving, StopAutoMoving,
          SetAutoMovingStep, SetAutoMovingTime)

constexpr float shakeTime = 0.1f;    // s
constexpr float columnStride = 1.5f; // heights of an item

void InfiniteScrollA::Init() {
    scrollRect = Get<ScrollView>();
    scrollRect->vertical = scrollContent->Vertical();
    scrollRect->horizontal = scrollContent->Horizontal();
    scrollRect->movement = ScrollView::Movement::Unlimited;
    OnViewScroll();
}

void InfiniteScrollA::OnShown() {
    touchActivity.emplace(timeForAutoMoving, *this);
    touchActivity->OnActivityRegistered.Add(this, &InfiniteScrollA::StopAutoMoving);
    touchActivity->OnNonActivity.Add(this, &InfiniteScrollA::StartAutoMoving);
}

// ---- which way it goes ----

void InfiniteScrollA::OnDrag(Engine::PointerEvent& event) {
    positiveDrag = Part(event.position, Axis()) > Part(lastDragPosition, Axis());
    lastDragPosition = event.position;
}

void InfiniteScrollA::OnScroll(Engine::PointerEvent& event) {
    // A wheel that is turned up pushes a column down, and a row to the right.
    positiveDrag = scrollContent->Vertical() ? event.wheel < 0 : event.wheel > 0;
}

void InfiniteScrollA::ShakeContent(float force) {
    positiveDrag = true;
    Transform* content = scrollContent->transform;
    Tween::MoveY(content, content->Position().y + force, shakeTime);
}

void InfiniteScrollA::OnPhysicsStep() {
    if (!scrollRect || !useAutoMoving || !moving) return;
    positiveDrag = vectorMove == VectorMove::Top || vectorMove == VectorMove::Right;
    const float by = positiveDrag ? step : -step;
    Transform* content = scrollContent->transform;
    if (vectorMove == VectorMove::Top || vectorMove == VectorMove::Down)
        Tween::MoveY(content, content->Position().y + by, Time::stepLength);
    else
        Tween::MoveX(content, content->Position().x + by, Time::stepLength);
}

// ---- round and round ----

bool InfiniteScrollA::ReachedThreshold(const Rectangle& item) const {
    return !RendererExtensions::IsVisibleFromRect(item,
                                                  rectTransform ? *rectTransform : *Rectangle::Of(*object));
}

void InfiniteScrollA::OnViewScroll() {
    const std::vector<Object*>& items = scrollContent->object->Children();
    if (items.empty()) return;
    // A finger that leaves often twitches back, while the list glides on: it would run empty.
    if (scrollRect && !scrollRect->IsDragged())
        if (const float speed = Part(scrollRect->Velocity(), Axis()); speed != 0) positiveDrag = speed > 0;

    Object& leaving = positiveDrag ? *items.back() : *items.front();
    const Object& otherEnd = positiveDrag ? *items.front() : *items.back();
    if (!ReachedThreshold(*Rectangle::Of(leaving))) return;

    const ScrollContentA& content = *scrollContent;
    const float stride = content.Vertical() ? columnStride * content.ChildHeight() - content.ItemSpacing()
                                            : content.ChildWidth() + content.ItemSpacing();
    const Vec3 behind =
        otherEnd.transform->LocalPosition() + Vec3(stride, stride, 0) * (positiveDrag ? -1.f : 1.f);
    content.Vertical() ? leaving.transform->SetLocalY(behind.y) : leaving.transform->SetLocalX(behind.x);
    leaving.SetSiblingIndex(otherEnd.SiblingIndex());
}

} // namespace Additions::InfiniteScroll
