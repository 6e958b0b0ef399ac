/*
 * Gives out an effect that isn't playing, or a new copy of the template when all are busy. Play it
 * before asking again, or the same one may come back.
 */
#include "foundation/patterns/ParticlesPool.h"

namespace Game::Scripts::PoolModule {

Ref<Engine::Particles> ParticlesPool::GetObject() {
    return pool.GetObjectOrNull(std::not_fn(&Engine::Particles::IsPlaying), [this] { return Create(); });
}

Ref<Engine::Particles> ParticlesPool::Create() {
    // Made when a copy first needs it, then shared by the later ones.
    if (!particlesParent) particlesParent = Object::New("[Particles]")->transform;
    return Copy(*particleTemplate, particlesParent->object, Engine::Keep::World);
}

COMPONENT(ParticlesPool, Component)

} // namespace Game::Scripts::PoolModule
