#pragma once

#include "foundation/patterns/ParticlesPool.h"
#include "foundation/world/PointerSystem.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// Plays the effects of a pool, each where it is told.
class PlayParticleCommand : public Component {
public:
    /// Where the finger is that plays just now.
    void PlayAtMousePosition();
    void PlayParticleAtPosition(Vec3 position);

private:
    Ref<Engine::Camera> camera;
    Ref<::Game::Scripts::PoolModule::ParticlesPool> particlesPool;
    FIELDS(camera, particlesPool)
};

/// What the parts of an instrument find in their scene. Each scene has one.
class SceneContext : public Component {
public:
    /// The one that was created last.
    static inline Ref<SceneContext> Instance;

    Ref<PlayParticleCommand> playParticleCommand;
    FIELDS(playParticleCommand)

protected:
    void OnCreated() override { Instance = this; }
};

/// Plays the scene's effect, through its `SceneContext`.
class ParticlesCaller : public Component {
public:
    void CallParticleAtMousePosition();
    void CallParticleAtPosition(Vec3 position);
};

/// Plays it at one point whenever a finger comes down on its object or slides onto it. It needs a
/// `ParticlesCaller` and a `PointerEventForwarder` beside it.
class ParticlesCallerAtPositionByPointer : public Component {
protected:
    void OnCreated() override;

private:
    void Call() { Get<ParticlesCaller>()->CallParticleAtPosition(spawnPoint->Position()); }

    Ref<Transform> spawnPoint;
    FIELDS(spawnPoint)
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
