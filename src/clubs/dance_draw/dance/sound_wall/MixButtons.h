#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "engine/sound/SoundSource.h"
#include "location/core/StationaryActivity.h"

namespace Location::RurerEdar {

enum class ButtonMixType { KICK, MIXED, MELODY };

/// One part of the mix.
class AudioMixButton : public Component {
public:
    Event<ButtonMixType> buttonOn, buttonOff; ///< after it has started or stopped

    Engine::SoundSource& AudioSource() const { return *audioSource; }
    void Play();
    void Stop();

private:
    ButtonMixType buttonMixType = ButtonMixType::KICK;
    Ref<Engine::SoundSource> audioSource;
    FIELDS(buttonMixType, audioSource)
};

/// A pad that switches one part on and off. Its light is dimmed by its colour, and white while it sounds.
class SubWallButtonActivity : public StationaryActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
    /// Silent and dark, and nobody is told.
    void Stop();

protected:
    void OnStarted() override { startColor = spriteRenderer->color; }

private:
    Steps StopAtEnd();

    Ref<AudioMixButton> audioMixButton;
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<SubWallButtonActivity> buttonPair; ///< never sounds with this one; may be none
    bool needAutostop = false;             ///< it goes off when its sound ends
    Color startColor;
    bool canPlay = true;
    Running delayStop;
    FIELDS(audioMixButton, spriteRenderer, buttonPair, needAutostop)
};

} // namespace Location::RurerEdar
