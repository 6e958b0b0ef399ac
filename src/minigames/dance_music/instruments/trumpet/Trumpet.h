#pragma once

#include "engine/draw/Animator.h"
#include "minigames/dance_music/instruments/shared/ParticlesCaller.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// The bell: notes fly out of it, and its animator gets the trigger "Play".
class TrumpetPipe : public Component {
public:
    void Play();

private:
    Ref<Transform> particlePosition;
    Ref<ParticlesCaller> particlesCaller;
    Ref<Engine::Animator> animator;
    FIELDS(particlePosition, particlesCaller, animator)
};

/// A valve. Its animator's switch "Pressed" is on while a finger is on it.
class TrumpetButton : public Component {
public:
    void OnPointerDown();
    void OnPointerEnter() { OnPointerDown(); }
    void OnPointerUp();
    void OnPointerExit() { OnPointerUp(); }

protected:
    void OnCreated() override;

private:
    Ref<::Game::Scripts::PointerSystem::PointerEventForwarder> forwarder;
    Ref<Engine::Animator> animator;
    Ref<TrumpetPipe> trumpetPipe;
    FIELDS(forwarder, animator, trumpetPipe)
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
