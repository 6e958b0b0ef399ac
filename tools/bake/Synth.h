#pragma once

#include "engine/Engine.h"
#include "engine/data/Fields.h"

namespace Bake {

/// One of the sounds that make up an effect. content/sounds/README.md tells what each word does.
struct Layer {
    std::string wave = "sine";
    std::vector<float> tones; // Hz; played one after the other
    std::vector<float> to;    // Hz that each tone glides through; for several tones relative to the first
    std::string says = "a";   // of a voice
    float at = 0, length = 0.2f, step = 0.1f; // s
    float rise = 0;
    bool steady = false;
    float volume = 0.5f;
    float wobble = 0, wobbles = 6;
    float width = 1;
    float many = 1, over = 0.5f, spread = 4;
    float room = 0.12f;

    FIELDS(wave, says, at, length, step, rise, steady, volume, wobble, wobbles, width, many, over, spread,
           room)
};

bool IsWave(std::string_view name);
bool IsVowel(char letter);

/// The layers as they sound together, `rate` samples a second. What is heard after `repeats` seconds, if that
/// is more than 0, is added to the start, and the end fits the start.
std::vector<float> Play(const std::vector<Layer>& layers, int rate, float repeats);

} // namespace Bake
