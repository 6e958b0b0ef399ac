#pragma once

#include "engine/sound/SoundMixer.h"
#include "engine/sound/SoundSource.h"
#include "location/life/things/held/HeldItem.h"
#include "location/life/wishes/FillIndicator.h"

namespace Location::RurerEdar {

/// Lets three sliders set the sound groups "Main", "Main/Bass" and "Main/Kick", and plays the wall's tracks.
/// The groups outlast the scene: at the next visit the sliders stand as they were left.
class AudioMixerController : public Component {
public:
    void ChangeMain(float volume) { Engine::SoundMixer::Set(MAIN_VOLUME, volume); }
    void ChangeBass(float volume) { Engine::SoundMixer::Set(BASS_VOLUME, volume); }
    void ChangeKick(float volume) { Engine::SoundMixer::Set(KICK_VOLUME, volume); }
    void StartPlay();
    void StopPlay();

protected:
    void OnCreated() override;
    void OnStarted() override;

private:
    static constexpr const char *MAIN_VOLUME = "MainVolume", *BASS_VOLUME = "BassVolume",
                                *KICK_VOLUME = "KickVolume";

    std::vector<Ref<Engine::SoundSource>> sourcesList;
    Ref<FillIndicator> mainIndicator, bassIndicator, kickIndicator;
    FIELDS(sourcesList, mainIndicator, bassIndicator, kickIndicator)
};

/// A slider's handle: it goes sideways with the finger, and stays where it is let go.
class EqualizerHandleActivity : public HeldItem {
public:
    void OnDragStart() override;
    void OnDrag() override;
    void OnDragEnd() override;
    void IndicatorOnValueRevert(float x);

protected:
    const ItemRules& Rules() const override;
    void OnCreated() override;

private:
    float FingerX() const;

    Ref<FillIndicator> indicator; ///< is told its x in the world
    float minX = 0, maxX = 0;     ///< in the world; beyond them the finger doesn't count
    float speed = 1;              ///< its way for each unit of the finger's
    float lastFingerX = 0;
    FIELDS(indicator, minX, maxX, speed)
};

} // namespace Location::RurerEdar
