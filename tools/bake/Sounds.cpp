#include "Sounds.h"
#include "Kit.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/maths/Maths.h"

#include <atomic>
#include <cstring>
#include <fstream>
#include <set>
#include <sndfile.h>
#include <span>
#include <sstream>
#include <stdexcept>
#include <stdlib.h>

using Engine::Text;
using Engine::Value;

namespace Bake {

constexpr double quality = 0.5;       // of the Vorbis files, 0 to 1
constexpr int framesAtOnce = 4096;    // the encoder fails on long stretches
constexpr uint64_t version = 7;       // another number makes all sounds anew
constexpr const char* list = ".keys"; // what each file was made from

// How loud something seems, on the small speakers of a tablet: they have no lows, and ears like the highs.
constexpr float loud = 0.14f;             // root of the mean square
constexpr float moment = 0.2f;            // s that ears take together
constexpr float silent = 0.1f;            // of the loudest moment's power; what has less doesn't count
constexpr float shortPiece = 6;           // s
constexpr float lows = 200, highs = 1500; // Hz; below and above
constexpr float brightness = 0.6f;        // how much more the highs count

// A few high peaks must not keep a whole sound soft.
constexpr float highestPeak = 0.8f; // the Vorbis files overshoot a little
constexpr float mostHeldBack = 2;   // times; with more, a knock would lose its snap
constexpr float holding = 0.008f;   // s in which it is turned down for a peak, and up again
constexpr int levelRounds = 4;

namespace {

/// The bytes of its Vorbis file.
std::string Encode(const Sound& sound) {
    if (sound.samples.empty()) throw std::runtime_error("it is empty");
    const WorkFolder work;
    const std::string file = work.path / "sound.ogg";
    SF_INFO info{};
    info.samplerate = sound.rate;
    info.channels = sound.channels;
    info.format = SF_FORMAT_OGG | SF_FORMAT_VORBIS;
    SNDFILE* out = sf_open(file.c_str(), SFM_WRITE, &info);
    if (!out) throw std::runtime_error(Text(file, ": ", sf_strerror(nullptr)));
    double value = quality;
    sf_command(out, SFC_SET_VBR_ENCODING_QUALITY, &value, sizeof value);
    const sf_count_t frames = sf_count_t(sound.samples.size()) / sound.channels;
    sf_count_t written = 0;
    while (written < frames) {
        const sf_count_t part = std::min<sf_count_t>(framesAtOnce, frames - written);
        if (sf_writef_float(out, &sound.samples[size_t(written * sound.channels)], part) != part) break;
        written += part;
    }
    if (sf_close(out) || written != frames)
        throw std::runtime_error(Text(file, " cannot be written: ", std::strerror(errno)));
    return ReadFile(file);
}

std::map<std::string, uint64_t> ReadKeys(const std::filesystem::path& file) {
    std::map<std::string, uint64_t> keys;
    std::ifstream in(file);
    uint64_t key;
    for (std::string name; in >> key && std::getline(in >> std::ws, name);) keys[name] = key;
    return keys;
}

float Peak(std::span<const float> samples) {
    float peak = 0;
    for (const float sample : samples) peak = std::max(peak, std::abs(sample));
    return peak;
}

/// Of what goes on, such as speech: all its moments. Of what strikes and rings out: the loudest two.
float Loudness(const Sound& sound, bool goesOn) {
    const size_t channels = size_t(sound.channels), size = size_t(moment * float(sound.rate)) * channels;
    const auto speed = [&](float tone) { return 1 - std::exp(-2 * Engine::pi * tone / float(sound.rate)); };
    const float toLow = speed(lows), toMiddle = speed(highs);
    std::vector<float> power(sound.samples.size() / size + 1), low(channels), middle(channels);
    for (size_t i = 0; i < sound.samples.size(); ++i) {
        const size_t channel = i % channels;
        const float sample = sound.samples[i];
        low[channel] += (sample - low[channel]) * toLow;
        const float audible = sample - low[channel];
        middle[channel] += (audible - middle[channel]) * toMiddle;
        const float heard = audible + brightness * (audible - middle[channel]);
        power[i / size] += heard * heard / float(size);
    }
    if (!goesOn && float(power.size()) * moment < shortPiece) {
        float loudest = 0;
        for (size_t i = 0; i < power.size(); ++i)
            loudest = std::max(loudest, power[i] + (i + 1 < power.size() ? power[i + 1] : 0));
        return std::sqrt(loudest / 2);
    }
    const float least = silent * *std::max_element(power.begin(), power.end());
    float sum = 0;
    int count = 0;
    for (const float one : power)
        if (one >= least) sum += one, ++count;
    return std::sqrt(sum / float(count));
}

/// Turns it down around each peak that is too high, smoothly, so that waves keep their shape. The end is the
/// start's neighbour, or a loop would get a step at its seam.
void HoldPeaksBack(Sound& sound) {
    const std::span<float> samples = sound.samples;
    const size_t size = size_t(holding * float(sound.rate)) * size_t(sound.channels);
    const size_t count = (samples.size() + size - 1) / size;
    const auto stretch = [&](size_t i) {
        const size_t from = i * samples.size() / count, to = (i + 1) * samples.size() / count;
        return samples.subspan(from, to - from);
    };
    std::vector<float> allowed(count);
    for (size_t i = 0; i < count; ++i) allowed[i] = highestPeak / std::max(Peak(stretch(i)), highestPeak);
    for (size_t i = 0; i < count; ++i) {
        const float from = std::min(allowed[i], allowed[(i + count - 1) % count]);
        const float to = std::min(allowed[i], allowed[(i + 1) % count]);
        const std::span<float> here = stretch(i);
        for (size_t k = 0; k < here.size(); ++k)
            here[k] *= std::lerp(from, to, float(k) / float(here.size()));
    }
}

} // namespace

int BakeSounds(const std::vector<SoundItem>& items, const std::filesystem::path& folder, const Cache& cache) {
    std::filesystem::create_directories(folder);
    const auto file = [&](const std::string& name) { return folder / (name + ".ogg"); };
    std::map<std::string, uint64_t> known = ReadKeys(folder / list), keys;
    std::vector<const SoundItem*> changed;
    std::set<std::string> names;
    for (const SoundItem& item : items) {
        const uint64_t key = item.key ^ version;
        const auto old = known.find(item.name);
        if (!names.insert(item.name).second)
            Warn(item.source, Text("there already is a sound ", item.name));
        else if (old != known.end() && old->second == key && std::filesystem::exists(file(item.name)))
            keys[item.name] = key;
        else
            changed.push_back(&item);
    }

    std::vector<char> made(changed.size());
    InParallel("Recording sounds", changed.size(), [&](size_t i) {
        try {
            const SoundItem& item = *changed[i];
            WriteIfChanged(file(item.name),
                           cache.Get(item.key ^ version, [&] { return Encode(item.make()); }));
            made[i] = true;
        } catch (const std::exception& fault) {
            Warn(changed[i]->source, Text(changed[i]->name, ": ", fault.what()));
        }
    });
    for (size_t i = 0; i < changed.size(); ++i)
        if (made[i]) keys[changed[i]->name] = changed[i]->key ^ version;
    for (const auto& [name, key] : known)
        if (!keys.contains(name)) std::filesystem::remove(file(name));
    if (keys != known) {
        std::ofstream out(folder / list);
        for (const auto& [name, key] : keys) out << key << " " << name << "\n";
    }
    return int(std::count(made.begin(), made.end(), true));
}

void SetLevel(Sound& sound, float level, bool goesOn) {
    const float loudness = Loudness(sound, goesOn), wanted = level * loud;
    if (!(loudness > 0)) return;
    const float most = mostHeldBack * highestPeak / Peak(sound.samples);
    const Sound plain = sound;
    // Holding peaks back takes some of the loudness, which the next round makes up for.
    float factor = wanted / loudness;
    for (int round = 0; round < levelRounds; ++round) {
        factor = std::min(factor, most);
        sound = plain;
        for (float& sample : sound.samples) sample *= factor;
        if (Peak(sound.samples) <= highestPeak) return;
        HoldPeaksBack(sound);
        factor *= wanted / Loudness(sound, goesOn);
    }
}

Sound ReadSound(const std::filesystem::path& file) {
    SF_INFO info{};
    SNDFILE* in = sf_open(file.c_str(), SFM_READ, &info);
    if (!in) throw std::runtime_error(sf_strerror(nullptr));
    if (info.frames == SF_COUNT_MAX) info.frames = 0; // it has no end
    Sound sound{info.samplerate, info.channels, std::vector<float>(size_t(info.frames * info.channels))};
    const sf_count_t read = sf_readf_float(in, sound.samples.data(), info.frames);
    sound.samples.resize(size_t(read * info.channels));
    if (const char* comment = sf_get_string(in, SF_STR_COMMENT)) sound.comment = comment;
    sf_close(in);
    return sound;
}

std::string TextOf(const Value& value) {
    std::string text = Text(int(value.kind), value.flag, value.number, value.text, "[");
    for (const Value& item : value.items) text += TextOf(item);
    for (const auto& [name, member] : value.members) text += Text(name, ":", TextOf(member));
    return text + "]";
}

std::optional<int> NoteNumber(std::string_view name) {
    constexpr std::string_view letters = "c d ef g a b"; // their places are half tones
    if (name.size() < 2 || name[0] == ' ') return {};
    const size_t letter = letters.find(name[0]);
    const char octave = name.back();
    const std::string_view sign = name.substr(1, name.size() - 2);
    if (letter == letters.npos || octave < '0' || octave > '9' ||
        (!sign.empty() && sign != "#" && sign != "b"))
        return {};
    return int(letter) + (sign == "#") - (sign == "b") + 12 * (octave - '0' + 1);
}

WorkFolder::WorkFolder() {
    std::string name = (std::filesystem::temp_directory_path() / "bake_XXXXXX").string();
    if (!mkdtemp(name.data())) throw std::runtime_error(Text(name, " cannot be made"));
    path = name;
}

WorkFolder::~WorkFolder() {
    std::error_code ignored;
    std::filesystem::remove_all(path, ignored);
}

} // namespace Bake
