#include "minigames/sport/gymnastics/elements/ParticleHandler.h"

#include "foundation/patterns/EnumerableExtensions.h"

namespace SportClub::Gymnastics {

COMPONENT(ParticleHandler, Component)

static void Show(const Ref<Engine::Particles>& particles, Vec3 position) {
    if (!particles) return;
    particles->transform->SetPosition(position);
    particles->Stop();
    particles->Play();
}

void ParticleHandler::ShowSpawn(Vec3 position) { Show(spawnParticle, position); }

void ParticleHandler::ShowSucssecful(Vec3 position) {
    Show(EnumerableExtensions::GetRandomElement(successParticles), position);
}

void ParticleHandler::ShowFail(Vec3 position) {
    Show(EnumerableExtensions::GetRandomElement(failParticles), position);
}

void ParticleHandler::Hide(Vec3 position) { Show(hideParticle, position); }

} // namespace SportClub::Gymnastics
