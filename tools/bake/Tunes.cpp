// A tune is a short text of chords and notes; it becomes MIDI, which FluidSynth plays with a soundfont.

#include "Kit.h"
#include "Sounds.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <fstream>
#include <iterator>
#include <numeric>
#include <sstream>
#include <stdexcept>

using Engine::Text;
using Engine::Value;

namespace Bake {

constexpr int ticksPerBeat = 480;
constexpr int drumChannel = 9;
constexpr size_t mostPlayers = 15;            // besides the drums
constexpr int seats[] = {64, 46, 82, 56, 72}; // of the players, from left (0) to right (127)
constexpr float lastRing = 2;                 // s that the last notes may ring out; a loop starts over them
constexpr const char* soundfonts[] = {"/usr/share/sounds/sf3/FluidR3Mono_GM.sf3",
                                      "/usr/share/sounds/sf2/FluidR3_GM.sf2"};

namespace {

struct Instrument {
    int number;   // as MIDI counts them
    int loudness; // dB that it is recorded louder than the softest; all are played equally loud
};
const std::map<std::string, Instrument, std::less<>> instruments{
    {"piano", {0, 2}},        {"bright piano", {1, 1}},  {"electric piano", {4, 8}},  {"celesta", {8, 5}},
    {"glockenspiel", {9, 6}}, {"music box", {10, 10}},   {"vibraphone", {11, 5}},     {"marimba", {12, 6}},
    {"xylophone", {13, 0}},   {"dulcimer", {15, 2}},     {"organ", {19, 9}},          {"accordion", {21, 6}},
    {"guitar", {24, 3}},      {"jazz guitar", {26, 13}}, {"bass", {32, 10}},          {"slap bass", {36, 5}},
    {"synth bass", {39, 16}}, {"violin", {40, 6}},       {"pizzicato", {45, 6}},      {"harp", {46, 4}},
    {"timpani", {47, 5}},     {"strings", {48, 7}},      {"choir", {52, 8}},          {"trumpet", {56, 10}},
    {"trombone", {57, 12}},   {"tuba", {58, 13}},        {"muted trumpet", {59, 13}}, {"brass", {61, 11}},
    {"saxophone", {65, 10}},  {"oboe", {68, 9}},         {"bassoon", {70, 8}},        {"clarinet", {71, 9}},
    {"flute", {73, 9}},       {"recorder", {74, 13}},    {"pan flute", {75, 8}},      {"whistle", {78, 15}},
    {"ocarina", {79, 12}},    {"calliope", {82, 19}},    {"warm pad", {89, 8}},       {"banjo", {105, 7}},
    {"kalimba", {108, 4}},    {"steel drums", {114, 6}}, {"applause", {126, 6}}};

const std::map<std::string, int, std::less<>> drums{
    {"kick", 36},    {"stick", 37}, {"snare", 38},    {"clap", 39},     {"hat", 42},      {"lowtom", 45},
    {"open", 46},    {"tom", 47},   {"crash", 49},    {"hightom", 50},  {"ride", 51},     {"tambourine", 54},
    {"cowbell", 56}, {"bongo", 60}, {"lowbongo", 61}, {"conga", 63},    {"lowconga", 64}, {"shaker", 70},
    {"guiro", 73},   {"wood", 76},  {"lowwood", 77},  {"triangle", 81}, {"castanets", 85}};

struct Event {
    int tick;
    bool starts; // notes end before others start at the same time
    std::string bytes;

    bool operator<(const Event& other) const {
        return std::tie(tick, starts, bytes) < std::tie(other.tick, other.starts, other.bytes);
    }
};

struct Tune {
    float tempo = 110; // beats a minute
    int beats = 4;     // in a bar
    bool loop = true;
    float level = 1;
    float ring = lastRing;
    Value chordNames, parts; // as they are written
    FIELDS(tempo, beats, loop, level, ring, Engine::As(chordNames, "chords"), parts)

    std::vector<std::vector<int>> chords; // notes from the fourth octave on, one chord a bar
    std::vector<std::string> players;     // instruments
    std::vector<Event> events;
    int bars = 0;

