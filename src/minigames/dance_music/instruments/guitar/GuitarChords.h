#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "foundation/sounds/PlaySoundComponent.h"
#include "foundation/widgets/ToggleGroupComponent.h"
#include "foundation/world/PointerSystem.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

/// Chooses a chord; it is grey while it is on. Each touch also asks for a stroke.
class GuitarChordSwitch : public Component,
                          public ::Game::Scripts::ToggleGroupModule::IToggleGroupable,
                          public ::Game::Scripts::PointerSystem::IPointerDown {
public:
    Event<int> OnSelected, OnDeselected; ///< with the chord's index
    Event<> OnTouched;                   ///< after that

    void Switch() override { toggleGroup->HandleSwitch(*this); }
    void OnSwitchOn() override;
    void OnSwitchOff() override;
    void OnPointerDown() override {
        Switch();
        OnTouched.Raise();
    }

protected:
    void OnCreated() override { toggleGroup->AddToggleGroupable(*this); }

private:
    Ref<::Game::Scripts::ToggleGroupModule::ToggleGroupComponent> toggleGroup;
    int chordIndex = 0;
    Ref<Engine::SpriteRenderer> spriteRenderer;
    FIELDS(toggleGroup, chordIndex, spriteRenderer, OnSelected, OnDeselected, OnTouched)
};

/// Gives each string its note of the chosen chord, or its open note while none is chosen; and strokes over
/// them for each touch of a chord.
class GuitarChordsController : public Component {
public:
    struct ChordsSounds {
        KOZ::AudioHandler::Clips sounds; ///< one for each string
        FIELDS(sounds)
    };

protected:
    void OnCreated() override;

private:
    void GuitarChordSwitch_OnSelected(int index) { Tune(chordsSounds.at(size_t(index))); }
    void GuitarChordSwitch_OnDeselected(int) { Tune(defaultSounds); }
    void Tune(const ChordsSounds& chord);
    Steps Stroke();

    std::vector<Ref<GuitarChordSwitch>> guitarChordSwitches;
    std::vector<Ref<::Game::Scripts::Components::PlaySoundComponent>> playSoundComponents;
    ChordsSounds defaultSounds;
    std::vector<ChordsSounds> chordsSounds;
    FIELDS(guitarChordSwitches, playSoundComponents, defaultSounds, chordsSounds)

    Running stroke;
};

} // namespace Game::RurerEdar::Music_Instruments::Scripts
