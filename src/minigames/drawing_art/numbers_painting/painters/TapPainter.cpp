#include "minigames/drawing_art/numbers_painting/painters/TapPainter.h"

#include "engine/input/PointerDispatcher.h"
#include "engine/physics/Physics.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "minigames/drawing_art/numbers_painting/camera/CameraTouchZoom.h"

namespace Game::DrawClub::NumbersPainting {

using Engine::Finger;
namespace Fingers = Engine::Fingers;

COMPONENT(TapPainter, Component)

// Small fingers miss, and many regions are smaller than what is missed. Of 720 lines of the screen:
constexpr float reach = 45, reachStep = 5;
// Of two fingers that stay longer, one may keep still while the other zooms. One that has been elsewhere
// meanwhile has moved the picture there and back.
constexpr float quickTap = 0.4f; // s

void TapPainter::OnFrame() {
    for (const Finger& finger : Fingers::All()) {
        if (finger.phase == Finger::Phase::Down && !Engine::PointerDispatcher::IsOverUi(finger.position))
            presses[finger.id] = {.place = camera->ScreenToWorld(finger.position)};
        const auto press = presses.find(finger.id);
        if (press == presses.end()) continue;
        Follow(press->second, finger);
        if (!finger.IsOver() && !finger.isResting) continue;
        const bool isTap = !finger.isResting && IsTap(press->second, finger);
        const Vec2 place = press->second.place;
        presses.erase(press); // now, since the last region ends the game
        if (isTap) PaintAt(place);
    }
}

bool TapPainter::IsThere(const Press& press, const Finger& finger) const {
    const float slip = press.maySlip ? Fingers::Slip() : 0;
    return finger.Way() <= std::max(maxDistanceForTap, slip);
}

void TapPainter::Follow(Press& press, const Finger& finger) {
    const Vec2 placeNow = camera->ScreenToWorld(finger.pressed);
    const bool pullsPicture = placeNow != press.place && Fingers::HasPulled(finger.id);
    press.maySlip &= Fingers::IsAlone(finger.id) && !pullsPicture;
    press.isStill &= IsThere(press, finger) && !CameraTouchZoom::IsPinched();
    if (!IsThere(press, finger) && Fingers::IsAlone(finger.id)) RubAt(finger.position, press.rubbed);
}

bool TapPainter::IsTap(const Press& press, const Finger& finger) const {
    const float longest = press.isStill ? maxDurationForTap : quickTap;
    return IsThere(press, finger) && Time::Now() - press.start <= longest;
}

void TapPainter::PaintAt(Vec2 point) {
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

void TapPainter::RubAt(Vec2 screen, Ref<IColorable>& rubbed) {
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
