#include "ContentFolder.h"
#include "bake/Work.h"

#include <gmock/gmock.h>
#include <sndfile.h>

namespace Bake {
namespace {

/// How often a second the sound rises through zero: the height of a pure tone.
float Height(const Sound& sound, float from, float to) {
    int rises = 0;
    for (size_t i = size_t(from * float(sound.rate)) + 1; i < size_t(to * float(sound.rate)); ++i)
        rises += sound.samples[i - 1] < 0 && sound.samples[i] >= 0;
    return float(rises) / (to - from);
}

float Peak(const Sound& sound) {
    float peak = 0;
    for (const float sample : sound.samples) peak = std::max(peak, std::abs(sample));
    return peak;
}

class SoundsTest : public ContentFolder {
protected:
    Sound Baked(const std::string& name) const { return ReadSound(out / (name + ".ogg")); }
};

TEST_F(SoundsTest, EffectsSoundAsWritten) {
    Write("sounds/a.json", R"({
        "Two": [ { "tone": "a4 a5", "step": 0.5, "length": 0.4, "steady": true, "room": 0 } ],
        "glide": [ { "tone": 200, "to": 800, "length": 1, "steady": true, "room": 0 } ] })");
    EXPECT_EQ(BakeSounds(Effects(content), out), 2);
    const Sound two = Baked("NonLanguage/Two");
    EXPECT_NEAR(two.Seconds(), 0.9f, 0.02f);
    EXPECT_NEAR(Height(two, 0.1f, 0.3f), 440, 10);
    EXPECT_NEAR(Height(two, 0.6f, 0.8f), 880, 10);
    const Sound glide = Baked("NonLanguage/glide");
    EXPECT_NEAR(Height(glide, 0.4f, 0.6f), 400, 20);
}

TEST_F(SoundsTest, EffectsMayStandInEachOther) {
    Write("sounds/a.json", R"({
        "twice": [ { "sound": "once", "volume": 0.1 }, { "sound": "once", "higher": 12, "at": 0.5 } ],
        "once": [ { "tone": 440, "length": 0.4, "steady": true, "room": 0 } ] })");
    EXPECT_EQ(BakeSounds(Effects(content), out), 2);
    const Sound twice = Baked("NonLanguage/twice");
    EXPECT_NEAR(Height(twice, 0.1f, 0.3f), 440, 10);
    EXPECT_NEAR(Height(twice, 0.6f, 0.8f), 880, 10);
    Write("sounds/a.json", R"({
        "twice": [ { "sound": "once", "volume": 0.1 }, { "sound": "once", "higher": 12, "at": 0.5 } ],
        "once": [ { "tone": 220, "length": 0.4, "steady": true, "room": 0 } ] })");
    EXPECT_EQ(BakeSounds(Effects(content), out), 2);
}

TEST_F(SoundsTest, AllSoundsAreEquallyLoudAndNoneClicks) {
    Write("sounds/a.json", R"({
        "soft": [ { "tone": 500, "length": 0.6, "steady": true, "volume": 0.02 } ],
        "loud": [ { "tone": 500, "length": 0.6, "steady": true, "volume": 9 } ],
        "half": { "level": 0.5, "layers": [ { "sound": "soft" } ] },
        "hiss": { "repeats": 1, "layers": [ { "wave": "noise", "tone": 500, "length": 1.33, "rise": 0.33, "steady": true } ] } })");
    BakeSounds(Effects(content), out);
    const Sound loud = Baked("NonLanguage/loud"), hiss = Baked("NonLanguage/hiss");
    EXPECT_NEAR(Peak(loud), Peak(Baked("NonLanguage/soft")), 0.02f);
    EXPECT_NEAR(Peak(loud), 2 * Peak(Baked("NonLanguage/half")), 0.02f);
    EXPECT_LT(std::abs(loud.samples.front()), 0.01f);
    EXPECT_LT(std::abs(loud.samples.back()), 0.01f);
    EXPECT_EQ(hiss.samples.size(), size_t(hiss.rate));
    EXPECT_LT(std::abs(hiss.samples.back() - hiss.samples.front()), 0.05f);
}

TEST(SetLevel, APeakNeitherClipsNorKeepsTheRestSoftNorTearsALoop) {
    Sound even;
    for (int i = 0; i < even.rate; ++i)
        even.samples.push_back(0.1f * std::cos(2 * Engine::pi * float(i % 98) / 98)); // 450 whole waves
    Sound peaked = even;
    for (size_t i = 20; i < 30; ++i) peaked.samples[i] += 0.7f;
    SetLevel(even);
    SetLevel(peaked);
    EXPECT_LT(Peak(peaked), 0.81f);
    EXPECT_NEAR(peaked.samples[98 * 200], even.samples[98 * 200], 0.02f);
    EXPECT_NEAR(peaked.samples.back(), peaked.samples.front(), 0.01f);
}

