#include "minigames/dance_music/instruments/piano/GlowingPianoKeys.h"

#include "framework/Utils.h"

COMPONENT(GlowingPianoKeys, Component)

namespace {

constexpr size_t fewestKeys = 24;
constexpr float sweepStep = 0.05f;   // s from key to key
constexpr float chordLag = 0.05f;    // s after the left hand has begun
constexpr float leftHandStep = 0.2f; // s
constexpr int leftHandNotes = 5, leftHandKeys = 12;
constexpr float flashStep = 0.5f; // s

struct Bar {
    std::array<size_t, 3> chord;
    float length = 1; // s
    bool lightsAll = false;
};
constexpr Bar bars[] = {{{18, 20, 22}},          {{13, 15, 17}}, {{15, 17, 19}}, {{22, 20, 19}},
                        {{14, 15, 18}},          {{19, 21, 23}}, {{15, 17, 18}}, {{17, 19, 21}, 0.5f},
                        {{18, 20, 22}, 1, true}, {{13, 15, 17}}, {{15, 17, 19}}, {{22, 20, 19}}};

} // namespace

void GlowingPianoKeys::OnStarted() {
    if (pfxPianoKeys.size() < fewestKeys || pfxPianoLightButtons.empty())
        return Log::Error(Text(Describe(), " needs ", fewestKeys, " keys and a light"));
    Start(KeysShow());
    Start(LightButtons());
}

Steps GlowingPianoKeys::KeysShow() {
    for (;;) {
        for (size_t key = 0; key < pfxPianoKeys.size(); ++key) {
            co_await Seconds(sweepStep);
            pfxPianoKeys[key]->Play();
        }
        for (size_t key = pfxPianoKeys.size(); key > 0; --key) {
            co_await Seconds(sweepStep);
            pfxPianoKeys[key - 1]->Play();
        }
        for (const Bar& bar : bars) {
            if (bar.lightsAll)
                for (const auto& key : pfxPianoKeys) key->Play();
            Start(Chord(bar.chord));
            co_await Seconds(bar.length);
        }
    }
}

Steps GlowingPianoKeys::Chord(std::array<size_t, 3> keys) {
    Start(LeftHand());
    co_await Seconds(chordLag);
    for (const size_t key : keys) pfxPianoKeys[key]->Play();
}

Steps GlowingPianoKeys::LeftHand() {
    for (int note = 0; note < leftHandNotes; ++note) {
        co_await Seconds(leftHandStep);
        pfxPianoKeys[size_t(Random::Int(0, leftHandKeys))]->Play();
    }
}

Steps GlowingPianoKeys::LightButtons() {
    for (;;) {
        co_await Seconds(flashStep);
        KOZ::Utils::GetRandomElement(pfxPianoLightButtons)->Play();
    }
}
