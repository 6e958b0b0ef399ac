#pragma once

#include "engine/draw/Particles.h"

/// A silent show without end: glows run over a keyboard in sweeps and chords, and lights flash by chance.
class GlowingPianoKeys : public Component {
protected:
    void OnStarted() override;

private:
    Steps KeysShow();
    Steps Chord(std::array<size_t, 3> keys);
    Steps LeftHand();
    Steps LightButtons();

    std::vector<Ref<Engine::Particles>> pfxPianoKeys;         // from the lowest; at least 24
    std::vector<Ref<Engine::Particles>> pfxPianoLightButtons; // at least one
    FIELDS(pfxPianoKeys, pfxPianoLightButtons)
};
