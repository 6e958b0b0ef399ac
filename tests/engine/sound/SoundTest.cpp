#include "engine/sound/SoundListener.h"
#include "engine/sound/SoundMixer.h"
#include "engine/sound/SoundOutput.h"
#include "engine/sound/SoundSource.h"

#include "Play.h"
#include "TemporaryFolder.h"
#include "WaveFile.h"

#include <gmock/gmock.h>

#include <numeric>

namespace Engine {

using testing::ElementsAre;

namespace {

struct SoundTest : testing::Test {
    TemporaryFolder folder;
    std::unique_ptr<Play> game;
    std::vector<std::string> log;
    int listener = Log::AddListener([this](const Log::Entry& entry) { log.push_back(entry.text); });
    std::vector<float> heard;

    SoundTest() {
        folder.Write("sounds/NonLanguage/Bell.wav", Ramp(1));
        folder.Write("sounds/NonLanguage/River.wav", Ramp(10));
        folder.Write("sounds/NonLanguage/broken.wav", Ramp(1).substr(0, 1000));
        folder.Write("sounds/MultiLanguage/English/Hello.wav", Ramp(0.5));
        folder.Write("sounds/README.md", "no sound");
        Content::SetFolders({folder.path});
        game = std::make_unique<Play>();
    }
    ~SoundTest() override {
        game = nullptr;
        Resources::UnloadUnused();
        SoundOutput::Close();
        Content::SetFolders({"content", "build/content"});
        Log::RemoveListener(listener);
    }

