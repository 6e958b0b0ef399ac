#include "minigames/dance_music/instruments/guitar/GuitarString.h"

#include "engine/input/Fingers.h"
#include "foundation/world/FingerInWorld.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(GuitarString, Component, StartDragString, StopDragString)
COMPONENT(GuitarStringView, Component)

constexpr float rounding = 1e-4f; // units; a bone that is held at the rim is not beyond it
constexpr int sections = 16;      // of the drawn string

void GuitarString::OnCreated() {
    camera = Engine::Camera::Main();
    initialPosition = stringBone->Position();
}

void GuitarString::StartDragString() {
    isDraggedString = true;
    stringBone->SetEnabled(false);
    FollowFinger(); // a quick stroke lets go within this frame, and the string is to swing all the same
}

void GuitarString::StopDragString() {
    isDraggedString = false;
    stringBone->SetEnabled(true);
}

void GuitarString::OnFrame() {
    if (!isDraggedString) return;
    const bool isTooFar = Distance(stringBone->Position(), initialPosition) > radius + rounding;
    if (isTooFar || !Engine::FirstFinger::IsHeld()) return StopDragString();
    FollowFinger();
}

void GuitarString::FollowFinger() {
    Vec2 offset = FingerInWorld(*camera) - initialPosition;
    if (offset.Length() > radius) offset = offset.Normalized() * radius;
    stringBone->SetPosition(initialPosition + offset);
}

void GuitarStringView::OnLateFrame() {
    // A finger near one end pulls the bone mostly along the string; that bows it as well, to the finger's
    // side.
    const Vec2 pull = Vec2(bone->LocalPosition()) - rest;
    const float bow = std::copysign(pull.Length(), pull.y != 0 ? pull.y : pull.x);
    line->points.clear();
    for (int i = 0; i <= sections; ++i) {
        const float part = float(i) / sections;
        line->points.push_back({part * length, bow * std::sin(part * Engine::pi)});
    }
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
