#include "minigames/dance_music/instruments/guitar/GuitarChords.h"

namespace Game::RurerEdar::Music_Instruments::Scripts {

COMPONENT(GuitarChordSwitch, Component, Switch)
COMPONENT(GuitarChordsController, Component)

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
    }
    Tune(defaultSounds);
}

void GuitarChordsController::Tune(const ChordsSounds& chord) {
    for (size_t i = 0; i < playSoundComponents.size(); ++i)
        playSoundComponents[i]->AudioClips = {chord.sounds.at(i)};
}

} // namespace Game::RurerEdar::Music_Instruments::Scripts
