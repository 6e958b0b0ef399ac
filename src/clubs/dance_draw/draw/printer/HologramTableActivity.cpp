#include "clubs/dance_draw/draw/printer/HologramTableActivity.h"

#include "location/sounds/LocationSounds.h"

namespace Location::DrawClub {

COMPONENT(HologramTableActivity, SwitchActivity)

constexpr int soundOn = 0, soundOff = 1; // in the hologram's row of sounds

void HologramTableActivity::OnAction() {
    LocationSounds::PlayActivitySound(ActivityType::HOLOGRAMM, soundOn);
    hologramObject->SetActive(true);
    hologramParticleSystem->Play();
}

void HologramTableActivity::OnBreakAction() {
    LocationSounds::PlayActivitySound(ActivityType::HOLOGRAMM, soundOff);
    hologramObject->SetActive(false);
    hologramParticleSystem->Stop();
}

} // namespace Location::DrawClub
