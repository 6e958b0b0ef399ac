#pragma once

#include "framework/panels/PointerClickBase.h"

namespace Location {

/// Fades what the `PlaySoundComponent` of its object plays.
class FadePlayingSound : public Component {
public:
    float Target = 0;      ///< volume
    float Duration = 0.2f; ///< s

    void Fade();

    FIELDS(Target, Duration)
};

/// The sound of a button on a panel.
class PanelButtonClickSound : public KOZ::PointerClickBase {
public:
    void Click() override;
};

/// The sound of a button that leads back.
class BackButtonClickSound : public KOZ::PointerClickBase {
public:
    void Click() override;
};

/// Lets a thing be heard when its animation, or another event, says so.
class ThingSound : public Component {
public:
    void Play();

private:
    std::string sound;
    FIELDS(sound)
};

/// The clicks of a light's switch.
class LightSounds : public Component {
public:
    void On();
    void Off();

private:
    int idSound = 0; ///< which kind of light
    FIELDS(idSound)
};

} // namespace Location
