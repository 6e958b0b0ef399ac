#include "minigames/dance_music/instruments/trumpet/Trumpet.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(TrumpetPipe, Component, Play)
COMPONENT(TrumpetButton, Component)

void TrumpetPipe::Play() {
    particlesCaller->CallParticleAtPosition(particlePosition->Position());
    animator->Trigger("Play");
}

void TrumpetButton::OnCreated() {
    forwarder->OnPointerDownEvent.Add(this, &TrumpetButton::OnPointerDown);
    forwarder->OnPointerEnterEvent.Add(this, &TrumpetButton::OnPointerEnter);
    forwarder->OnPointerUpEvent.Add(this, &TrumpetButton::OnPointerUp);
    forwarder->OnPointerExitEvent.Add(this, &TrumpetButton::OnPointerExit);
}

void TrumpetButton::OnPointerDown() {
    animator->SetBool("Pressed", true);
    trumpetPipe->Play();
}

void TrumpetButton::OnPointerUp() { animator->SetBool("Pressed", false); }

} // namespace Game::RurerEdar::Music_Instruments::Scripts
