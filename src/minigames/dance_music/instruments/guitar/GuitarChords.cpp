/*
 * Lets the chord switches decide what the strings sound like. A switch reports its index when it
 * goes on or off, and the controller exchanges the clip of each string. Each touch then plucks the
 * strings one after another.
 */
#include "minigames/dance_music/instruments/guitar/GuitarChords.h"

#include "minigames/dance_music/instruments/guitar/GuitarString.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(GuitarChordSwitch, Component, Switch)
COMPONENT(GuitarChordsController, Component)

constexpr float strokeStep = 0.03f; // s from string to string

void GuitarChordSwitch::OnSwitchOn() {
    spriteRenderer->color = Color{0.5f, 0.5f, 0.5f, 1};
    OnSelected.Raise(chordIndex);
}

void GuitarChordSwitch::OnSwitchOff() {
    spriteRenderer->color = Color{1, 1, 1, 1};
    OnDeselected.Raise(chordIndex);
}

void GuitarChordsController::OnCreated() {
    for (const auto& chordSwitch : guitarChordSwitches) {
        chordSwitch->OnSelected.Add(this, &GuitarChordsController::GuitarChordSwitch_OnSelected);
        chordSwitch->OnDeselected.Add(this, &GuitarChordsController::GuitarChordSwitch_OnDeselected);
        // OnTouched comes after the switch has changed, so the stroke already sounds with the new
        // chord.
        chordSwitch->OnTouched.Add(this, [this] { Start(stroke, Stroke()); });
    }
    // The strings have their open notes before any chord is touched.
    Tune(defaultSounds);
}

void GuitarChordsController::Tune(const ChordsSounds& chord) {
    // A chord needs a sound for each string, in the same order; at throws if one is lacking.
    for (size_t i = 0; i < playSoundComponents.size(); ++i)
        playSoundComponents[i]->AudioClips = {chord.sounds.at(i)};
}

Steps GuitarChordsController::Stroke() {
    for (const auto& string : playSoundComponents) {
        // With six strings the last one follows the first by five steps, 0.15 s.
        string->Get<GuitarString>()->Pluck();
        co_await Seconds(strokeStep);
    }
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
