#include "Sounds.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <stdexcept>

using Engine::Text;
using Engine::Value;

namespace Bake {

constexpr uint64_t version = 2;      // another number makes all lines anew
constexpr float silence = 0.01f;     // of the highest peak; what is softer at either end is cut off
constexpr float breath = 0.06f;      // s that are left there
constexpr float mostMissing = 0.1f;  // s of a recording; some programs write a little less than they say
constexpr const char* tempo = "135"; // words a minute, where eSpeak NG speaks

namespace {

struct Speaker {
    const char* language; // as folders and texts call it
    const char* standIn;  // the voice of eSpeak NG that speaks what is not recorded
};

constexpr Speaker speakers[] = {{"English", "en-us+f5"}, {"Russian", "ru+f5"}};

void CutSilence(Sound& sound) {
    const auto& samples = sound.samples;
    float peak = 0;
    for (const float sample : samples) peak = std::max(peak, std::abs(sample));
    const auto loud = [&](float sample) { return std::abs(sample) > silence * peak; };
    const ptrdiff_t rest = ptrdiff_t(breath * float(sound.rate));
    const ptrdiff_t first = std::find_if(samples.begin(), samples.end(), loud) - samples.begin();
    const ptrdiff_t last = samples.rend() - std::find_if(samples.rbegin(), samples.rend(), loud);
    if (first >= last) throw std::runtime_error("nothing can be heard");
    sound.samples = {samples.begin() + std::max<ptrdiff_t>(first - rest, 0),
                     samples.begin() + std::min(last + rest, ptrdiff_t(samples.size()))};
}

Sound Levelled(Sound sound) {
    SetLevel(sound);
    return sound;
}

Sound Speak(const char* voice, const std::string& text) {
    const WorkFolder work;
    const std::string spoken = work.path / "spoken.wav";
    Run({"espeak-ng", "-v", voice, "-s", tempo, "-w", spoken, "--", text});
    Sound sound = ReadSound(spoken);
    CutSilence(sound);
    return sound;
}

/// Throws the reason why the line has to do without it.
Sound ReadRecording(const std::filesystem::path& file, const std::string& text) {
    if (!std::filesystem::exists(file)) throw std::runtime_error("there is no such file");
    Sound sound = ReadSound(file);
    if (sound.comment != text) throw std::runtime_error(Text("its comment says \"", sound.comment, "\""));
    // Of a damaged file the rest would play. The last page of an Ogg file tells where it all ends.
    const std::string ogg = ReadFile(file);
    uint64_t end = 0; // in samples
    ogg.copy(reinterpret_cast<char*>(&end), sizeof end, ogg.rfind("OggS") + 6);
    if (sound.Seconds() + mostMissing < float(end) / float(sound.rate))
        throw std::runtime_error("a part of it is missing");
    CutSilence(sound);
    return sound;
}

/// Has the line made from its recording, or by the stand-in, which is told.
void Cast(SoundItem& line, const Speaker& speaker, const std::string& text,
          const std::filesystem::path& recording) {
    try {
        line.make = [sound = ReadRecording(recording, text)] { return Levelled(sound); };
        line.key = Hash(ReadFile(recording), version);
    } catch (const std::exception& fault) {
        Note(recording, Text("eSpeak NG speaks this line until tools/record is run: ", fault.what()));
        line.make = [&speaker, text] { return Levelled(Speak(speaker.standIn, text)); };
        line.key = Hash(Text(speaker.language, ":", text), version);
    }
}

} // namespace

std::vector<SoundItem> Voices(const std::filesystem::path& content) {
    std::vector<SoundItem> items;
    ReadMembers(content / "voices", [&](const auto& file, const std::string& name, const Value& value) {
        for (const auto& [language, text] : value.members)
            if (std::none_of(std::begin(speakers), std::end(speakers),
                             [&](const Speaker& speaker) { return speaker.language == language; }))
                throw Engine::BadText{text.line,
                                      Text("nobody in tools/bake/Voices.cpp speaks \"", language, "\"")};
        for (const Speaker& speaker : speakers) {
            const Value* text = value.Find(speaker.language);
            if (!text || text->text.empty())
                throw Engine::BadText{value.line, Text("the line has no ", speaker.language, " text")};
            const std::string place = Text(speaker.language, "/", name);
            SoundItem& line = items.emplace_back(Text("MultiLanguage/", place), file);
            Cast(line, speaker, text->text, content / "voices" / (place + ".ogg"));
        }
    });
    return items;
}

} // namespace Bake
