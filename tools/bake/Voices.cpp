#include "Sounds.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <fstream>
#include <stdexcept>

using Engine::Text;
using Engine::Value;

namespace Bake {

// The speaker is grown up. Played a little faster than spoken, the voice gets a child's size.
constexpr float childlike = 1.16f;
constexpr float loudest = 0.85f;
constexpr float silence = 0.01f; // what is softer at either end is cut off
constexpr float breath = 0.03f;  // s that are left there

namespace {

struct Speaker {
    const char* language; // as folders and texts call it
    const char* voice;
    const char* height; // 0 to 99
    const char* speed;  // words a minute
};

constexpr Speaker speakers[] = {
    {"English", "en-us+f4", "74", "128"},
    {"Russian", "ru+f4", "74", "122"},
};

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

Sound Speak(const Speaker& speaker, const std::string& text) {
    const WorkFolder work;
    const std::string words = work.path / "words.txt", spoken = work.path / "spoken.wav";
    std::ofstream(words) << text;
    Run({"espeak-ng", "-v", speaker.voice, "-p", speaker.height, "-s", speaker.speed, "-f", words, "-w",
         spoken});
    Sound sound = ReadSound(spoken);
    CutSilence(sound);
    sound.rate = int(float(sound.rate) * childlike);
    float peak = 0;
    for (const float sample : sound.samples) peak = std::max(peak, std::abs(sample));
    for (float& sample : sound.samples) sample *= loudest / peak;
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
