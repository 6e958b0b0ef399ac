#include "minigames/dance_music/instruments/shared/Sounds.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(BackgroundMusicButton, Component, Switch)
COMPONENT(VolumeFader, Component, Fade, FadeWithin)

void BackgroundMusicButton::OnSwitchOn() {
    playingSound = KOZ::AudioControllerBase::PlayMusic(musicName);
    selectable->Select();
    disc->Play("Turn");
    Start(beating, Beat());
}

void BackgroundMusicButton::OnSwitchOff() {
    if (playingSound) playingSound.Stop();
    selectable->DeSelect();
    disc->Play("Sway");
    Engine::Stop(beating);
}

Steps BackgroundMusicButton::Beat() {
    const float pause = 2 * 60 / tempo;
    for (;;) {
        OnBeat.Raise();
        if (!playingSound) {
            co_await Seconds(pause);
            continue;
        }
        const int last = int(playingSound.Time() / pause);
        co_await Until(
            [this, pause, last] { return !playingSound || int(playingSound.Time() / pause) != last; });
    }
}

void BackgroundMusicButton::OnDestroyed() {
    if (toggleGroup) toggleGroup->RemoveToggleGroupable(*this);
    if (playingSound) playingSound.Stop();
}

void VolumeFader::FadeWithin(float seconds) {
    KOZ::PlayingSound sound = playSoundComponent->PlayingSound;
    if (!sound.IsPlaying() || sound == fading) return;
    fading = sound;
    sound.FadeVolume(targetValue, seconds, {this, [sound] { KOZ::PlayingSound(sound).Stop(); }});
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
