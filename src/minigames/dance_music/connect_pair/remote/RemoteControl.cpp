/*
 * Places the desk, hands its fader the conversion it needs to follow a finger, and gives activity
 * buttons their look and sound; whether one is on is remembered by the caller, not here.
 */
#include "minigames/dance_music/connect_pair/remote/RemoteControl.h"

#include "framework/audio/AudioController.h"

namespace Game::RurerEdar::ConnectPair {

COMPONENT(ActivityButton, Component)
COMPONENT(RemoteControl, Component)

void ActivityButton::Select() {
    selectable->Select();
    KOZ::AudioController::PlaySound("SFX_left_console_button_on");
}

void ActivityButton::Deselect() {
    selectable->DeSelect();
    KOZ::AudioController::PlaySound("SFX_left_console_button_off");
}

void RemoteControl::Initialize(std::shared_ptr<IPositionConversion> conversion, Vec3 position) {
    transform->SetPosition(position);
    volumeFader->Initialize(std::move(conversion));
}

} // namespace Game::RurerEdar::ConnectPair
