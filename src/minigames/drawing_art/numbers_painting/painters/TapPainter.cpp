#include "minigames/drawing_art/numbers_painting/painters/TapPainter.h"

#include "engine/input/Fingers.h"
#include "engine/physics/Physics.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "minigames/drawing_art/numbers_painting/camera/UIUtil.h"

namespace Game::DrawClub::NumbersPainting {

namespace FirstFinger = Engine::FirstFinger;

COMPONENT(TapPainter, Component)

// Small fingers miss, and many regions are smaller than what is missed. Of 720 lines of the screen:
constexpr float reach = 45, reachStep = 5;
// Of two fingers that stay longer, one may be a thumb that keeps still while the other zooms. One that has
// been elsewhere meanwhile has moved the picture there and back.
constexpr float quickTap = 0.4f; // s

void TapPainter::OnFrame() {
    const Vec2 finger = FirstFinger::Position();
    if (FirstFinger::IsPressed()) {
        isTouching = !UIUtil::IsPointerOverUIObject();
        isPress = true;
        touchStartTime = Time::Now();
        touchStartPosition = finger;
        rubbed = nullptr;
    }
    const bool isAlone = Engine::Fingers::Acting().size() < 2; // two of them bring the picture closer
    const bool isThere = (finger - touchStartPosition).Length() <= maxDistanceForTap;
    isPress &= isAlone && isThere;
    if (isTouching && isAlone && !isThere) RubAt(finger);
    if (FirstFinger::IsReleased() && std::exchange(isTouching, false)) {
        const float longest = isPress && FirstFinger::IsLifted() ? maxDurationForTap : quickTap;
        const bool isShort = Time::Now() - touchStartTime <= longest;
        if (isShort && isThere) PaintAt(finger);
    }
}

void TapPainter::PaintAt(Vec2 screen) {
    const Vec2 point = camera->ScreenToWorld(screen);
    std::vector<Ref<IColorable>> fitting;
    Ref<IColorable> other;
    for (const auto& collider : Engine::Physics::At(point)) {
        const auto hit = collider->Get<IColorable>();
        if (!hit || hit->IsPainted()) continue;
        if (IsWanted(*hit))
            fitting.push_back(hit);
        else if (!other)
            other = hit;
    }
    if (const auto chosen = EnumerableExtensions::GetRandomElement(fitting))
        chosen->Paint();
    else if (const auto near = Beside(point))
        near->Paint();
    else if (other)
        OnOtherNumber.Raise(other->ID());
}

void TapPainter::RubAt(Vec2 screen) {
    const Vec2 point = camera->ScreenToWorld(screen);
    for (const auto& collider : Engine::Physics::At(point)) {
        const auto region = collider->Get<IColorable>();
        if (!region || region->IsPainted()) continue;
        if (std::exchange(rubbed, region) != region) OnRubbed.Raise(point);
        return;
    }
}

bool TapPainter::IsWanted(const IColorable& region) const {
    return !region.IsPainted() && region.ID() == currentColor->ID();
}

Ref<IColorable> TapPainter::Beside(Vec2 point) const {
    const float line = camera->Size().y / 720;
    for (float radius = reachStep; radius <= reach; radius += reachStep)
        for (const auto& collider : Engine::Physics::InCircle(point, radius * line))
            if (const auto region = collider->Get<IColorable>(); region && IsWanted(*region)) return region;
    return nullptr;
}

} // namespace Game::DrawClub::NumbersPainting
