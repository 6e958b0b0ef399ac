#include "Sounds.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/maths/Maths.h"

#include <fstream>
#include <stdexcept>

using Engine::Text;
using Engine::Value;

namespace Bake {

// The speaker is grown up. Played a little faster than spoken, the voice gets a child's size.
constexpr float childlike = 1.16f;
constexpr float silence = 0.01f; // what is softer at either end is cut off
constexpr float breath = 0.03f;  // s that are left there
constexpr float clear = 1500;    // Hz; above are the consonants, which the speakers swallow,
constexpr float clearer = 1;     // so this much of them is added

namespace {

struct Speaker {
    const char* language; // as folders and texts call it
    const char* voice;
    const char* height; // 0 to 99
    const char* speed;  // words a minute
};

constexpr Speaker speakers[] = {
    {"English", "en-us+f5", "56", "128"},
    {"Russian", "ru+f5", "56", "122"},
};

/// Around the words: up and down more than grown-ups speak among themselves.
constexpr const char* lively[] = {"<speak><prosody range=\"x-high\">", "</prosody></speak>"};

void CutSilence(Sound& sound) {
    const auto loud = [](float sample) { return std::abs(sample) > silence; };
    const auto& samples = sound.samples;
    const ptrdiff_t rest = ptrdiff_t(breath * float(sound.rate));
    const ptrdiff_t first = std::find_if(samples.begin(), samples.end(), loud) - samples.begin();
    const ptrdiff_t last = samples.rend() - std::find_if(samples.rbegin(), samples.rend(), loud);
    if (first >= last) throw std::runtime_error("nothing can be heard");
    sound.samples = {samples.begin() + std::max<ptrdiff_t>(first - rest, 0),
                     samples.begin() + std::min(last + rest, ptrdiff_t(samples.size()))};
}

void AddClearness(Sound& sound) {
    const float speed = 1 - std::exp(-2 * Engine::pi * clear / float(sound.rate));
    float low = 0;
    for (float& sample : sound.samples) {
        low += (sample - low) * speed;
        sample += clearer * (sample - low);
    }
}

Sound Speak(const Speaker& speaker, const std::string& text) {
    const WorkFolder work;
    const std::string words = work.path / "words.txt", spoken = work.path / "spoken.wav";
    std::ofstream(words) << lively[0] << text << lively[1];
    Run({"espeak-ng", "-m", "-v", speaker.voice, "-p", speaker.height, "-s", speaker.speed, "-f", words, "-w",
         spoken});
    Sound sound = ReadSound(spoken);
    CutSilence(sound);
    AddClearness(sound);
    sound.rate = int(float(sound.rate) * childlike);
    SetLevel(sound);
    return sound;
}

} // namespace

std::vector<SoundItem> Voices(const std::filesystem::path& content) {
    std::vector<SoundItem> items;
    ReadMembers(content / "voices", [&](const auto& file, const std::string& name, const Value& value) {
        for (const auto& [language, text] : value.members)
            if (std::none_of(std::begin(speakers), std::end(speakers),
                             [&](const Speaker& speaker) { return speaker.language == language; }))
                throw Engine::BadText{text.line, Text("nobody speaks \"", language, "\"")};
        for (const Speaker& speaker : speakers) {
            const Value* text = value.Find(speaker.language);
            if (!text || text->text.empty())
                throw Engine::BadText{value.line, Text("the line has no ", speaker.language, " text")};
            const uint64_t key =
                Hash(Text(speaker.voice, speaker.height, speaker.speed, childlike, text->text));
            items.push_back({Text("MultiLanguage/", speaker.language, "/", name), file, key,
                             [&speaker, words = text->text] { return Speak(speaker, words); }});
        }
    });
    return items;
}

} // namespace Bake
