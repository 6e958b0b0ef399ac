#include "minigames/drawing_art/numbers_painting/painters/TapPainter.h"

#include "engine/input/Fingers.h"
#include "engine/physics/Physics.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "minigames/drawing_art/numbers_painting/camera/UIUtil.h"

namespace Game::DrawClub::NumbersPainting {

namespace FirstFinger = Engine::FirstFinger;

COMPONENT(TapPainter, Component)

void TapPainter::OnFrame() {
    const Vec2 finger = FirstFinger::Position();
    if (FirstFinger::IsPressed()) {
        _isTouching = !UIUtil::IsPointerOverUIObject();
        _touchStartTime = Time::Now();
        _touchStartPosition = finger;
    }
    if (FirstFinger::IsReleased() && std::exchange(_isTouching, false)) {
        const bool isShort = Time::Now() - _touchStartTime <= _maxDurationForTap;
        if (isShort && (finger - _touchStartPosition).Length() <= _maxDistanceForTap) PaintAt(finger);
    }
}

void TapPainter::PaintAt(Vec2 screen) {
    std::vector<Ref<IColorable>> fitting;
    Ref<IColorable> other;
    for (const auto& collider : Engine::Physics::At(_camera->ScreenToWorld(screen))) {
        const auto hit = collider->Get<IColorable>();
        if (!hit || hit->IsPainted()) continue;
        if (hit->ID() == _currentColor->ID())
            fitting.push_back(hit);
        else if (!other)
            other = hit;
    }
    if (const auto chosen = EnumerableExtensions::GetRandomElement(fitting))
        chosen->Paint();
    else if (other)
        OnOtherNumber.Raise(other->ID());
}

} // namespace Game::DrawClub::NumbersPainting
