// An effect is a few layers of tones, noises and little voices; Synth.h plays them.

#include "Sounds.h"
#include "Synth.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <sstream>

using Engine::Text;
using Engine::Value;

namespace Bake {

constexpr int rate = 44100;
constexpr int deepest = 8; // effects within effects; more must be a circle

namespace {

struct Effect {
    float level = 1, repeats = 0;
    Value written; // the layers
    std::vector<Layer> layers;
    std::string text; // all that it was made from

    FIELDS(level, repeats, Engine::As(written, "layers"))
};

/// Another effect among the layers.
struct Included {
    std::string sound;
    float higher = 0, at = 0, volume = 1;

    FIELDS(sound, higher, at, volume)
};

struct WrittenLayer : Layer {
    Value tone, glide;

    FIELDS(Engine::FieldsOf<Layer>(this), tone, Engine::As(glide, "to"))
};

/// Reads effects, which may stand in each other's layers.
class Reader {
public:
    std::map<std::string, Value, std::less<>> known;

    Effect Read(const Value& value, int depth = 0) const {
        Effect effect;
        effect.text = TextOf(value);
        if (value.Is(Value::Kind::List))
            effect.written = value;
        else
            Fill(effect, value);
        if (!(effect.repeats >= 0 && effect.repeats <= 30))
            throw Engine::BadText{value.line, "an effect may last up to 30 seconds"};
        for (const Value& layer : effect.written.items)
            if (layer.Find("sound"))
                Include(effect, layer, depth);
            else
                effect.layers.push_back(ReadLayer(layer));
        if (effect.layers.empty()) throw Engine::BadText{value.line, "an effect is a list of layers"};
        return effect;
    }

private:
    void Include(Effect& effect, const Value& value, int depth) const {
        Included included;
        Fill(included, value);
        const auto& [name, higher, at, volume] = included;
        const auto other = known.find(name);
        if (other == known.end()) throw Engine::BadText{value.line, Text("there is no effect ", name)};
        if (depth == deepest) throw Engine::BadText{value.line, Text(name, " is in itself")};
        const Effect inner = Read(other->second, depth + 1);
        effect.text += inner.text;
        for (Layer layer : inner.layers) {
            for (float& tone : layer.tones) tone *= std::exp2(higher / 12);
            for (float& tone : layer.to) tone *= std::exp2(higher / 12);
            layer.at += at;
            layer.volume *= volume;
            effect.layers.push_back(layer);
        }
    }

    static std::vector<float> Tones(const Value& value) {
        if (value.Is(Value::Kind::Number) && value.number > 0) return {float(value.number)};
        std::vector<float> tones;
        std::istringstream words(value.text);
        for (std::string word; words >> word;) {
            const std::optional<int> note = NoteNumber(word);
            tones.push_back(note ? 440 * std::exp2(float(*note - 69) / 12)
                                 : std::strtof(word.c_str(), nullptr));
            if (!(tones.back() > 0)) throw Engine::BadText{value.line, Text("\"", word, "\" is no tone")};
        }
        return tones;
    }

    static Layer ReadLayer(const Value& value) {
        WrittenLayer layer;
        Fill(layer, value);
        layer.tones = Tones(layer.tone);
        layer.to = Tones(layer.glide);
        if (layer.tones.empty()) throw Engine::BadText{value.line, "a layer needs a tone"};
        if (!IsWave(layer.wave))
            throw Engine::BadText{value.line, Text("there is no wave \"", layer.wave, "\"")};
        if (layer.says.empty() || !std::all_of(layer.says.begin(), layer.says.end(), IsVowel))
            throw Engine::BadText{value.line, Text("no doll can say \"", layer.says, "\"")};
        const float end = layer.at + layer.length + (layer.many > 1 ? layer.over : 0);
        if (!(layer.length > 0 && layer.at >= 0 && layer.over >= 0 && end <= 30 && layer.many <= 500))
            throw Engine::BadText{value.line, "a layer may last up to 30 seconds and sound 500 times"};
        return layer;
    }
};

} // namespace

std::vector<SoundItem> Effects(const std::filesystem::path& content) {
    Reader reader;
    std::map<std::string, std::filesystem::path> files;
    ReadMembers(content / "sounds", [&](const auto& file, const std::string& name, const Value& value) {
        if (!files.emplace(name, file).second) throw Engine::BadText{value.line, "there already is one"};
        reader.known[name] = value;
    });
    std::vector<SoundItem> items;
    for (const auto& [name, file] : files) try {
            const Value& value = reader.known.at(name);
            const Effect effect = reader.Read(value);
            const std::string source = Text(file.string(), ":", value.line);
            items.push_back({Text("NonLanguage/", name), source, Hash(effect.text), [effect] {
                                 Sound sound{rate, 1, Play(effect.layers, rate, effect.repeats)};
                                 SetLevel(sound, effect.level, effect.repeats > 0);
                                 return sound;
                             }});
        } catch (const Engine::BadText& fault) { Warn(file, fault.line, Text(name, ": ", fault.problem)); }
    return items;
}

} // namespace Bake