TEST_F(SoundsTest, MakesOnlyWhatChangedAndRemovesWhatIsGone) {
    Write("sounds/a.json", R"({ "a": [ { "tone": 300 } ], "b": [ { "tone": 400 } ] })");
    EXPECT_EQ(BakeSounds(Effects(content), out), 2);
    EXPECT_EQ(BakeSounds(Effects(content), out), 0);
    Write("sounds/a.json", "// moved down a line\n"
                           R"({ "b": [ { "tone": 400 } ], "c": [ { "tone": 300 } ] })");
    EXPECT_EQ(BakeSounds(Effects(content), out), 1);
    EXPECT_FALSE(std::filesystem::exists(out / "NonLanguage/a.ogg"));
    std::filesystem::remove(out / "NonLanguage/b.ogg");
    EXPECT_EQ(BakeSounds(Effects(content), out), 1);
}

TEST_F(SoundsTest, AnotherCloneTakesThemFromTheCache) {
    const Cache cache(work.path / "cache");
    Write("sounds/a.json", R"({ "a": [ { "tone": 300, "length": 0.4, "steady": true } ] })");
    std::vector<SoundItem> items = Effects(content);
    BakeSounds(items, work.path / "first", cache);
    items[0].make = nullptr;
    ASSERT_EQ(BakeSounds(items, out, cache), 1);
    EXPECT_NEAR(Height(Baked("NonLanguage/a"), 0.1f, 0.3f), 300, 10);
}

TEST_F(SoundsTest, ATuneLastsItsBarsAndItsEndFitsItsStart) {
    Write("music/a.json", R"({ "tune": { "tempo": 120, "beats": 3, "chords": "C Am",
        "parts": [ { "instrument": "strings", "pattern": "1+2+3 _ _" } ] } })");
    EXPECT_EQ(BakeSounds(Tunes(content), out), 1);
    const Sound tune = Baked("NonLanguage/tune");
    EXPECT_EQ(tune.samples.size(), size_t(3 * tune.rate * tune.channels));
    EXPECT_GT(Peak(tune), 0.3f);
    // Strings go on sounding over the end, so a cut would be a jump.
    const size_t last = tune.samples.size() - size_t(tune.channels);
    EXPECT_LT(std::abs(tune.samples[last] - tune.samples[0]), 0.05f);
}

class VoicesTest : public SoundsTest {
protected:
    VoicesTest() { Write("voices/a.json", R"({ "Hi": { "English": "Hello!", "Russian": "Привет!" } })"); }

    /// Records the English line: a second of silence, one of a tone, one of silence.
    void Record(const char* text, float tone, float volume) const {
        Write("voices/English/Hi.ogg", "");
        SF_INFO info{};
        info.samplerate = 24000;
        info.channels = 1;
        info.format = SF_FORMAT_OGG | SF_FORMAT_VORBIS;
        SNDFILE* file = sf_open(recording.c_str(), SFM_WRITE, &info);
        sf_set_string(file, SF_STR_COMMENT, text);
        for (int i = 0; i < 3 * info.samplerate; ++i) {
            const float wave = std::sin(2 * Engine::pi * tone * float(i) / float(info.samplerate));
            const float sample = i / info.samplerate == 1 ? volume * wave : 0;
            sf_write_float(file, &sample, 1);
        }
        sf_close(file);
    }

    /// What the bake says meanwhile.
    std::string Bake(const Cache& cache = Cache()) const {
        testing::internal::CaptureStderr();
        BakeSounds(Voices(content), out, cache);
        return testing::internal::GetCapturedStderr();
    }

    const std::filesystem::path recording = content / "voices/English/Hi.ogg";
};

TEST_F(VoicesTest, ARecordingIsCutAndLevelledAndANewOneTakesItsPlace) {
    const Cache cache(work.path / "cache");
    for (const float tone : {440, 660}) {
        Record("Hello!", tone, 0.02f);
        EXPECT_THAT(Bake(cache), testing::Not(testing::HasSubstr("English")));
        const Sound line = Baked("MultiLanguage/English/Hi");
        EXPECT_NEAR(line.Seconds(), 1.12f, 0.03f);
        EXPECT_NEAR(Height(line, 0.2f, 1), tone, 5);
        EXPECT_GT(Peak(line), 0.1f);
    }
}

TEST_F(VoicesTest, ALineWithoutAGoodRecordingIsSpokenAndNamed) {
    const int before = Warnings();
    const std::pair<const char*, std::function<void()>> faults[] = {
        {"missing", [] {}},
        {"of another text", [&] { Record("Hello, dolls!", 440, 0.5f); }},
        {"silent", [&] { Record("Hello!", 440, 0); }},
        {"no sound", [&] { Write("voices/English/Hi.ogg", "Hello!"); }},
        {"cut off", [&] {
             Record("Hello!", 440, 0.5f);
             std::filesystem::resize_file(recording, std::filesystem::file_size(recording) - 9);
         }}};
    for (const auto& [fault, make] : faults) {
        make();
        const std::string notes = Bake();
        for (const std::string language : {"English", "Russian"}) {
            SCOPED_TRACE(language + ", " + fault);
            EXPECT_THAT(notes, testing::HasSubstr(language + "/Hi.ogg"));
            const Sound line = Baked("MultiLanguage/" + language + "/Hi");
            EXPECT_GT(line.Seconds(), 0.3f);
            EXPECT_LT(line.Seconds(), 0.9f);
            EXPECT_GT(Peak(line), 0.3f);
        }
    }
    EXPECT_EQ(Warnings(), before) << "the build would fail";
}

