#include "framework/audio/AudioController.h"

#include "OwnContent.h"
#include "WaveFile.h"
#include "framework/Witness.h"

#include "engine/device/Preferences.h"
#include "engine/sound/SoundListener.h"
#include "engine/sound/SoundMixer.h"
#include "framework/audio/AudioStream.h"
#include "framework/platform/AdsInterop.h"
#include "framework/scenes/SceneLoaderBase.h"
#include "framework/spare/audio/Common.h"

#include <gmock/gmock.h>

namespace KOZ {

using Engine::SoundClip;
using Engine::SoundListener;
using Engine::SoundSource;
using testing::ElementsAre;

constexpr float frame = 1.f / 60;

/// There are no speakers here, as on a machine without a sound card.
struct SoundsTest : testing::Test {
    OwnContent content{{"sounds/NonLanguage/Bell.wav", Ramp(1)},
                       {"sounds/NonLanguage/river.wav", Ramp(4)},
                       {"sounds/NonLanguage/waltz.wav", Ramp(2)},
                       {"sounds/MultiLanguage/English/variduv_1.wav", Ramp(0.5)},
                       {"scenes/Next.json", "{}"}};
    std::unique_ptr<Engine::Play> game;
    Ref<Witness> witness;

    SoundsTest() {
        Engine::Preferences::Open();
        Begin();
    }
    ~SoundsTest() override { game = nullptr; }

