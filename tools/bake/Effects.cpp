// A small synthesizer: an effect is a few layers of tones and noises.

#include "Kit.h"
#include "Sounds.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/maths/Maths.h"

#include <sstream>

using Engine::Text;
using Engine::Value;

namespace Bake {

constexpr int rate = 44100;
constexpr float loudest = 0.9f;        // an effect that would be louder is turned down as a whole
constexpr float roomTime = 0.5f;       // s that the room goes on sounding
constexpr float shortestRise = 0.002f; // s; a tone that starts at once clicks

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
    {"wood", {{1, 1, 1}, {4, 0.35f, 3.5f}, {9.8f, 0.12f, 8}}},
    {"bell", {{1, 1, 1}, {2.01f, 0.35f, 1.3f}, {3.9f, 0.28f, 2.2f}, {6.8f, 0.12f, 3.5f}}},
    {"noise", {}},
};

struct Layer {
    std::string wave = "sine";
    std::vector<float> tones; // Hz; played one after the other
    float to = 0; // Hz at the end of each tone, if it glides; for several tones relative to the first
    float at = 0, length = 0.2f, step = 0.1f; // s
    float rise = shortestRise;                // s until it is loud
    bool steady = false; // stays loud until shortly before its end, instead of ringing out
    float volume = 0.5f;
    float wobble = 0, wobbles = 6; // half tones up and down, and how often a second
    float width = 1;               // of noise: how many times its height it spans
    float room = 0.12f;            // how much a room answers
};

float Tone(const Value& value, const std::string& word) {
    if (const std::optional<int> note = NoteNumber(word)) return 440 * std::exp2(float(*note - 69) / 12);
    const float tone = std::strtof(word.c_str(), nullptr);
    if (!(tone > 0)) throw Engine::BadText{value.line, Text("\"", word, "\" is no tone")};
    return tone;
}

std::vector<float> TonesOf(const Value& value) {
    if (value.Is(Value::Kind::Number)) return {float(value.number)};
    std::vector<float> tones;
    std::istringstream words(value.text);
    for (std::string word; words >> word;) tones.push_back(Tone(value, word));
    return tones;
}

Layer Read(const Value& value) {
    Layer layer;
    const std::map<std::string, float*, std::less<>> numbers{
        {"at", &layer.at},           {"length", &layer.length}, {"step", &layer.step},
        {"rise", &layer.rise},       {"volume", &layer.volume}, {"wobble", &layer.wobble},
        {"wobbles", &layer.wobbles}, {"width", &layer.width},   {"room", &layer.room}};
    for (const auto& [field, is] : value.members) {
        if (field == "wave")
            layer.wave = is.text;
        else if (field == "tone")
            layer.tones = TonesOf(is);
        else if (field == "to")
            layer.to = TonesOf(is).at(0);
        else if (field == "steady")
            layer.steady = is.flag;
        else if (const auto number = numbers.find(field); number != numbers.end())
            *number->second = float(is.number);
        else
            throw Engine::BadText{is.line, Text("a layer has no \"", field, "\"")};
    }
    if (layer.tones.empty()) throw Engine::BadText{value.line, "a layer needs a tone"};
    if (!waves.contains(layer.wave))
        throw Engine::BadText{value.line, Text("there is no wave \"", layer.wave, "\"")};
    if (!(layer.length > 0 && layer.length <= 30 && layer.at >= 0 && layer.at <= 30))
        throw Engine::BadText{value.line, "a layer may start and last up to 30 seconds"};
    layer.rise = std::max(layer.rise, shortestRise);
    return layer;
}

float Loudness(const Layer& layer, float time, float fade) {
    const float rise = std::min(time / layer.rise, 1.0f), left = layer.length - time;
    const float end = std::min(left / (layer.steady ? layer.length * 0.25f : layer.length * 0.1f), 1.0f);
    return rise * end * (layer.steady ? 1 : std::exp(-5 * fade * time / layer.length));
}

/// Noise that is only heard around one height, which may glide.
class Hiss {
public:
    float Next(float height, float width) {
        seed = seed * 1664525 + 1013904223;
        const float noise = float(int32_t(seed)) / 2147483648.0f;
        const float step = 2 * std::sin(Engine::pi * std::min(height, rate / 6.5f) / rate);
        low += step * band;
        band += step * (noise - low - width * band);
        return band * std::sqrt(width) * 1.5f;
    }

private:
    uint32_t seed = 77;
    float low = 0, band = 0;
};