TEST_F(VoicesTest, WhatANewLanguageLacksIsToldInOneLine) {
    const int before = Warnings();
    Write("voices/a.json", R"({
        "Hi": { "English": "Hello!", "Russian": "Привет!" }, "Bye": { "English": "Bye!", "Russian": "Пока!" },
        "Yes": { "English": "Yes!" },
        "No": { "English": "No!" } })");
    Write("voices/English/Hy.ogg", "misspelt");
    const std::string notes = Bake(), folder = (content / "voices").string();
    EXPECT_EQ(notes,
              Engine::Text("Note: ", folder,
                           "/English/Hi.ogg: eSpeak NG speaks this line until it is recorded (and 3 more)\n",
                           "Note: ", folder, "/a.json:3: this line has no Russian text (and 1 more)\n",
                           "Note: ", folder,
                           "/Russian/Hi.ogg: eSpeak NG speaks this line until it is recorded (and 1 more)\n",
                           "Note: ", folder, "/English/Hy.ogg: no line asks for this file\n"));
    EXPECT_GT(Baked("MultiLanguage/Russian/Bye").Seconds(), 0.3f);
    EXPECT_EQ(Warnings(), before) << "the build would fail";
}

TEST_F(SoundsTest, AFaultCostsOneSound) {
    Write("sounds/a.json",
          R"({ "good": [ { "tone": 300 } ], "toneless": [ {} ], "typo": [ { "tone": 3, "volum": 1 } ],
        "silly": [ { "tone": "h5" } ], "endless": [ { "tone": 300, "length": 1e9 } ],
        "missing": [ { "sound": "nobody" } ], "circle": [ { "sound": "circle" } ], "mute": [ { "tone": 300, "says": "x" } ] })");
    Write("sounds/b.json", "{ \"cut\": ");
    Write("music/a.json", R"({ "short": { "chords": "C C", "parts": [ { "notes": "c4 c4" } ] },
        "chordless": { "chords": "H" }, "nobody": { "chords": "C", "parts": [ { "instrument": "gong", "pattern": "1" } ] },
        "worded": { "tempo": "90", "chords": "C", "parts": [ { "pattern": "1" } ] },
        "dashed": { "chords": "C C C", "parts": [ { "bars": "1–3", "pattern": "1" } ] } })");
    Write("voices/a.json", R"({ "half": { "English": "Hello!" }, "foreign": { "Elvish": "Aiya!" } })");
    const int before = Warnings();
    EXPECT_EQ(Effects(content).size(), 1u);
    EXPECT_EQ(Warnings() - before, 8);
    EXPECT_EQ(Tunes(content).size(), 0u);
    EXPECT_EQ(Voices(content).size(), 1u);
    EXPECT_EQ(Warnings() - before, 14); // a line may wait for its translation
}

TEST_F(SoundsTest, AMistakeInAPartIsNamedWithTheLineOfItsNotes) {
    const std::pair<const char*, const char*> lines[] = {
        {"c4 c4 c4 c4 | h4 _ . .", R"("h4" is no note)"},
        {"c4 c4 c4 c4 c4 | c4 c4 c4", "5 notes and rests in the bar"},
        {"c4 c4 c4 c4 | c4 c4 c4", "3 notes and rests in the bar"}};
    for (const auto& [notes, fault] : lines) {
        Write("music/a.json", Engine::Text(R"({ "tune": { "chords": "C C C", "parts": [
            { "volume": 0.4, "notes": [ "c4 _ _ .",
              ")",
                                           notes, R"("] } ] } })"));
        testing::internal::CaptureStderr();
        EXPECT_TRUE(Tunes(content).empty());
        EXPECT_THAT(testing::internal::GetCapturedStderr(),
                    testing::HasSubstr(Engine::Text("music/a.json:3: tune: ", fault)));
    }
}

TEST(NoteNumber, CountsHalfTones) {
    const std::pair<const char*, std::optional<int>> notes[] = {{"c4", 60},  {"a4", 69},  {"c#5", 73},
                                                                {"eb4", 63}, {"b3", 59},  {"h4", {}},
                                                                {"c", {}},   {"cx4", {}}, {"", {}}};
    for (const auto& [name, number] : notes) EXPECT_EQ(NoteNumber(name), number) << name;
}

} // namespace
} // namespace Bake
