#include "../DeckZone.h"
#include "Hand.h"
#include "Loudness.h"
#include "StartedSounds.h"
#include "engine/sound/SoundMixer.h"
#include "engine/sound/SoundSource.h"

#include <gtest/gtest.h>

namespace Location::RurerEdar {
namespace {

constexpr float quietest = 0.2f; // so that a pad is always heard

struct SoundWall : testing::Test, DeckZone {
    using DeckZone::Run;
    SoundWall() { LookAt(At("Wall").transform->Position()); }

    static Object& Pad(const std::string& name) { return At("Wall/Pads/" + name); }
    static Object& Handle(const std::string& name) { return At("Wall/Sliders/" + name + "/Handle"); }
    static Object& Track(const std::string& name) { return At("Wall/Tracks/" + name); }
    static bool Sounds(Object& thing) { return thing.Get<Engine::SoundSource>()->IsPlaying(); }
    static float Gain(const std::string& track) {
        return Engine::SoundMixer::GainOf(Track(track).Get<Engine::SoundSource>()->group);
    }
    void Slide(const std::string& name, float pixels) {
        const Engine::Spot from = InView(Handle(name));
        Drag(from, from.screen + Vec2{pixels, 30});
    }
};

TEST_F(SoundWall, TheMixIsTheClubsMusicFromItsFirstPartToItsLast) {
    Touch(Pad("Kick1"));
    Touch(Pad("Melody1"));
    Touch(Pad("Kick1"));
    EXPECT_FALSE(Sounds(Pad("Kick1")));
    EXPECT_TRUE(Sounds(Pad("Melody1")));
    EXPECT_FALSE(PlaysClubMusic());
    Touch(Pad("Melody1"));
    EXPECT_TRUE(PlaysClubMusic());
}

TEST_F(SoundWall, PartnersNeverSoundTogether) {
    for (const std::string pair : {"Kick", "Bass", "Melody"})
        for (const auto& [next, last] : {std::pair{"1", "2"}, {"2", "1"}, {"1", "2"}}) {
            Touch(Pad(pair + next));
            EXPECT_TRUE(Sounds(Pad(pair + next))) << pair;
            EXPECT_FALSE(Sounds(Pad(pair + last))) << pair;
        }
}

TEST_F(SoundWall, AShortSoundIsHeardOverTheMusicAndBeginsAnewWithOneTap) {
    const auto tapShortOnes = [this] {
        for (const auto name : {"Horn", "Horn", "Zap"}) {
            Touch(Pad(name));
            EXPECT_TRUE(Sounds(Pad(name)));
            EXPECT_TRUE(RunUntil([&] { return !Sounds(Pad(name)); }, 2)) << "it isn't heard any more";
        }
    };
    const Engine::StartedSounds sounds;
    tapShortOnes();
    EXPECT_TRUE(PlaysClubMusic());
    EXPECT_EQ(sounds.Count("MUSIC"), 0);
    Touch(At("Wall/Right/Low"));
    tapShortOnes();
    EXPECT_TRUE(Sounds(Track("Main")));
}

TEST_F(SoundWall, SpeakersAndPadsSilenceEachOther) {
    for (int round = 0; round < 2; ++round) {
        Touch(Pad("Kick2"));
        Touch(Pad("Bass1"));
        EXPECT_FALSE(Sounds(Track("Main")));
        Touch(At("Wall/Right/Low"));
        EXPECT_FALSE(Sounds(Pad("Kick2")) || Sounds(Pad("Bass1")));
        EXPECT_TRUE(Sounds(Track("Main")) && Sounds(Track("Bass")) && Sounds(Track("Kick")));
        EXPECT_FALSE(PlaysClubMusic());
    }
    Touch(At("Wall/Left/Low"));
    EXPECT_FALSE(Sounds(Track("Kick")));
    EXPECT_TRUE(PlaysClubMusic());
}

TEST_F(SoundWall, SlidersSetTheirTracksAndStopAtTheirEnds) {
    const Vec3 start = Handle("Bass").transform->Position();
    Slide("Bass", -300);
    EXPECT_FLOAT_EQ(Gain("Bass"), quietest);
    EXPECT_EQ(Gain("Kick"), 1);
    EXPECT_GT(Handle("Bass").transform->Position().x, start.x - 3.5f);
    EXPECT_EQ(Handle("Bass").transform->Position().y, start.y);
    Slide("Kick", 200);
    const float kick = Gain("Kick");
    EXPECT_GT(kick, 1.2f);
    EXPECT_EQ(Gain("Main"), 1);
    Slide("Main", -300);
    EXPECT_FLOAT_EQ(Gain("Main"), quietest);
    EXPECT_FLOAT_EQ(Gain("Kick"), quietest * kick);
}

TEST_F(SoundWall, APadIsHeardHoweverItsSliderStands) {
    Engine::Loudness loudness(*this);
    KOZ::AudioController::MuteStreams(KOZ::StreamGroup::VOICE, true);
    for (const auto& [slider, pad] : {std::pair{"Bass", "Bass1"}, {"Kick", "Kick1"}, {"Main", "Melody1"}}) {
        Slide(slider, -300);
        Touch(Pad(pad));
        Run(1); // the tap itself is heard, too
        EXPECT_GT(loudness.During(2), 0.005f) << pad;
        Touch(Pad(pad));
    }
}

TEST_F(SoundWall, NeitherItsSongNorAPadIsLouderThanTheClubsMusic) {
    Engine::Loudness loudness(*this);
    KOZ::AudioController::MuteStreams(KOZ::StreamGroup::VOICE, true);
    const auto music = [&] {
        Run(1); // the tap itself is heard, too
        return loudness.During(8);
    };
    const float clubs = music();
    for (Object* thing : {&At("Wall/Right/Low"), &Pad("Kick1"), &Pad("Kick2"), &Pad("Bass1")}) {
        Touch(*thing);
        EXPECT_LT(music() / clubs, 1.1f) << thing->name;
        Touch(*thing);
    }
}

TEST_F(SoundWall, AClumsyFingerHitsEachPadAndSlidesEachHandleToBothEnds) {
    auto hand = Engine::Hand::Clumsy(*this, 1);
    for (int round = 0; round < 3; ++round) {
        for (const auto& pad : At("Wall/Pads").Children()) {
            hand.Tap(*pad);
            EXPECT_TRUE(Sounds(*pad)) << pad->name;
        }
        Run(4);
        for (const auto name : {"Kick", "Bass", "Main"}) {
            const auto& group = Engine::SoundMixer::Of(Track(name).Get<Engine::SoundSource>()->group);
            const auto slide = [&](float pixels) {
                const Engine::Spot from = Handle(name);
                hand.Drag(from, from.screen + Vec2{pixels, 0});
            };
            slide(-350);
            EXPECT_FLOAT_EQ(group.volume, quietest) << name;
            slide(350);
            EXPECT_GT(group.volume, 1.2f) << name;
        }
    }
}

TEST_F(SoundWall, ADollWhoIsLetGoOnItComesToStandBeforeThePads) {
    auto& ana = Bring(At("Wall"));
    for (const auto name : {"Kick2", "Bass2", "Melody1", "Zap"}) {
        CarryTo(ana, Pad(name).transform->Position());
        Run(2);
        EXPECT_LT(ana.transform->Position().y, Pad("Bass1").transform->Position().y - 1) << name;
    }
}

TEST_F(SoundWall, SlidersStandAsTheyWereLeft) {
    Slide("Bass", -60);
    const float x = Handle("Bass").transform->Position().x;
    const Ref<Object> old = &Handle("Bass");
    Engine::Scene::Load("RurerEdarLocation");
    ASSERT_TRUE(RunUntil([&] { return !old; }));
    Run(1);
    EXPECT_NEAR(Handle("Bass").transform->Position().x, x, 0.01f);
}

} // namespace
} // namespace Location::RurerEdar