    void Begin() {
        game = nullptr;
        game = std::make_unique<Engine::Play>();
        witness = Object::New<Witness>("Witness");
        witness->object->KeepAcrossScenes();
    }
    Callback<> Note(const char* text) {
        return {witness.Get(), [this, text] { witness->heard.push_back(text); }};
    }
    /// The notes since the last question.
    std::vector<std::string> Noted() { return std::exchange(witness->heard, {}); }
    static SoundSource& FirstSource(const char* group) {
        return *World::FindObject(Text('[', group, "] AudioSources"))->Get<SoundSource>();
    }
    static int Playing(StreamGroup group) {
        return int(AudioController::GetGroup(group)->GetAllPlaying().size());
    }
};

TEST_F(SoundsTest, PlaysByNameInItsGroup) {
    LogLines log;
    PlayingSound bell = AudioController::PlaySound("BELL", StreamGroup::FX, 0.5f);
    EXPECT_TRUE(log.Has(Log::Type::Message, "sound FX Bell"));
    EXPECT_EQ(bell.ClipName(), "Bell");
    EXPECT_FLOAT_EQ(FirstSource("FX").volume, 0.5f * 0.8f); // the settings make effects softer
    EXPECT_TRUE(AudioController::IsSoundPlaying("bell", StreamGroup::FX));
    EXPECT_FALSE(AudioController::IsSoundPlaying("bell", StreamGroup::VOICE));
    EXPECT_TRUE(AudioController::PlayVoice("variduv_1"));
    EXPECT_TRUE(log.Has(Log::Type::Message, "sound VOICE variduv_1"));
    EXPECT_EQ(AudioController::StopSound("bell"), 1);
    EXPECT_FALSE(bell);

    EXPECT_FALSE(AudioController::PlaySound("gong"));
    EXPECT_TRUE(log.Has(Log::Type::Error, "KOZ Localization ► Sound [gong] not found!"));
}

TEST_F(SoundsTest, TellsOfItsEnd) {
    auto play = [this](const char* name) {
        return AudioController::Play(name).OnComplete(Note("complete")).OnStop(Note("stop")).Start();
    };
    PlayingSound bell = play("Bell");
    game->Run(1 - 2 * frame);
    EXPECT_THAT(Noted(), ElementsAre());
    game->Run(3 * frame);
    EXPECT_THAT(Noted(), ElementsAre("stop", "complete"));
    EXPECT_FALSE(bell.IsPlaying());
    EXPECT_FLOAT_EQ(bell.TimeLeft(), 0.1f);

    play("Bell").Stop();
    EXPECT_THAT(Noted(), ElementsAre("stop"));
    bell.OnComplete(Note("late"));
    EXPECT_THAT(Noted(), ElementsAre());
    game->Frame();
    EXPECT_THAT(Noted(), ElementsAre("late"));

    EXPECT_FALSE(play("gong")); // whoever waits for a sound that is missing goes on all the same
    game->Frame();
    EXPECT_THAT(Noted(), ElementsAre("complete", "stop"));
}

TEST_F(SoundsTest, PlaysOneAfterTheOther) {
    const struct {
        const char* name;
        AudioHandler wish;
        std::vector<std::pair<std::string, float>> starts; ///< what is heard from when on
        float end;
    } rows[] = {
        {"with pauses",
         AudioController::Play({"Bell", "||0.5", "variduv_1", "||1"}),
         {{"Bell", 0}, {"variduv_1", 1.5f}},
         3},
        {"pause first, and one that is none",
         AudioController::Play({"||0.5", "Bell", "||x", "variduv_1"}),
         {{"Bell", 0.5f}, {"variduv_1", 1.5f}},
         2},
        {"the pause of a missing sound stays",
         AudioController::Play({"gong", "||1", "Bell"}),
         {{"Bell", 1}},
         2},
        {"three times", AudioController::Play("variduv_1").Loops(3), {{"variduv_1", 0}}, 1.5f},
        {"faster", AudioController::Play("Bell").Pitch(2), {{"Bell", 0}}, 0.5f},
        {"from the middle", AudioController::Play("Bell").StartTime(1.75f), {{"Bell", 0}}, 0.25f},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(row.name);
        AudioHandler wish = row.wish;
        PlayingSound sound = wish.OnComplete(Note("end")).Start();
        float time = 0, end = 0;
        std::vector<std::pair<std::string, float>> starts;
        for (; time < 4 && end == 0; time += frame, game->Frame()) {
            if (!sound) end = time;
            std::string now = FirstSource("FX").IsPlaying() ? sound.ClipName() : "";
            if (!now.empty() && (starts.empty() || starts.back().first != now))
                starts.emplace_back(now, time);
        }
        EXPECT_NEAR(end, row.end, 4 * frame);
        EXPECT_THAT(Noted(), ElementsAre("end"));
        ASSERT_EQ(starts.size(), row.starts.size());
        for (size_t i = 0; i < starts.size(); ++i) {
            EXPECT_EQ(starts[i].first, row.starts[i].first);
            EXPECT_NEAR(starts[i].second, row.starts[i].second, 3 * frame);
        }
    }
}

TEST_F(SoundsTest, LoopsUntilItIsToldToEnd) {
    AudioHandler bell = AudioController::Play("Bell").Loop(true).OnStop(Note("stop"));
    PlayingSound sound = bell.Start();
    game->Run(3.5);
    EXPECT_TRUE(sound);
    sound.Loop(false);
    game->Run(0.4);
    EXPECT_TRUE(sound);
    game->Run(0.2);
    EXPECT_THAT(Noted(), ElementsAre("stop"));

    EXPECT_TRUE(bell.Loop(true).Playing()); // the same wish once more
    EXPECT_EQ(bell.Playing(), bell.Playing());
    bell.Playing().Stop();
    EXPECT_EQ(Playing(StreamGroup::FX), 0);
}

TEST_F(SoundsTest, AWishIsFixedOnceItPlaysButForItsSound) {
    LogLines log;
    AudioHandler bell = AudioController::Play("Bell").Volume(-1);
    EXPECT_EQ(bell.Volume(), 1);
    bell.Start();
    bell.Group(StreamGroup::MUSIC).Volume(0.25f);
    EXPECT_TRUE(log.Has(Log::Type::Error, "KOZ Audio ► Can't be changed Group after start"));
    EXPECT_EQ(Playing(StreamGroup::MUSIC), 0);
    EXPECT_FLOAT_EQ(FirstSource("FX").volume, 0.25f * 0.8f);
}

TEST_F(SoundsTest, WithoutDuplicatesTheSameSoundServesAll) {
    auto play = [this](bool allow, const char* note) {
        return AudioController::Play("Bell").AllowDuplicate(allow).OnComplete(Note(note)).Start();
    };
    PlayingSound first = play(false, "a");
    EXPECT_EQ(play(false, "b"), first);
    EXPECT_EQ(Playing(StreamGroup::FX), 1);
    EXPECT_NE(play(true, "c"), first);
    EXPECT_EQ(Playing(StreamGroup::FX), 2);
    game->Run(1.1);
    EXPECT_THAT(Noted(), ElementsAre("a", "b", "c"));
}

TEST_F(SoundsTest, SourcesAreUsedAgain) {
    for (int round = 0; round < 2; ++round) {
        for (int i = 0; i < 10; ++i) AudioController::PlaySound("Bell");
        game->Run(1.1);
        EXPECT_EQ(World::FindObject("[FX] AudioSources")->GetAll<SoundSource>().size(), 10u);
    }
}

TEST_F(SoundsTest, MusicTakesThePlaceOfMusic) {
    PlayingSound waltz = AudioController::PlayMusic("waltz");
    EXPECT_EQ(AudioController::PlayMusic("WALTZ", 0.5f), waltz);
    EXPECT_FLOAT_EQ(waltz.Volume(), 0.5f);
    PlayingSound river = AudioController::PlayMusic("river");
    EXPECT_FALSE(waltz);
    river.OnComplete(Note("end")); // somebody counts on hearing the end of this one
    LogLines log;
    AudioController::PlayMusic("waltz");
    EXPECT_TRUE(river);
    EXPECT_TRUE(log.Has(Log::Type::Error, "KOZ Audio ► [MUSIC] Sound river cannot be stopped"));
}

TEST_F(SoundsTest, PausesHoldWhatDoesNotIgnoreThem) {
    PlayingSound bell = AudioController::PlaySound("Bell");
    PlayingSound river = AudioController::PlaySound("river");
    PlayingSound click = AudioController::Play("Bell").IgnorePause(true).Start();
    river.Pause(true);
    game->Run(0.5);
    EXPECT_TRUE(river.IsPaused());
    EXPECT_EQ(river.Time(), 0);
    AudioController::Pause(true);
    game->Run(1);
    EXPECT_FALSE(click);
    EXPECT_NEAR(bell.Time(), 0.5f, 2 * frame);
    AudioController::Pause(false);
    river.Pause(false);
    game->Run(1);
    EXPECT_FALSE(bell);
    EXPECT_NEAR(river.Time(), 1, 2 * frame);
}

TEST_F(SoundsTest, APausedSequenceWaits) {
    PlayingSound both = AudioController::Play({"Bell", "||1", "waltz"}).Start();
    game->Run(1.5);
    both.Pause(true); // in the silence
    game->Run(2);
    EXPECT_EQ(both.Time(), 0);
    both.Pause(false);
    game->Run(1);
    EXPECT_NEAR(both.Time(), 1, 3 * frame);
}

TEST_F(SoundsTest, GetsQuietForAsLongAsItWouldLast) {
    const struct {
        const char* name;
        float pitch, wait, fade, lasts;
    } rows[] = {
        {"a whole fade", 1, 0, 1, 1},
        {"cut to the end", 1, 3.5f, 2, 0.5f},
        {"cut to the end of a fast sound", 2, 1.5f, 2, 0.5f},
        {"cut to the end of a slow sound", 0.5f, 7, 2, 1},
        {"no fade", 1, 1, 0, 0},
    };
    for (const auto& row : rows) {
        SCOPED_TRACE(row.name);
        PlayingSound river = AudioController::Play("river").Pitch(row.pitch).Start();
        game->Run(row.wait);
        EXPECT_NEAR(river.TimeLeft(), 4 / row.pitch - row.wait, 3 * frame);
        river.OnStop(Note("stop"));
        river.Stop(row.fade);
        float lasted = 0;
        for (; river && lasted < 5; lasted += frame) {
            EXPECT_NEAR(river.Volume(), 1 - lasted / row.lasts, 0.1f);
            game->Frame();
        }
        EXPECT_NEAR(lasted, row.lasts, 4 * frame);
        EXPECT_THAT(Noted(), ElementsAre("stop"));
    }
}

TEST_F(SoundsTest, AFadeEndsWithItsSound) {
    PlayingSound bell = AudioController::PlaySound("Bell");
    bell.FadeVolume(0, 0.5f, Note("faded"));
    game->Run(0.1);
    bell.FadeVolume(0.5f, 0.2f, Note("other"));
    game->Run(0.3);
    EXPECT_FLOAT_EQ(bell.Volume(), 0.5f);
    EXPECT_THAT(Noted(), ElementsAre("other"));
    bell.FadeVolume(0, 1);
    bell.Stop();
    PlayingSound next = AudioController::PlaySound("Bell"); // on the same source
    game->Run(0.5);
    EXPECT_EQ(next.Volume(), 1);
}

TEST_F(SoundsTest, TheGroupsRememberWhatThePlayerChose) {
    auto music = AudioController::GetGroup(StreamGroup::MUSIC);
    PlayingSound waltz = AudioController::PlayMusic("waltz");
    waltz.Mute(true);
    music->Mute(true, true);
    music->Mute(false);
    EXPECT_TRUE(FirstSource("MUSIC").mute); // by itself
    waltz.Mute(false);
    EXPECT_FALSE(FirstSource("MUSIC").mute);
    music->SetVolume(0.5f, 1.f, true);
    game->Run(0.5);
    EXPECT_NEAR(music->Volume(), 0.75f, 0.03f);
    game->Run(0.6);
    EXPECT_FLOAT_EQ(FirstSource("MUSIC").volume, 0.5f * 0.3f);
    AudioController::Mute(true, true);

    Begin();
    EXPECT_TRUE(AudioController::IsMuted());
    EXPECT_TRUE(AdsInterop::MuteSounds());
    music = AudioController::GetGroup(StreamGroup::MUSIC);
    EXPECT_TRUE(music->IsMuted());
    EXPECT_FLOAT_EQ(music->Volume(), 0.5f);
    EXPECT_FALSE(AudioController::GetGroup(StreamGroup::FX)->IsMuted());
}

TEST_F(SoundsTest, SceneSourcesServeWhileTheyAreThere) {
    auto speaker = [] { return Object::New<SoundSource>("Speaker"); };
    PlayingSound first = AudioController::Play("river").Start(speaker());
    PlayingSound second = AudioController::Play("river").Start(speaker());
    EXPECT_EQ(Playing(StreamGroup::FX), 2);
    AudioController::GetGroup(StreamGroup::FX)->StopSounds();
    EXPECT_FALSE(first || second);

    for (bool isSequence : {false, true}) {
        AudioController::Play("river").Loops(isSequence ? 3 : -1).OnStop(Note("stop")).Start(speaker());
        Engine::Scene::FromText("Next", "{}");
        game->Run(0.1);
        EXPECT_THAT(Noted(), ElementsAre("stop"));
    }
    EXPECT_EQ(Playing(StreamGroup::FX), 0);
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_F(SoundsTest, FollowsTheGamesTimeWhenAsked) {
    AudioController::ChangeHandleTimeScaleForAudio(true);
    PlayingSound river = AudioController::PlaySound("river");
    Time::SetScale(2);
    game->Run(1);
    EXPECT_NEAR(river.Time(), 2, 3 * frame);
    Time::SetScale(0);
    game->Run(1);
    EXPECT_NEAR(river.Time(), 2, 3 * frame);
    EXPECT_TRUE(river);
    AudioController::ChangeHandleTimeScaleForAudio(false);
    game->Run(1);
    EXPECT_NEAR(river.Time(), 3, 3 * frame);
    Time::SetScale(1);
}

TEST_F(SoundsTest, MixersCanBeFoundByName) {
    AudioController::Play("river").MixerGroup("Main/Kick").Start();
    EXPECT_TRUE(Engine::SoundMixer::Set("KickVolume", 0.5f));
}

TEST_F(SoundsTest, OnlyMusicIsHeardWhileScenesChange) {
    struct Listener : Component {
        std::vector<std::string>* heard = nullptr;
        Steps Wait(PlayingSound sound) {
            co_await sound;
            heard->push_back("awaited");
        }
    };
    PlayingSound waltz = AudioController::PlayMusic("waltz");
    PlayingSound river = AudioController::PlaySound("river");
    auto listener = Object::New<Listener>("Listener");
    listener->object->KeepAcrossScenes();
    listener->heard = &witness->heard;
    SceneLoaderBase::OnScreenObscured.Add(witness.Get(), [&] {
        PlayingSound refused =
            AudioController::Play("Bell").OnComplete(Note("complete")).OnStop(Note("stop")).Start();
        EXPECT_FALSE(refused);
        listener->Start(listener->Wait(refused));
    });
    SceneLoaderBase::SwitchToScene("Next");
    for (int i = 0; i < 600 && SceneLoaderBase::IsLoadingLevel(); ++i) game->Frame();
    ASSERT_EQ(SceneLoaderBase::GetCurrentSceneName(), "Next");
    EXPECT_TRUE(waltz);
    EXPECT_FALSE(river);
    EXPECT_TRUE(AudioController::PlaySound("Bell"));
    game->Run(1.5);
    const std::vector<std::string> noted = Noted();
    EXPECT_THAT(noted, testing::Contains("awaited"));
    EXPECT_THAT(noted, testing::Not(testing::Contains("complete")));
}

TEST_F(SoundsTest, ADollTalksUntilItsPhraseEnds) {
    Callback<bool> talk{witness.Get(), &Witness::HearFlag};
    AudioController::Play("variduv_1").StartPhrase(talk);
    EXPECT_THAT(Noted(), ElementsAre("on"));
    game->Run(0.6);
    EXPECT_THAT(Noted(), ElementsAre("off"));
    AudioController::Play("variduv_1").StartPhrase(talk).Stop();
    EXPECT_THAT(Noted(), ElementsAre("on", "off"));
    AudioController::GetGroup(StreamGroup::VOICE)->Mute(true);
    EXPECT_FALSE(AudioController::Play("variduv_1").StartPhrase(talk));
    EXPECT_THAT(Noted(), ElementsAre());
}

/// Many components stop or start a sound while they go.
TEST_F(SoundsTest, TheGameCanEndWithSounds) {
    struct Radio : Component {
        PlayingSound music = AudioController::PlayMusic("waltz");
        void OnDestroyed() override {
            music.Stop();
            AudioController::StopSound("river");
            AudioController::PlaySound("Bell");
        }
    };
    Object::New<Radio>("Radio");
    game->Run(0.1);
    game = nullptr;
    EXPECT_EQ(Log::Counted().errors, 0);
    Begin();
    EXPECT_TRUE(AudioController::PlaySound("Bell"));
}

TEST_F(SoundsTest, EqualStopCallsComeOnce) {
    const Callback<> hear(witness.Get(), &Witness::Hear);
    AudioHandler bell = AudioController::Play("Bell").SetVolume(0.5f).OnStop(hear).OnStop(hear);
    PlayingSound sound = bell.Start().OnStop(hear).Pitch(2);
    EXPECT_EQ(sound.Volume(), 0.5f);
    EXPECT_NE(sound, PlayingSound::Empty);
    sound.Stop();
    EXPECT_EQ(witness->Count(), 1);
    EXPECT_EQ(sound, PlayingSound::Empty);
}

TEST_F(SoundsTest, AnUnwatchedClipCountsAsPlayingUntilItIsToldToEnd) {
    PlayingSound bell =
        AudioController::Play("Bell").DisableManagedStopCall().OnComplete(Note("done")).Start();
    game->Run(2);
    EXPECT_TRUE(bell);
    EXPECT_THAT(Noted(), ElementsAre());
    bell.Loop(false);
    game->Run(2 * frame);
    EXPECT_THAT(Noted(), ElementsAre("done"));
}

TEST_F(SoundsTest, AHandleTellsOfItsSoundUntilItLetsGo) {
    PlayingSound bell = AudioController::Play("Bell").Loops(3).IgnorePause(true).MixerGroup("Far").Start();
    game->Run(1.5);
    EXPECT_EQ(bell.Loops(), 2);
    EXPECT_EQ(bell.MixerGroup(), "Far");
    EXPECT_TRUE(bell.IgnoreListenerPause());
    EXPECT_EQ(bell.TryGetSource().Get(), &FirstSource("FX"));
    bell.Dispose();
    bell.Stop();
    EXPECT_EQ(Playing(StreamGroup::FX), 1);

    const PlayingSound river =
        AudioController::Play("river").Loop(true).Play(Object::New<SoundSource>("River"));
    EXPECT_EQ(river.Loops(), -1);
    EXPECT_FALSE(river.TryGetSource());
}

TEST_F(SoundsTest, ARepeatedClipCanBeProlongedInItsLastRound) {
    PlayingSound bell = AudioController::Play("Bell").Loops(2).Start();
    game->Run(1.5);
    EXPECT_TRUE(bell.IsSequence());
    bell.Loops(2);
    game->Run(1);
    EXPECT_TRUE(bell);
    game->Run(1);
    EXPECT_FALSE(bell);
}

TEST_F(SoundsTest, PlaysAListWithSilenceBeforeEachAlsoOnASourceOfTheScene) {
    const Audio::SoundNames names{"Bell", "||1", "waltz"};
    EXPECT_NEAR(AudioController::PlaySound(names, StreamGroup::FX, 0.5f).Length(), 5.1, 0.05);

    const auto source = Object::New<SoundSource>("Radio");
    const float lasts =
        AudioController::PlaySound(names, source, StreamGroup::VOICE, 0.5f, 1, false, 2, Note("complete"));
    EXPECT_NEAR(lasts, 3.6, 0.05);
    game->Run(0.7);
    EXPECT_EQ(source->clip->Name(), "Bell");
    game->Run(3);
    EXPECT_THAT(Noted(), ElementsAre("complete"));
    EXPECT_FLOAT_EQ(AudioController::PlaySound("gong", source), 0.1f);
}

TEST_F(SoundsTest, SoundsAndMusicAreSetApart) {
    AudioController::SetSoundsVolume(0.5f, true);
    AudioController::SetStreamsVolume(0.25f, true); // of music, and not saved
    AudioController::EnableMusic(false);
    EXPECT_FLOAT_EQ(AudioController::GetGroupVolume(StreamGroup::MUSIC), 0.25f);
    Begin();
    EXPECT_FLOAT_EQ(AudioController::GetGroupVolume(StreamGroup::VOICE), 0.5f);
    EXPECT_FLOAT_EQ(AudioController::GetGroupVolume(StreamGroup::MUSIC), 1);
    EXPECT_TRUE(Audio::Common::IsGroupSettingsMuted(StreamGroup::MUSIC));
    EXPECT_FALSE(Audio::Common::IsGroupSettingsMuted(StreamGroup::VOICE));

    EXPECT_TRUE(AudioController::IsEnabledSounds());
    AudioController::EnableSounds(false);
    EXPECT_FALSE(AudioController::IsEnabledSounds());
    AudioController::EnableSounds(true);
    AudioController::Mute(true);
    EXPECT_FALSE(AudioController::IsEnabledSounds());
}

TEST_F(SoundsTest, MayBeLeftPlayingWhileScenesChange) {
    for (const bool releases : {false, true}) {
        AudioController::ReleaseOnChangeScene(releases);
        const PlayingSound river = AudioController::PlaySound("river");
        SceneLoaderBase::SwitchToScene("Next");
        game->Run(2);
        EXPECT_EQ(river.IsPlaying(), !releases);
    }
}

TEST_F(SoundsTest, AGroupCountsInWhoPlaysInAWayOfTheirOwn) {
    const auto group = AudioController::GetGroup(StreamGroup::FX);
    bool hums = true;
    float gain = 0;
    const auto isMeant = [&](std::string_view name) { return hums && (name.empty() || name == "hum"); };
    group->OnSoundPlayingRequest.Add(witness.Get(),
                                     [&](std::string_view name, int& count) { count += isMeant(name); });
    group->OnStopSound.Add(witness.Get(), [&](std::string_view name, int& count) {
        if (isMeant(name)) count += std::exchange(hums, false);
    });
    group->OnGroupVolumeChanged.Add(witness.Get(), [&](float to) { gain = to; });
    group->OnGroupMuted.Add(witness.Get(), &Witness::HearFlag);

    EXPECT_TRUE(group->IsSoundPlayingAny());
    EXPECT_TRUE(AudioController::IsSoundPlaying("hum"));
    EXPECT_FALSE(AudioController::IsSoundPlaying("Bell"));
    EXPECT_EQ(AudioController::StopSound("hum"), 1);
    hums = true;
    group->Solo(true);
    AudioController::PlaySound("Bell");
    EXPECT_FALSE(hums);

    group->SetVolume(0.5f, 0.2f);
    game->Run(0.3);
    EXPECT_FLOAT_EQ(gain, 0.5f * 0.8f);
    group->Mute(true);
    EXPECT_THAT(Noted(), ElementsAre("on"));
}

} // namespace KOZ