    Ref<SoundSource> Source(std::string_view clip) {
        Ref<SoundSource> source = Object::New<SoundSource>("Source");
        source->clip = Resources::Load<SoundClip>(clip);
        return source;
    }
    /// How loud it was in a stretch of time, 1 being the ramp's top.
    float Loudest(double from, double to) const {
        float loudest = 0;
        for (size_t i = size_t(from * SoundOutput::recordRate) * 2;
             i < size_t(to * SoundOutput::recordRate) * 2 && i < heard.size(); ++i)
            loudest = std::max(loudest, std::abs(heard[i]));
        return loudest * 32'768 / 16'000;
    }
};

} // namespace

TEST_F(SoundTest, ClipsAreFoundWithoutRegardToCase) {
    Ref<SoundClip> bell = Resources::Load<SoundClip>("nonlanguage/BELL");
    ASSERT_TRUE(bell);
    EXPECT_EQ(bell->Name(), "Bell");
    EXPECT_EQ(bell, Resources::Load<SoundClip>("NonLanguage/Bell"));
    EXPECT_FLOAT_EQ(bell->Length(), 1);
    EXPECT_FALSE(Resources::Load<SoundClip>("NonLanguage/Gong"));
    std::vector<std::string> names;
    for (auto& clip : Resources::LoadAll<SoundClip>("NonLanguage")) names.push_back(clip->Name());
    EXPECT_THAT(names, ElementsAre("Bell", "broken", "River"));
    EXPECT_THAT(log, testing::Not(testing::Contains(testing::HasSubstr("broken")))); // it was not even read
}

/// The same with speakers and without; these are played into memory.
struct SoundCourse : SoundTest, testing::WithParamInterface<bool> {
    SoundCourse() {
        if (GetParam()) SoundOutput::Record(heard);
    }
    static constexpr float nearly = 0.03f; // the sound library works in bits of 1,024 samples
};
INSTANTIATE_TEST_SUITE_P(Speakers, SoundCourse, testing::Values(false, true),
                         [](const auto& info) { return info.param ? "heard" : "intoNothing"; });

TEST_P(SoundCourse, PlaysToItsEndAndRewinds) {
    struct Waiter : Component {
        double ended = 0;
        Steps Wait(Ref<SoundSource> source) {
            co_await source->Ended();
            ended = Time::Real();
        }
    };
    Ref<SoundSource> bell = Source("NonLanguage/Bell");
    bell->group = "FX";
    Ref<Waiter> waiter = Object::New<Waiter>("Waiter");
    bell->Play();
    waiter->Start(waiter->Wait(bell));
    EXPECT_THAT(log, ElementsAre("sound FX Bell"));
    Time::SetScale(0); // sounds don't care
    game->Run(0.5);
    EXPECT_NEAR(bell->Position(), 0.5, nearly);
    EXPECT_NEAR(bell->TimeLeft(), 0.5, nearly);
    bell->Pause();
    game->Run(1);
    EXPECT_NEAR(bell->Position(), 0.5, nearly);
    EXPECT_FALSE(bell->IsPlaying());
    EXPECT_EQ(waiter->ended, 0);
    bell->Play();
    bell->pitch = 2;
    game->Run(0.2);
    EXPECT_NEAR(bell->Position(), 0.9, 2 * nearly);
    EXPECT_TRUE(bell->IsPlaying());
    game->Run(0.1);
    EXPECT_FALSE(bell->IsPlaying());
    EXPECT_EQ(bell->Position(), 0);
    EXPECT_NEAR(waiter->ended, 1.75, nearly);
}

TEST_P(SoundCourse, LoopsAndSeeksAlsoInLongSounds) {
    for (const char* name : {"NonLanguage/Bell", "NonLanguage/River"}) {
        Ref<SoundSource> source = Source(name);
        float length = source->clip->Length();
        source->loop = true;
        source->SetPosition(length - 0.25f);
        source->Play();
        game->Run(0.5);
        EXPECT_NEAR(source->Position(), 0.25, nearly) << name;
        source->SetPosition(length - 0.5f);
        game->Run(0.25);
        EXPECT_NEAR(source->Position(), length - 0.25f, nearly) << name;
        source->loop = false; // ends with this round
        game->Run(0.15);
        EXPECT_TRUE(source->IsPlaying()) << name;
        game->Run(0.2);
        EXPECT_FALSE(source->IsPlaying()) << name;
        EXPECT_EQ(source->Position(), 0) << name;
    }
}

TEST_P(SoundCourse, TheListenersPauseHoldsAllButThoseThatIgnoreIt) {
    Ref<SoundSource> held = Source("NonLanguage/Bell"), free = Source("NonLanguage/Bell");
    free->ignoresPause = true;
    held->Play(), free->Play();
    game->Run(0.25);
    SoundListener::paused = true;
    game->Run(0.5);
    EXPECT_NEAR(held->Position(), 0.25, nearly);
    EXPECT_TRUE(held->IsPlaying()); // it must not look ended
    EXPECT_NEAR(free->Position(), 0.75, nearly);
    SoundListener::paused = false;
    game->Run(0.5);
    EXPECT_NEAR(held->Position(), 0.75, nearly);
    EXPECT_FALSE(free->IsPlaying());
}

TEST_P(SoundCourse, ABrokenSoundIsNamedOnceAndStillEnds) {
    for (int i = 0; i < 2; ++i) {
        Ref<SoundSource> source = Source("NonLanguage/broken");
        source->Play();
        game->Run(0.5);
        EXPECT_NEAR(source->Position(), 0.5, nearly);
        game->Run(0.6);
        EXPECT_FALSE(source->IsPlaying());
    }
    EXPECT_EQ(Log::Counted().errors, 1);
    EXPECT_THAT(log, testing::Contains(testing::HasSubstr("broken.wav: this sound can't be played")));
}

TEST_P(SoundCourse, StopsWhenItsObjectGoesOrIsSwitchedOff) {
    Ref<SoundSource> source = Source("NonLanguage/River");
    source->Play();
    game->Run(0.1);
    source->object->SetActive(false);
    EXPECT_FALSE(source->IsPlaying());
    source->Play();
    EXPECT_FALSE(source->IsPlaying());
    source->playsWhenShown = true;
    source->object->SetActive(true);
    EXPECT_TRUE(source->IsPlaying());
    game->Run(0.1);
    DestroyNow(source->object);
    game->Run(0.1);
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(SoundTest, IsHeardAsLoudAsSourceGroupAndListenerSay) {
    SoundOutput::Record(heard);
    Ref<SoundSource> river = Source("NonLanguage/River");
    river->group = "Main/Kick";
    river->OnCreated();
    river->SetPosition(5); // where the ramp is half as high
    river->loop = true;
    river->Play();
    float value = 0;
    EXPECT_TRUE(SoundMixer::Get("KickVolume", value));
    EXPECT_EQ(value, 1);
    EXPECT_FALSE(SoundMixer::Get("GongVolume", value));
    EXPECT_EQ(value, 1);
    Ref<SoundListener> ear;
    const struct {
        const char* name;
        std::function<void()> change;
        float gain;
    } rows[] = {
        {"as it is", [] {}, 1},
        {"louder than recorded", [&] { river->volume = 1.3f; }, 1.3f},
        {"group", [] { SoundMixer::Set("KickVolume", 0.5f); }, 0.65f},
        {"outer group", [] { SoundMixer::Set("MainVolume", 2); }, 1.3f},
        {"muted group", [] { SoundMixer::Of("Main").mute = true; }, 0},
        {"listener", [] { SoundMixer::Of("Main").mute = false, SoundListener::volume = 0.5f; }, 0.65f},
        {"muted", [&] { river->mute = true; }, 0},
        {"heard again", [&] { river->mute = false; }, 0.65f},
        {"no ear", [&] { ear = Object::New<SoundListener>("Ear"), ear->SetEnabled(false); }, 0},
        {"ear", [&] { ear->SetEnabled(true); }, 0.65f},
    };
    for (auto& row : rows) {
        row.change();
        river->SetPosition(5);
        heard.clear();
        game->Run(0.3);
        EXPECT_NEAR(Loudest(0.2, 0.25), 0.52f * row.gain, 0.02f) << row.name;
    }
}

TEST_F(SoundTest, WhatATouchStartsIsHeardFromItsBeginningAlsoAfterASlowFrame) {
    SoundOutput::Record(heard);
    Ref<SoundSource> bell = Source("NonLanguage/Bell");
    bell->Play(); // touches come before the sounds' own turn
    game->Frame(0.3);
    heard.clear();
    game->Run(0.2);
    EXPECT_NEAR(Loudest(0, 0.1), 0.1, 0.01);
}

TEST_F(SoundTest, ThoseThatStartTogetherStayTogether) {
    SoundOutput::Record(heard);
    std::vector<Ref<SoundSource>> band;
    for (int i = 0; i < 8; ++i) band.push_back(Source("NonLanguage/River"));
    for (auto& player : band) player->volume = 0, player->Play();
    game->Run(2);
    for (auto& player : band) EXPECT_EQ(player->Position(), band[0]->Position());
    band[3]->volume = 1; // joins in at the right place
    heard.clear();
    game->Run(0.5);
    EXPECT_NEAR(Loudest(0.45, 0.5), 0.25, 0.01);
}

TEST_F(SoundTest, ALongSoundIsHeardWithoutGaps) {
    SoundOutput::Record(heard);
    Ref<SoundSource> river = Source("NonLanguage/River");
    river->Play();
    for (int i = 0; i < 5; ++i) game->Run(0.5), game->Frame(0.2); // a slow frame now and then
    for (int i = 0; i < 4; ++i) game->Frame(1);                   // while another window covers the game
    for (double t = 0.1; t < 7.4; t += 0.1) EXPECT_NEAR(Loudest(t, t + 0.01), t / 10, 0.01) << t;
}

} // namespace Engine
