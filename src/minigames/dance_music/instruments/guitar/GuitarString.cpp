#include "minigames/dance_music/instruments/guitar/GuitarString.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

using ::Game::Scripts::PointerSystem::PointerSystem;

COMPONENT(GuitarString, Component, StartDragString, StopDragString)
COMPONENT(GuitarStringView, Component)

constexpr float rounding = 1e-4f; // units; a bone that is held at the rim is not beyond it
constexpr int sections = 16;      // of the drawn string

void GuitarString::OnCreated() {
    camera = Engine::Camera::Main();
    initialPosition = stringBone->Position();
}

void GuitarString::Pluck() {
    Get<::Game::Scripts::PointerSystem::PointerEventForwarder>()->OnPointerDownEvent.Raise();
    Get<ParticlesCaller>()->CallParticleAtPosition(initialPosition + strokePlace);
    if (!isDraggedString) stringBone->SetPosition(initialPosition - Vec2(0, radius));
}

void GuitarString::StartDragString() {
    isDraggedString = true;
    finger = PointerSystem::Telling().id;
    Get<ParticlesCaller>()->CallParticleAtMousePosition();
    stringBone->SetEnabled(false);
    // a quick stroke lets go within this frame, and the string is to swing all the same
    Follow(PointerSystem::Telling());
}

void GuitarString::OnPointerExit() {
    if (PointerSystem::Telling().id == finger) StopDragString();
}

void GuitarString::StopDragString() {
    isDraggedString = false;
    stringBone->SetEnabled(true);
}

void GuitarString::OnFrame() {
    if (!isDraggedString) return;
    const bool isTooFar = Distance(stringBone->Position(), initialPosition) > radius + rounding;
    const Engine::Finger* held = Engine::Fingers::Find(finger);
    if (isTooFar || !held || held->IsOver()) return StopDragString();
    Follow(*held);
}

void GuitarString::Follow(const Engine::Finger& held) {
    Vec2 offset = camera->ScreenToWorld(held.position) - initialPosition;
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