void AddTone(std::vector<float>& to, const Layer& layer, float tone, float start) {
    const float last = layer.to > 0 ? tone * layer.to / layer.tones[0] : tone;
    const std::vector<Partial>& partials = waves.find(layer.wave)->second;
    const size_t first = size_t(start * rate), count = size_t(layer.length * rate);
    to.resize(std::max(to.size(), first + count));
    Hiss hiss;
    double turns = 0;
    for (size_t i = 0; i < count; ++i) {
        const float time = float(i) / rate, part = time / layer.length;
        const float bend = layer.wobble * std::sin(2 * Engine::pi * layer.wobbles * time) / 12;
        const float height = tone * std::pow(last / tone, part) * std::exp2(bend);
        turns += height / rate;
        float sample = partials.empty() ? hiss.Next(height, layer.width) * Loudness(layer, time, 1) : 0;
        for (const Partial& partial : partials)
            if (height * partial.ratio < rate * 0.4f)
                sample += partial.level * Loudness(layer, time, partial.fade) *
                          float(std::sin(2 * M_PI * std::fmod(turns * partial.ratio, 1.0)));
        to[first + i] += sample * layer.volume;
    }
}

/// Four echoes that feed themselves, softened each time: a small friendly room.
void AddRoom(std::vector<float>& to, const std::vector<float>& heard) {
    to.resize(std::max(to.size(), heard.size() + size_t(roomTime * rate)));
    for (const int length : {1277, 1531, 1811, 2129}) {
        std::vector<float> echo(size_t(length), 0.0f);
        const float kept = std::pow(0.001f, float(length) / (roomTime * rate));
        float soft = 0;
        for (size_t i = 0; i < to.size(); ++i) {
            float& place = echo[i % echo.size()];
            to[i] += place * 0.5f;
            soft += (place - soft) * 0.6f;
            place = soft * kept + (i < heard.size() ? heard[i] : 0);
        }
    }
}

/// What a loop sounds after its end is heard at its start.
void Close(std::vector<float>& samples, size_t length) {
    for (size_t i = length; i < samples.size(); ++i) samples[i % length] += samples[i];
    samples.resize(length);
}

Sound Play(const std::vector<Layer>& layers, bool isLoop) {
    Sound sound{.rate = rate};
    std::vector<float> room;
    for (const Layer& layer : layers) {
        std::vector<float> alone;
        for (size_t i = 0; i < layer.tones.size(); ++i)
            AddTone(alone, layer, layer.tones[i], layer.at + layer.step * float(i));
        sound.samples.resize(std::max(sound.samples.size(), alone.size()));
        room.resize(std::max(room.size(), alone.size()));
        for (size_t i = 0; i < alone.size(); ++i) {
            sound.samples[i] += alone[i];
            room[i] += alone[i] * layer.room;
        }
    }
    const size_t end = room.size();
    AddRoom(sound.samples, room);
    if (isLoop) Close(sound.samples, end);
    while (!isLoop && !sound.samples.empty() && std::abs(sound.samples.back()) < 0.0005f)
        sound.samples.pop_back();
    float peak = 0;
    for (const float sample : sound.samples) peak = std::max(peak, std::abs(sample));
    if (peak > loudest)
        for (float& sample : sound.samples) sample *= loudest / peak;
    return sound;
}

} // namespace

std::vector<SoundItem> Effects(const std::filesystem::path& content) {
    std::vector<SoundItem> items;
    ReadMembers(content / "sounds", [&](const auto& file, const std::string& name, const Value& value) {
        std::vector<Layer> layers;
        for (const Value& layer : value.items) layers.push_back(Read(layer));
        if (layers.empty()) throw Engine::BadText{value.line, "an effect is a list of layers"};
        items.push_back({Text("NonLanguage/", name), file, Hash(TextOf(value)),
                         [layers, isLoop = name.ends_with("_loop")] { return Play(layers, isLoop); }});
    });
    return items;
}

} // namespace Bake
