#pragma once

#include "engine/draw/Animator.h"
#include "foundation/Interfaces.h"
#include "foundation/sounds/PlaySoundComponent.h"
#include "foundation/widgets/OneWish.h"
#include "foundation/widgets/ToggleGroupComponent.h"
#include "foundation/world/PointerSystem.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// Switches a tune to play along with on and off. The tune ends with the button. Meanwhile the disc turns.
class BackgroundMusicButton : public Component,
                              public ::Game::Scripts::ToggleGroupModule::IToggleGroupable,
                              public ::Game::Scripts::PointerSystem::IPointerDown {
public:
    Event<> OnBeat; ///< at every other one of the tune that plays, for those who dance to it

    void Switch() override { toggleGroup->HandleSwitch(*this); }
    void OnSwitchOn() override;
    void OnSwitchOff() override;
    void OnPointerDown() override {
        if (wish.Take()) Switch();
    }

protected:
    void OnCreated() override { toggleGroup->AddToggleGroupable(*this); }
    void OnDestroyed() override;

private:
    Steps Beat();

    Ref<::Game::Scripts::ToggleGroupModule::ToggleGroupComponent> toggleGroup;
    std::string musicName;
    Ref<::Game::Scripts::Interfaces::ISelectable> selectable;
    Ref<Engine::Animator> disc;
    float tempo = 100; // beats a minute
    FIELDS(toggleGroup, musicName, selectable, disc, tempo, OnBeat)

    KOZ::PlayingSound playingSound;
    ::Game::Scripts::Components::OneWish wish;
    Running beating;
};

/// Damps what the `PlaySoundComponent` beside it started last.
class VolumeFader : public Component {
public:
    /// That sound ends with the fade; one that is started meanwhile plays on.
    void Fade() { FadeWithin(duration); }
    void FadeWithin(float seconds);

protected:
    void OnCreated() override { playSoundComponent = Get<::Game::Scripts::Components::PlaySoundComponent>(); }

private:
    float targetValue = 0;
    float duration = 0.3f; // s
    FIELDS(targetValue, duration)

    Ref<::Game::Scripts::Components::PlaySoundComponent> playSoundComponent;
    KOZ::PlayingSound fading; ///< a finger that is lifted also leaves the key: the first fade counts
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
