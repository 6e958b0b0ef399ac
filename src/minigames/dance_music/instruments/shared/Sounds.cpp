#include "minigames/dance_music/instruments/shared/Sounds.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(BackgroundMusicButton, Component, Switch)
COMPONENT(VolumeFader, Component, Fade)

void BackgroundMusicButton::OnSwitchOn() {
    playingSound = KOZ::AudioControllerBase::PlayMusic(musicName);
    selectable->Select();
}

void BackgroundMusicButton::OnSwitchOff() {
    if (playingSound) playingSound.Stop();
    selectable->DeSelect();
}

void BackgroundMusicButton::OnDestroyed() {
    if (toggleGroup) toggleGroup->RemoveToggleGroupable(*this);
    if (playingSound) playingSound.Stop();
}

void VolumeFader::Fade() {
    KOZ::PlayingSound sound = playSoundComponent->PlayingSound;
    if (!sound.IsPlaying()) return;
    sound.FadeVolume(targetValue, duration, {this, [sound] { KOZ::PlayingSound(sound).Stop(); }});
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
