/*
 * Turns the first finger into a gun that aims, a stream that reaches the finger and hits on what
 * lies under it. Gun passes its camera and its switching on and off to WaterJet, while Hitter
 * works apart from both and is switched by the game. Jet and hitter each remember in hasBegun that
 * a touch has begun.
 */
#include "minigames/water/gun/Gun.h"

#include "engine/input/Fingers.h"
#include "engine/physics/Physics.h"
#include "foundation/world/Directions.h"
#include "foundation/world/FingerInWorld.h"
#include "framework/audio/AudioController.h"
#include "minigames/water/gun/Target.h"

#include <ranges>

namespace Game::WaterClub::WaterGun::Scripts {

namespace FirstFinger = Engine::FirstFinger;
using ::Game::Scripts::Utils::VectorUtils;

COMPONENT(WaterJet, Component)
COMPONENT(Gun, Component)
COMPONENT(Hitter, Component)

constexpr size_t mostHits = 4; // in one physics step

void WaterJet::Disable() {
    SetEnabled(false);
    // No further frame will stop the stream once this is disabled, so it is stopped here.
    SetFlowing(false);
    hasBegun = false;
}

// Asks for the press itself, too, because the caller may come before OnFrame has noted it in
// hasBegun.
bool WaterJet::IsSpraying() const { return (hasBegun || FirstFinger::IsPressed()) && FirstFinger::IsHeld(); }

void WaterJet::OnFrame() {
    hasBegun |= FirstFinger::IsPressed();
    if (IsSpraying() != isFlowing) SetFlowing(!isFlowing);
    if (FirstFinger::IsHeld()) Reach(FingerInWorld(*camera));
}

void WaterJet::OnDestroyed() {
    if (waterSound) waterSound.Stop();
}

void WaterJet::SetFlowing(bool flows) {
    isFlowing = flows;
    // There is no sound until the first flow, so stopping a jet that never ran starts none.
    if (waterSound)
        waterSound.Pause(!flows);
    else if (flows)
        waterSound =
            KOZ::AudioController::Play("SFX_water_steam_loop").Loop(true).AllowDuplicate(false).Start();
    waterJetRoot->object->SetActive(flows);
    splashRoot->object->SetActive(flows);
}

void WaterJet::Reach(Vec2 point) {
    splashRoot->SetPosition(point);
    splashRoot->SetAngles({});
    const Vec2 nozzle = waterJetRoot->Position();
    waterJetRoot->SetAngles({0, 0, VectorUtils::GetAngleToTarget2D(nozzle, point) + angleDiff});
    // At a distance of 6 and a modifier of 0.5, the y scale becomes 3.
    waterJetRoot->SetScale({waterJetRoot->Scale().x, Distance(nozzle, point) * distanceModifier, 0});
}

void Gun::Initialize(Ref<Engine::Camera> view) {
    camera = std::move(view);
    waterJet->Initialize(camera);
}

void Gun::Enable() {
    SetEnabled(true);
    waterJet->Enable();
}

void Gun::Disable() {
    SetEnabled(false);
    waterJet->Disable();
}

void Gun::OnFrame() {
    // Unlike the stream, the gun also turns to a finger that was down before it was enabled.
    if (!FirstFinger::IsHeld()) return;
    const float angle = VectorUtils::GetAngleToTarget2D(gunRoot->Position(), FingerInWorld(*camera));
    gunRoot->SetLocalAngles({0, 0, angle + angleDiff});
}

void Hitter::OnFrame() {
    // Noted in each frame and used in the physics steps, since a frame may have several of those
    // or none.
    hasBegun |= FirstFinger::IsPressed();
    isHeld = hasBegun && FirstFinger::IsHeld();
}

void Hitter::OnPhysicsStep() {
    if (!isHeld) return;
    const auto under = Engine::Physics::At(FingerInWorld(*camera));
    // A collider that can't be hit also takes up one of the four places. A target under the finger
    // is called again in each step, but lets only the first hit count.
    for (const auto& collider : under | std::views::take(mostHits))
        if (const auto hittable = collider->Get<IHittable>()) hittable->OnHit();
}

} // namespace Game::WaterClub::WaterGun::Scripts