    float Seconds() const { return float(bars * beats) * 60 / tempo; }
};

struct Part {
    std::string instrument = "piano";
    float volume = 0.8f, step = 1;
    int octaves = 0;
    std::string bars;
    Value notes, pattern; // as they are written
    FIELDS(instrument, volume, step, octaves, bars, notes, pattern)
};

std::vector<std::string> Words(std::string text) {
    std::ranges::replace(text, '|', ' ');
    std::istringstream in(text);
    return {std::istream_iterator<std::string>(in), {}};
}

/// "C", "F#m", "G7", "Bbmaj7": the notes of the chord.
std::vector<int> Chord(int line, const std::string& name) {
    static const std::map<std::string, std::vector<int>, std::less<>> kinds{
        {"", {0, 4, 7}},         {"m", {0, 3, 7}},    {"7", {0, 4, 7, 10}}, {"m7", {0, 3, 7, 10}},
        {"maj7", {0, 4, 7, 11}}, {"6", {0, 4, 7, 9}}, {"sus", {0, 5, 7}}};
    const size_t length = name.size() > 1 && (name[1] == '#' || name[1] == 'b') ? 2 : 1;
    const std::string root = Text(char(std::tolower(name[0])), name.substr(1, length - 1), 4);
    const std::optional<int> note = NoteNumber(root);
    const auto kind = kinds.find(name.substr(length));
    if (!note || kind == kinds.end())
        throw Engine::BadText{line,
                              Text("\"", name, "\" is no chord such as C, F#m, G7, Am7, Bbmaj7, D6 or Esus")};
    std::vector<int> notes;
    for (const int step : kind->second) notes.push_back(*note + step);
    return notes;
}

/// A note's name, a drum's, or a number: 1 is the chord's lowest note, 2 the next, and so on upwards.
int Key(int line, const std::string& word, const std::vector<int>& chord, bool drumming) {
    if (drumming) {
        if (const auto drum = drums.find(word); drum != drums.end()) return drum->second;
        throw Engine::BadText{line, Text("there is no drum \"", word, "\" in tools/bake/Tunes.cpp")};
    }
    if (const std::optional<int> note = NoteNumber(word)) return *note;
    if (const int number = std::atoi(word.c_str()); Text(number) == word && number > 0) {
        const int size = int(chord.size());
        return chord[size_t((number - 1) % size)] + 12 * ((number - 1) / size);
    }
    throw Engine::BadText{line, Text("\"", word, "\" is no note such as c4, f#4 or bb4")};
}

std::string Bytes(std::initializer_list<int> values) {
    std::string bytes;
    for (const int value : values) bytes += char(value);
    return bytes;
}

/// "1-8 17": the numbers of these bars, counted from 0; without a text all of them.
std::vector<int> Bars(int line, const std::string& text, int last) {
    std::vector<int> bars(text.empty() ? size_t(last) : 0);
    std::iota(bars.begin(), bars.end(), 0);
    for (const std::string& word : Words(text)) {
        const size_t dash = word.find('-');
        const int from = std::atoi(word.c_str()), to = dash == word.npos ? from : std::atoi(&word[dash + 1]);
        const bool isWhole = word == (dash == word.npos ? Text(from) : Text(from, "-", to));
        if (!isWhole || from < 1 || to < from || to > last)
            throw Engine::BadText{
                line, Text("\"", word, "\" is no bar from 1 to ", last, " and no span such as 1-2")};
        for (int bar = from; bar <= to; ++bar) bars.push_back(bar - 1);
    }
    return bars;
}

struct Word {
    std::string text;
    int line;
};

/// The notes and rests of a part. A bar that ends, with "|" or a line of the list, must be full.
std::vector<Word> Notes(const Value& written, int perBar) {
    std::vector<Word> words;
    const auto add = [&](int line, const std::string& text) {
        std::istringstream in(text);
        for (std::string bar; std::getline(in, bar, '|');) {
            const std::vector<std::string> notes = Words(bar);
            if (!in.eof() && !notes.empty() && int(notes.size()) != perBar)
                throw Engine::BadText{line, Text(notes.size(), " notes and rests in the bar \"", bar,
                                                 "\", which needs ", perBar)};
            for (const std::string& note : notes) words.push_back({note, line});
        }
    };
    add(written.line, written.text);
    for (const Value& line : written.items) add(line.line, line.text + "|");
    return words;
}

/// The channel of an instrument, which several parts may share.
int Channel(Tune& tune, const std::string& instrument) {
    if (instrument == "drums") return drumChannel;
    const auto player = std::find(tune.players.begin(), tune.players.end(), instrument);
    const int seat = int(player - tune.players.begin()), channel = seat < drumChannel ? seat : seat + 1;
    if (player == tune.players.end()) {
        tune.players.push_back(instrument);
        const int place = seats[size_t(seat) % std::size(seats)];
        const Instrument& played = instruments.find(instrument)->second;
        const int level = int(127 * std::pow(10, -float(played.loudness) / 40));
        tune.events.push_back({0, false, Bytes({0xc0 | channel, played.number})});
        tune.events.push_back({0, false, Bytes({0xb0 | channel, 7, level})});
        tune.events.push_back({0, false, Bytes({0xb0 | channel, 10, place})});
    }
    return channel;
}

void AddPart(Tune& tune, const Value& value) {
    Part part;
    Fill(part, value);
    const bool drumming = part.instrument == "drums", repeats = part.notes.Is(Value::Kind::None);
    if (!drumming && !instruments.contains(part.instrument))
        throw Engine::BadText{value.line,
                              Text("nobody in tools/bake/Tunes.cpp plays the \"", part.instrument, "\"")};
    if (!(part.step > 0)) throw Engine::BadText{value.line, "a step needs a length"};
    const std::vector<int> bars = Bars(value.line, part.bars, tune.bars);
    const auto steps = [&](size_t count) {
        return int(std::lround(float(int(count) * tune.beats) / part.step));
    };
    const std::vector<Word> words = Notes(repeats ? part.pattern : part.notes, steps(1));
    const int total = steps(bars.size());
    if (words.empty()) throw Engine::BadText{value.line, "a part needs notes or a pattern"};
    if (!repeats && int(words.size()) != total)
        throw Engine::BadText{value.line, Text(words.size(), " notes and rests for the ", part.instrument,
                                               ", but its bars need ", total)};
    const int channel = Channel(tune, part.instrument);
    if (tune.players.size() > mostPlayers)
        throw Engine::BadText{value.line, Text("a tune has at most ", mostPlayers, " instruments")};

    const int ticks = int(std::lround(part.step * ticksPerBeat));
    for (int i = 0; i < total; ++i) {
        const auto& [word, line] = words[size_t(i) % words.size()];
        if (word == "." || word == "_") continue; // a rest, or the note before goes on
        int length = 1;
        while (i + length < total && words[size_t(i + length) % words.size()].text == "_") ++length;
        const int ticksPerBar = tune.beats * ticksPerBeat, place = i * ticks;
        const int start = bars[size_t(place / ticksPerBar)] * ticksPerBar + place % ticksPerBar;
        const int beat = start / ticksPerBeat;
        const std::vector<int>& chord = tune.chords[size_t(beat / tune.beats)];
        // The first beat is played a little harder, and notes between the beats softer.
        const float accent = start % ticksPerBeat ? 0.86f : beat % tune.beats ? 0.94f : 1;
        // Twice the force sounds four times as strong.
        const int force = std::clamp(int(127 * std::sqrt(part.volume * accent)), 1, 127);
        std::istringstream together(word);
        for (std::string note; std::getline(together, note, '+');) {
            const int key = Key(line, note, chord, drumming) + 12 * part.octaves;
            if (key < 0 || key > 127) throw Engine::BadText{line, Text("\"", note, "\" is out of reach")};
            tune.events.push_back({start, true, Bytes({0x90 | channel, key, force})});
            tune.events.push_back(
                {start + length * ticks - ticks / 12, false, Bytes({0x80 | channel, key, 0})});
        }
    }
}

Tune Read(const Value& value) {
    Tune tune;
    Fill(tune, value);
    for (const std::string& chord : Words(tune.chordNames.text))
        tune.chords.push_back(Chord(tune.chordNames.line, chord));
    tune.bars = int(tune.chords.size());
    if (tune.parts.items.empty() || !tune.bars || !(tune.tempo > 20) || tune.beats < 1)
        throw Engine::BadText{value.line, "a tune needs chords, parts and a tempo above 20"};
    for (const Value& part : tune.parts.items) AddPart(tune, part);
    std::sort(tune.events.begin(), tune.events.end());
    return tune;
}

std::string BigEndian(uint32_t value, int bytes) {
    std::string text;
    while (bytes--) text += char(value >> (8 * bytes));
    return text;
}

/// MIDI's numbers: seven bits a byte, the last one without the top bit.
std::string Delay(uint32_t ticks) {
    std::string text(1, char(ticks & 127));
    while (ticks >>= 7) text.insert(text.begin(), char((ticks & 127) | 128));
    return text;
}

std::string Midi(const Tune& tune) {
    std::string track = Delay(0) + "\xff\x51\x03" + BigEndian(uint32_t(60000000 / tune.tempo), 3);
    int now = 0;
    for (const Event& event : tune.events) {
        track += Delay(uint32_t(event.tick - now)) + event.bytes;
        now = event.tick;
    }
    const int end = tune.bars * tune.beats * ticksPerBeat + int(lastRing * tune.tempo / 60 * ticksPerBeat);
    track += Delay(uint32_t(end - now)) + std::string("\xff\x2f\x00", 3);
    return "MThd" + BigEndian(6, 4) + BigEndian(0, 2) + BigEndian(1, 2) + BigEndian(ticksPerBeat, 2) +
           "MTrk" + BigEndian(uint32_t(track.size()), 4) + track;
}

Sound Play(const Tune& tune) {
    const auto* soundfont = std::find_if(std::begin(soundfonts), std::end(soundfonts),
                                         [](const char* file) { return std::filesystem::exists(file); });
    if (soundfont == std::end(soundfonts)) throw std::runtime_error("no soundfont is installed");
    const WorkFolder work;
    const std::string notes = work.path / "tune.mid", played = work.path / "tune.wav";
    std::ofstream(notes, std::ios::binary) << Midi(tune);
    // Unpacking all instruments would take far longer than playing.
    Run({"fluidsynth", "-o", "synth.dynamic-sample-loading=1", "-q", "-n", "-i", "-r", "44100", "-g", "1",
         "-T", "wav", "-F", played, *soundfont, notes});

    Sound sound = ReadSound(played);
    std::vector<float>& samples = sound.samples;
    const auto count = [&](float seconds) {
        return size_t(std::lround(seconds * float(sound.rate))) * size_t(sound.channels);
    };
    const size_t length = count(tune.Seconds());
    if (samples.size() < length) throw std::runtime_error("it was not played to its end");
    samples.resize(std::min(samples.size(), length + count(tune.ring)));
    const size_t fade = std::min(count(tune.ring / 2), samples.size() - length);
    for (size_t i = 0; i < fade; ++i) samples[samples.size() - 1 - i] *= float(i) / float(fade);
    if (tune.loop) {
        for (size_t i = length; i < samples.size(); ++i) samples[i - length] += samples[i];
        samples.resize(length);
    }
    SetLevel(sound, tune.level, tune.loop);
    return sound;
}

} // namespace

std::vector<SoundItem> Tunes(const std::filesystem::path& content) {
    std::vector<SoundItem> items;
    ReadMembers(content / "music", [&](const auto& file, const std::string& name, const Value& value) {
        items.push_back({Text("NonLanguage/", name), Text(file.string(), ":", value.line),
                         Hash(TextOf(value)), [tune = Read(value)] { return Play(tune); }});
    });
    return items;
}

} // namespace Bake
