#include "minigames/dance_music/instruments/shared/ParticlesCaller.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(PlayParticleCommand, Component, PlayAtMousePosition, PlayParticleAtPosition)
COMPONENT(SceneContext, Component)
COMPONENT(ParticlesCaller, Component, CallParticleAtMousePosition, CallParticleAtPosition)
COMPONENT(ParticlesCallerAtPositionByPointer, Component)

void PlayParticleCommand::PlayAtMousePosition() {
    const Engine::Finger& finger = ::Game::Scripts::PointerSystem::PointerSystem::Telling();
    PlayParticleAtPosition(camera->ScreenToWorld(finger.position));
}

void PlayParticleCommand::PlayParticleAtPosition(Vec3 position) {
    const Ref<Engine::Particles> particles = particlesPool->GetObject();
    particles->transform->SetPosition(position);
    particles->Play();
}

void ParticlesCaller::CallParticleAtMousePosition() {
    SceneContext::Instance->playParticleCommand->PlayAtMousePosition();
}

void ParticlesCaller::CallParticleAtPosition(Vec3 position) {
    SceneContext::Instance->playParticleCommand->PlayParticleAtPosition(position);
}

void ParticlesCallerAtPositionByPointer::OnCreated() {
    const auto forwarder = Get<::Game::Scripts::PointerSystem::PointerEventForwarder>();
    forwarder->OnPointerDownEvent.Add(this, &ParticlesCallerAtPositionByPointer::Call);
    forwarder->OnPointerEnterEvent.Add(this, &ParticlesCallerAtPositionByPointer::Call);
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
