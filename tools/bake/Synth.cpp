#include "Synth.h"
#include "engine/maths/Maths.h"

namespace Bake {

constexpr float roomTime = 0.5f;       // s that the room goes on sounding
constexpr float shortestRise = 0.003f; // s; a tone that starts at once clicks
constexpr float voiceRise = 0.015f;    // s; and a voice that does sounds angry
constexpr float lastFade = 0.02f;      // s; nor may an effect end at once
constexpr float audible = 0.001f;      // of the loudest; softer ends are cut off
constexpr float mouthSpeed = 35;       // how fast a voice turns from one vowel into the next, 1/s

namespace {

/// A tone sounds as its partials: how many times as high, how loud, and how many times as fast they fade.
struct Partial {
    float ratio, level, fade;
};

const std::map<std::string, std::vector<Partial>, std::less<>> waves{
    {"sine", {{1, 1, 1}}},
    {"soft", {{1, 1, 1}, {2, 0.25f, 1.4f}, {3, 0.1f, 2}}},
    {"horn", {{1, 1, 1}, {2, 0.6f, 1}, {3, 0.45f, 1.2f}, {4, 0.25f, 1.5f}, {5, 0.15f, 2}, {6, 0.08f, 2}}},
    {"hollow", {{1, 1, 1}, {3, 0.3f, 1.2f}, {5, 0.12f, 1.5f}, {7, 0.05f, 2}}},
    {"string", {{1, 1, 1}, {2, 0.6f, 1.4f}, {3, 0.4f, 1.9f}, {4, 0.25f, 2.5f}, {5, 0.15f, 3}, {6, 0.1f, 4}}},
    {"wood", {{1, 1, 1}, {4, 0.35f, 3.5f}, {9.8f, 0.12f, 8}}},
    {"skin", {{1, 1, 1}, {1.59f, 0.5f, 1.7f}, {2.14f, 0.35f, 2.4f}, {2.65f, 0.2f, 3.2f}, {3.5f, 0.1f, 5}}},
    {"bell", {{1, 1, 1}, {2.01f, 0.35f, 1.3f}, {3.9f, 0.28f, 2.2f}, {6.8f, 0.12f, 3.5f}}},
    {"glass", {{1, 1, 1}, {2.32f, 0.4f, 1.4f}, {4.25f, 0.2f, 2.4f}}},
    {"metal", {{1, 1, 1.2f}, {1.48f, 0.6f, 1}, {2.09f, 0.5f, 1.4f}, {2.56f, 0.3f, 1.8f}, {3.9f, 0.2f, 2.6f}}},
    {"noise", {}},
    {"voice", {}}};

/// Where a small doll's mouth lets a vowel ring, in Hz.
struct Vowel {
    char letter;
    float low, middle, high;
};
constexpr Vowel vowels[] = {{'a', 980, 1600, 3300}, {'e', 640, 2500, 3400}, {'i', 420, 3000, 3800},
                            {'o', 620, 1080, 3100}, {'u', 440, 900, 2900},  {'m', 300, 700, 2500}};

class Chance {
public:
    /// From -1 to 1.
    float Next() {
        seed = seed * 1664525 + 1013904223;
        return float(int32_t(seed)) / 2147483648.0f;
    }

private:
    uint32_t seed = 77;
};

/// Lets through what lies around one height, and makes it ring the more the narrower it is.
class Band {
public:
    float Next(float sample, float height, float width, int rate) {
        const float step = 2 * std::sin(Engine::pi * std::min(height / float(rate), 1 / 6.5f));
        low += step * band;
        band += step * (sample - low - width * band);
        return band;
    }

private:
    float low = 0, band = 0;
};

/// A soft buzz that a mouth forms into vowels.
class Voice {
public:
    explicit Voice(const std::string& says) : says(says) {}

    float Next(double turns, float height, float part, int rate) {
        const float place = part * float(says.size()) - 0.5f;
        const Vowel& wanted = Find(says[size_t(std::clamp(place + 0.5f, 0.0f, float(says.size()) - 1))]);
        const float speed = mouthSpeed / float(rate);
        mouth.low += (std::max(wanted.low, height) - mouth.low) * speed;
        mouth.middle += (wanted.middle - mouth.middle) * speed;
        mouth.high += (wanted.high - mouth.high) * speed;
        open += ((wanted.letter == 'm' ? 0.25f : 1.0f) - open) * speed;
        const float buzz = std::exp(16 * (float(std::cos(2 * M_PI * std::fmod(turns, 1.0))) - 1));
        const float air = buzz + 0.03f * chance.Next();
        return low.Next(air, mouth.low, 0.2f, rate) * 0.35f +
               open * (middle.Next(air, mouth.middle, 0.12f, rate) * 0.2f +
                       high.Next(air, mouth.high, 0.1f, rate) * 0.1f);
    }

private:
    static const Vowel& Find(char letter) {
        return *std::find_if(std::begin(vowels), std::end(vowels) - 1,
                             [&](const Vowel& vowel) { return vowel.letter == letter; });
    }

