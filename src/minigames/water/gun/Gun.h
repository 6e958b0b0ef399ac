#pragma once

#include "engine/draw/Camera.h"
#include "framework/audio/PlayingSound.h"

namespace Game::WaterClub::WaterGun::Scripts {

/// The stream from the nozzle to the finger, its splash and its sound. A finger that was down before it was
/// enabled does not count.
class WaterJet : public Component {
public:
    void Initialize(Ref<Engine::Camera> view) { camera = std::move(view); }
    void Enable() { SetEnabled(true); }
    void Disable();
    /// Whether a finger makes it flow in this frame.
    bool IsSpraying() const;

    void OnFrame() override;
    void OnDestroyed() override;

private:
    void SetFlowing(bool flows);
    void Reach(Vec2 point);

    Ref<Transform> waterJetRoot; ///< its y scale is the stream's length
    Ref<Transform> splashRoot;
    float distanceModifier = 1;
    float angleDiff = 0; ///< degrees; -90 for a stream that is drawn upwards
    FIELDS(waterJetRoot, splashRoot, distanceModifier, angleDiff)

    Ref<Engine::Camera> camera;
    KOZ::PlayingSound waterSound; ///< started once, then paused and resumed
    bool hasBegun = false;        ///< with a touch since it was enabled
    bool isFlowing = false;
};

/// Turns to the finger.
class Gun : public Component {
public:
    void Initialize(Ref<Engine::Camera> view);
    void Enable();
    void Disable();
    bool IsSpraying() const { return waterJet->IsSpraying(); }

    void OnFrame() override;

private:
    Ref<WaterJet> waterJet;
    Ref<Transform> gunRoot;
    float angleDiff = 0; ///< degrees; -90 for a gun that is drawn upwards
    FIELDS(waterJet, gunRoot, angleDiff)

    Ref<Engine::Camera> camera;
};

/// Hits what is under the finger, in each physics step. A finger that was down before it was enabled does not
/// count.
class Hitter : public Component {
public:
    void OnFrame() override;
    void OnPhysicsStep() override;

private:
    Ref<Engine::Camera> camera;
    FIELDS(camera)

    bool hasBegun = false, isHeld = false;
};

} // namespace Game::WaterClub::WaterGun::Scripts
