#include "Festival.h"
#include "Sounds.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/maths/Maths.h"

#include <fstream>
#include <stdexcept>

using Engine::Text;
using Engine::Value;

namespace Bake {

// Both speak at their own pitch: a voice that is raised to a child's is much harder to understand.
constexpr const char* englishVoice = "cmu_us_slt_arctic_hts"; // of Festival
constexpr const char* russianVoice = "ru+f5";                 // of eSpeak NG
constexpr const char* russianHeight = "56";                   // 0 to 99
constexpr const char* russianSpeed = "135";                   // words a minute
constexpr uint64_t version = 1;                               // another number has all lines spoken anew
constexpr float silence = 0.01f;                              // what is softer at either end is cut off
constexpr float breath = 0.06f;                               // s that are left there
constexpr float clear = 1500; // Hz; above are the consonants, which eSpeak swallows,
constexpr float clearer = 1;  // so this much of them is added

namespace {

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

Sound SpeakEnglish(const std::string& text) {
    thread_local Festival festival(englishVoice);
    return festival.Speak(text);
}

Sound SpeakRussian(const std::string& text) {
    const WorkFolder work;
    const std::string words = work.path / "words.txt", spoken = work.path / "spoken.wav";
    std::ofstream(words) << lively[0] << text << lively[1];
    Run({"espeak-ng", "-m", "-v", russianVoice, "-p", russianHeight, "-s", russianSpeed, "-f", words, "-w",
         spoken});
    Sound sound = ReadSound(spoken);
    AddClearness(sound);
    return sound;
}

struct Speaker {
    const char* language; // as folders and texts call it
    Sound (*speak)(const std::string& text);
};

constexpr Speaker speakers[] = {{"English", SpeakEnglish}, {"Russian", SpeakRussian}};

Sound Record(const Speaker& speaker, const std::string& text) {
    Sound sound = speaker.speak(text);
    CutSilence(sound);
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
            const uint64_t key = Hash(Text(speaker.language, ":", text->text), Hash("voice", version));
            items.push_back({Text("MultiLanguage/", speaker.language, "/", name), file, key,
                             [&speaker, words = text->text] { return Record(speaker, words); }});
        }
    });
    return items;
}

} // namespace Bake
