#include "Sounds.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <set>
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

/// The voice of eSpeak NG that speaks what is not recorded, for each language.
const std::map<std::string, const char*> standIns{{"English", "en-us+f5"}, {"Russian", "ru+f5"}};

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
    const std::string ogg = ReadFile(file);
    if (!ogg.starts_with("OggS")) throw std::runtime_error("it is no Ogg Vorbis file");
    Sound sound = ReadSound(file);
    if (sound.comment != text)
        throw std::runtime_error(Text("its comment says \"", sound.comment, "\" and not \"", text, "\""));
    // Of a damaged file the rest would play. The last page of an Ogg file tells where it all ends.
    uint64_t end = 0; // in samples
    ogg.copy(reinterpret_cast<char*>(&end), sizeof end, ogg.rfind("OggS") + 6);
    if (sound.Seconds() + mostMissing < float(end) / float(sound.rate))
        throw std::runtime_error("a part of it is missing");
    CutSilence(sound);
    return sound;
}

/// Tells it once for all these places: a new language lacks everything.
void NoteTogether(const std::vector<std::string>& places, const std::string& what) {
    if (places.size() == 1) Note(places[0], what);
    if (places.size() > 1) Note(places[0], Text(what, " (and ", places.size() - 1, " more)"));
}

} // namespace

std::vector<SoundItem> Voices(const std::filesystem::path& content) {
    const std::filesystem::path folder = content / "voices";
    struct Line {
        std::filesystem::path file;
        std::string name;
        Value texts;
    };
    std::vector<Line> lines;
    std::map<std::string, std::string> languages; // and where each comes first
    const int before = Warnings();
    ReadMembers(folder, [&](const auto& file, const std::string& name, const Value& texts) {
        lines.push_back({file, name, texts});
        for (const auto& [language, text] : texts.members)
            languages.emplace(language, Text(file.string(), ":", text.line));
    });

    std::vector<SoundItem> items;
    std::set<std::filesystem::path> recordings;
    for (const auto& [language, place] : languages) {
        const auto standIn = standIns.find(language);
        if (standIn == standIns.end()) {
            Warn(place, Text("nobody in tools/bake/Voices.cpp speaks \"", language, "\""));
            continue;
        }
        std::vector<std::string> untranslated, unrecorded;
        for (const Line& line : lines) {
            const Value* text = line.texts.Find(language);
            if (!text || text->text.empty()) {
                untranslated.push_back(Text(line.file.string(), ":", line.texts.line));
                continue;
            }
            SoundItem& item = items.emplace_back(Text("MultiLanguage/", language, "/", line.name), line.file);
            const auto recording = *recordings.insert(folder / language / (line.name + ".ogg")).first;
            item.make = [voice = standIn->second, text = text->text] { return Levelled(Speak(voice, text)); };
            item.key = Hash(Text(language, ":", text->text), version);
            if (!std::filesystem::exists(recording)) {
                unrecorded.push_back(recording.string());
                continue;
            }
            try {
                item.make = [sound = ReadRecording(recording, text->text)] { return Levelled(sound); };
                item.key = Hash(ReadFile(recording), version);
            } catch (const std::exception& fault) {
                Note(recording, Text("eSpeak NG speaks this line, because ", fault.what()));
            }
        }
        NoteTogether(untranslated, Text("this line has no ", language, " text"));
        NoteTogether(unrecorded, "eSpeak NG speaks this line until it is recorded");
    }

    if (Warnings() > before) return items; // what isn't understood may ask for the other files
    std::vector<std::string> unheard;
    for (const char* extension : {".ogg", ".m4a", ".mp3", ".wav"})
        for (const std::filesystem::path& file : FilesIn(folder, extension))
            if (!recordings.contains(file)) unheard.push_back(file.string());
    NoteTogether(unheard, "no line asks for this file");
    return items;
}

} // namespace Bake
