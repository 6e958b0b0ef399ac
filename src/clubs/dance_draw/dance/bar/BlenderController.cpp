#include "clubs/dance_draw/dance/bar/BlenderController.h"

#include "engine/tween/LookTween.h"
#include "location/sounds/LocationSounds.h"

namespace Location::RurerEdar {

using Engine::LookTween;
using Engine::Tween;

COMPONENT(BlenderController, Component, Open, Close, StartPrepare, StopPrepare, StopPouring)

constexpr float lidAngle = -145, lidTime = 0.2f; // degrees, s
constexpr float tiltAngle = 70, tiltTime = 0.1f;
constexpr float mixTime = 0.5f, pourTime = 3; // s
constexpr int ownSound = 1;                   // the blender's place in the rows of lids and of pouring

// ---- the lid ----

/// Opened while it mixes, it would never stop.
void BlenderController::Open() {
    if (isOpen || startPouring || startPrepare) return;
    LocationSounds::PlayActionSound(ActionsTypes::OPEN_ITEM, ownSound);
    isOpen = true;
    rattling.Stop();
    Tween::Turn(cup, {0, 0, lidAngle}, lidTime);
}

void BlenderController::Close() {
    if (!isOpen || startPouring) return;
    LocationSounds::PlayActionSound(ActionsTypes::CLOSE_ITEM, ownSound);
    isOpen = false;
    Tween::Turn(cup, {}, lidTime);
}

void BlenderController::RattleLid() {
    if (isOpen || startPouring || startPrepare) return;
    LocationSounds::PlayActionSound(ActionsTypes::CLOSE_ITEM, ownSound);
    Tween::KillAll(cup); // it may still be closing
    cup->SetLocalAngles({});
    rattling.Play(cup);
}

// ---- mixing ----

void BlenderController::SetFruits(int id) {
    isWithFruits = true;
    if (id >= 0 && id < int(fruitsSprite.size())) fruitsSprite[size_t(id)]->SetEnabled(true);
}

void BlenderController::EnableFruitsIn(bool show) {
    for (const auto& fruit : fruitsSprite) fruit->SetEnabled(show);
}

void BlenderController::StartPrepare() {
    if (startPrepare || isOpen || startPouring || !isWithFruits) return;
    startPrepare = true;
    if (!prepared) {
        EnableFruitsIn(false);
        LookTween::Fade(juiseSprite, 1, mixTime).Then(this, &BlenderController::OnMixed);
    }
    anim->Trigger("Play");
}

void BlenderController::OnMixed() {
    prepared = true;
    StopPrepare();
    activityStaticComponent->EnableCollider(false);
}

void BlenderController::StopPrepare() {
    if (!startPrepare || isOpen || startPouring) return;
    startPrepare = false;
    anim->Trigger("Stop");
}

// ---- pouring ----

float BlenderController::PourOut() {
    if (!prepared || startPrepare || startPouring) return 0;
    startPouring = true;
    isWithFruits = prepared = false;
    EnableFruitsIn(false); // what was dropped into the ready juice
    tilting = Tween::Turn(transform, {0, 0, tiltAngle}, tiltTime).Then(this, &BlenderController::OnTilted);
    emptying = LookTween::Fade(juiseSprite, 0, pourTime)
                   .Ease(Engine::Ease::InQuad)
                   .Then(this, &BlenderController::OnEmptied);
    return pourTime;
}

void BlenderController::OnTilted() {
    stream.PlayAlways(ActionsTypes::POURING, distanceSoundVolumeController, ownSound);
    pourWaterParticle->Play();
}

void BlenderController::OnEmptied() {
    tilting.Kill();
    stream.Stop();
    pourWaterParticle->Stop();
    startPouring = false;
    Tween::Turn(transform, {}, tiltTime);
    activityStaticComponent->EnableCollider(true);
}

void BlenderController::StopPouring() {
    if (startPouring) emptying.Complete();
    startPouring = isWithFruits = prepared = false;
    pourWaterParticle->Stop();
}

} // namespace Location::RurerEdar
