#include "location/sounds/SmallSounds.h"

#include "foundation/sounds/PlaySoundComponent.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

COMPONENT(FadePlayingSound, Component, Fade)
COMPONENT(PanelButtonClickSound, KOZ::PointerClickBase)
COMPONENT(BackButtonClickSound, KOZ::PointerClickBase)
COMPONENT(ThingSound, Component, Play)
COMPONENT(LightSounds, Component, On, Off)

void FadePlayingSound::Fade() {
    if (const auto player = Get<Game::Scripts::Components::PlaySoundComponent>())
        player->PlayingSound.FadeVolume(Target, Duration);
}

void PanelButtonClickSound::Click() { KOZ::AudioController::PlaySound("SFX_element_on_panels"); }
void BackButtonClickSound::Click() { KOZ::AudioController::PlaySound("SFX_back_button_click"); }

void ThingSound::Play() { LocationSounds::PlayAt(*this, sound); }

void LightSounds::On() { LocationSounds::PlayActionSound(ActionsTypes::ITEM_ON, idSound); }
void LightSounds::Off() { LocationSounds::PlayActionSound(ActionsTypes::ITEM_OFF, idSound); }

} // namespace Location
