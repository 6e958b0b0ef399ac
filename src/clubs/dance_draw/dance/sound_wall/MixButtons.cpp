#include "clubs/dance_draw/dance/sound_wall/MixButtons.h"

#include "engine/sound/SoundClip.h"

namespace Location::RurerEdar {

COMPONENT(AudioMixButton, Component, Play, Stop)
COMPONENT(SubWallButtonActivity, StationaryActivity, Stop)

void AudioMixButton::Play() {
    audioSource->Play();
    buttonOn.Raise(buttonMixType);
}

void AudioMixButton::Stop() {
    audioSource->Stop();
    buttonOff.Raise(buttonMixType);
}

void SubWallButtonActivity::Action(ActivityTaker*) {
    if (!canPlay) return;
    if (buttonPair && buttonPair->isActive) buttonPair->BreakAction(nullptr);
    canPlay = false;
    isActive = true;
    audioMixButton->Play();
    spriteRenderer->color = {1, 1, 1, 1};
    if (needAutostop) Start(delayStop, StopAtEnd());
}

Steps SubWallButtonActivity::StopAtEnd() {
    co_await Engine::RealSeconds(audioMixButton->AudioSource().clip->Length());
    BreakAction(nullptr);
}

void SubWallButtonActivity::BreakAction(ActivityTaker*) {
    isActive = false;
    audioMixButton->Stop();
    Stop();
}

void SubWallButtonActivity::Stop() {
    audioMixButton->AudioSource().Stop();
    spriteRenderer->color = startColor;
    canPlay = true;
    Engine::Stop(delayStop);
}

} // namespace Location::RurerEdar