    const std::string& says;
    Vowel mouth = Find(says[0]);
    float open = says[0] == 'm' ? 0.25f : 1;
    Band low, middle, high;
    Chance chance;
};

float Loudness(const Layer& layer, float time, float fade) {
    const bool isVoice = layer.wave == "voice";
    const float shortest = isVoice ? voiceRise : shortestRise, left = layer.length - time;
    const float rise = std::min(time / std::max(layer.rise, shortest), 1.0f);
    const float end = std::min(left / (layer.length * (layer.steady || isVoice ? 0.25f : 0.1f)), 1.0f);
    return rise * end * (layer.steady ? 1 : std::exp(-5 * fade * time / layer.length));
}

/// How many times as high a tone is at this part of its length.
float Glide(const Layer& layer, float part) {
    if (layer.to.empty()) return 1;
    const float place = part * float(layer.to.size());
    const size_t next = std::min(size_t(place), layer.to.size() - 1);
    const float from = next ? layer.to[next - 1] : layer.tones[0], between = place - float(next);
    // Through several heights it goes in waves, like a voice.
    const float eased = layer.to.size() > 1 ? between * between * (3 - 2 * between) : between;
    return from * std::pow(layer.to[next] / from, eased) / layer.tones[0];
}

void AddTone(std::vector<float>& to, const Layer& layer, float tone, float start, float volume, int rate) {
    const std::vector<Partial>& partials = waves.find(layer.wave)->second;
    const size_t first = size_t(start * float(rate)), count = size_t(layer.length * float(rate));
    to.resize(std::max(to.size(), first + count));
    const bool isVoice = layer.wave == "voice";
    Voice voice(layer.says);
    Chance chance;
    Band hiss, softer;
    double turns = 0;
    for (size_t i = 0; i < count; ++i) {
        const float time = float(i) / float(rate), part = time / layer.length;
        const float bend = layer.wobble * std::sin(2 * Engine::pi * layer.wobbles * time) / 12;
        const float height = tone * Glide(layer, part) * std::exp2(bend);
        turns += height / float(rate);
        float sample = 0;
        if (isVoice)
            sample = voice.Next(turns, height, part, rate) * Loudness(layer, time, 0.3f);
        else if (partials.empty())
            sample =
                softer.Next(hiss.Next(chance.Next(), height, layer.width, rate), height, layer.width, rate) *
                std::pow(layer.width, 1.5f) * 2 * Loudness(layer, time, 1);
        for (const Partial& partial : partials)
            if (height * partial.ratio < float(rate) * 0.4f)
                sample += partial.level * Loudness(layer, time, partial.fade) *
                          float(std::sin(2 * M_PI * std::fmod(turns * partial.ratio, 1.0)));
        to[first + i] += sample * volume;
    }
}

std::vector<float> Alone(const Layer& layer, int rate) {
    std::vector<float> samples;
    Chance chance;
    for (int copy = 0; copy < int(layer.many); ++copy) {
        const bool strewn = layer.many > 1;
        const float at = layer.at + (strewn ? layer.over * (chance.Next() + 1) / 2 : 0);
        const float bend = strewn ? std::exp2(layer.spread * chance.Next() / 12) : 1;
        const float volume = layer.volume * (strewn ? 0.7f + 0.3f * chance.Next() : 1);
        for (size_t i = 0; i < layer.tones.size(); ++i)
            AddTone(samples, layer, layer.tones[i] * bend, at + layer.step * float(i), volume, rate);
    }
    return samples;
}

/// Four echoes that feed themselves, softened each time: a small friendly room.
void AddRoom(std::vector<float>& to, const std::vector<float>& heard, int rate) {
    to.resize(std::max(to.size(), heard.size() + size_t(roomTime * float(rate))));
    for (const int length : {1277, 1531, 1811, 2129}) {
        std::vector<float> echo(size_t(length), 0.0f);
        const float kept = std::pow(0.001f, float(length) / (roomTime * float(rate)));
        float soft = 0;
        for (size_t i = 0; i < to.size(); ++i) {
            float& place = echo[i % echo.size()];
            to[i] += place * 0.5f;
            soft += (place - soft) * 0.6f;
            place = soft * kept + (i < heard.size() ? heard[i] : 0);
        }
    }
}

void CutEnd(std::vector<float>& samples, int rate) {
    float peak = 0;
    for (const float sample : samples) peak = std::max(peak, std::abs(sample));
    while (!samples.empty() && std::abs(samples.back()) <= peak * audible) samples.pop_back();
    const size_t fade = std::min(size_t(lastFade * float(rate)), samples.size());
    for (size_t i = 0; i < fade; ++i) samples[samples.size() - 1 - i] *= float(i) / float(fade);
}

} // namespace

bool IsWave(std::string_view name) { return waves.contains(name); }
bool IsVowel(char letter) {
    return std::any_of(std::begin(vowels), std::end(vowels),
                       [&](const Vowel& vowel) { return vowel.letter == letter; });
}

std::vector<float> Play(const std::vector<Layer>& layers, int rate, float repeats) {
    std::vector<float> samples, room;
    for (const Layer& layer : layers) {
        const std::vector<float> alone = Alone(layer, rate);
        samples.resize(std::max(samples.size(), alone.size()));
        room.resize(samples.size());
        for (size_t i = 0; i < alone.size(); ++i) {
            samples[i] += alone[i];
            room[i] += alone[i] * layer.room;
        }
    }
    AddRoom(samples, room, rate);
    if (repeats > 0) {
        const size_t length = size_t(repeats * float(rate));
        samples.resize(std::max(samples.size(), length));
        for (size_t i = length; i < samples.size(); ++i) samples[i % length] += samples[i];
        samples.resize(length);
    } else
        CutEnd(samples, rate);
    return samples;
}

} // namespace Bake
