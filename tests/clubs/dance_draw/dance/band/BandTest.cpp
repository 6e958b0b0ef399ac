/*
 * Plays the band's instruments with dolls in a running club and checks what is heard, drawn and
 * paid. The six tracks share one clock, and a track without a player runs on at no volume, so
 * being heard is judged by volume as well as by playing. A test brings dolls, gives them
 * instruments, and mostly runs to the end of the song, where a short joy follows before they are
 * freed. The solo guitar and the club's own music are separate sounds that give way to the band
 * and it to them.
 */
#include "Loudness.h"
#include "RealClub.h"
#include "StartedSounds.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/SkeletonPlayer.h"
#include "engine/sound/SoundOutput.h"
#include "engine/sound/SoundSource.h"
#include "framework/audio/AudioController.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/panel/CreateDollHandler.h"
#include "location/life/wishes/PersonageWishController.h"

namespace Location::RurerEdar {
namespace {

struct Instrument {
    const char* name; ///< also of its track
    const char *move, *prop;
};
const Instrument instruments[] = {
    {"Congas", "play_drums_2", "congas"}, {"Drums", "play_drums_1", "drum_kit"},
    {"Piano", "play_piano", "piano"},     {"Guitar", "guitar_playing", "guitar"},
    {"Bass", "guitar_playing", "bass"},   {"Trumpet", "play_trumpet", "trumpet"}};
// Together they give the length of a track file: 48 + 2 = 50 s, which the last test checks to the
// frame.
constexpr float songTime = 48, joyTime = 2; // s

/// The band's zone of the real club, played with a finger.
class Band : public testing::Test {
protected:
    // The path is relative to the band's zone and must name an existing object, because the result
    // is dereferenced at once.
    static Object& At(std::string_view path) { return *World::FindObject("/Zones/Band")->Find(path); }
    static Engine::SoundSource& Track(const char* name) {
        return *At("Song").Find(name)->Get<Engine::SoundSource>();
    }
    // Playing alone proves nothing, since the silent tracks run along with the heard ones. The
    // volume also falls with the camera's distance, so this holds only while the view is near the
    // band.
    static bool IsHeard(const char* name) { return Track(name).IsPlaying() && Track(name).volume > 0.5f; }
    static bool IsSeen(const char* name) {
        const auto picture = At(name).Find("Body")->Get<Engine::SpriteRenderer>();
        return picture->IsShown();
    }
    static bool IsSoloHeard() {
        return KOZ::AudioController::IsSoundPlaying("SFX_VUB_play_guitar", KOZ::StreamGroup::FX);
    }
    static bool IsClubMusicHeard() {
        return KOZ::AudioController::IsSoundPlaying("dance", KOZ::StreamGroup::MUSIC);
    }
    // Looks through the parts that the skeleton draws now and searches their picture names for the
    // prop. A part of the name is enough: "guitar" would also be found in "star_guitar".
    static bool Shows(PersonageController& doll, const char* prop) {
        const Engine::Skeleton& body = doll.GetBelow<Engine::SkeletonPlayer>()->GetSkeleton();
        bool shows = false;
        body.ForEachDrawn([&](const auto& drawn) {
            shows |= body.GetRig().pictures[size_t(drawn.picture)].find(prop) != std::string::npos;
        });
        return shows;
    }
    // Three separate traces of an activity have to be gone; a doll who has left her place but
    // still refers to a taker does not count as free.
    static bool IsFree(const PersonageController& doll) {
        return !doll.isStartActivity && !doll.IsOnTaker() && !doll.activityComponent->currentTaker;
    }

    PersonageController& Bring(float x) { return club.Bring(At("Song").transform->Position().x + x); }
    // An instrument with a taker stays where it is and the doll is carried to it; one without is
    // carried to the doll. The result tells whether she accepted.
    bool Give(PersonageController& doll, const char* name) {
        return At(name).Get<ActivityTaker>() ? club.Carry(doll, At(name)) : club.Carry(At(name), doll);
    }
    // Keeps her x and changes only the height, so she is let go straight below where she was.
    void PutOnFloor(PersonageController& doll) { club.CarryTo(doll, {doll.transform->Position().x, -4}); }
    /// A doll for each of the first `count` instruments.
    std::vector<Ref<PersonageController>> Gather(size_t count) {
        std::vector<Ref<PersonageController>> dolls;
        for (const Instrument& one : std::span(instruments).first(count)) {
            // The size is read before the new doll is added, so they stand at -15, -11.5, -8 and
            // so on up to 2.5 from the song, 3.5 apart.
            dolls.push_back(&Bring(3.5f * float(dolls.size()) - 15));
            EXPECT_TRUE(Give(*dolls.back(), one.name)) << one.name;
        }
        return dolls;
    }
    void RunUntilJoy() {
        // The piano's track serves as the clock even if nobody plays the piano. It must pass 48.1
        // s, and 49 s of waiting cover a song that has just begun. A failed assertion leaves only
        // this helper; the calling test goes on.
        ASSERT_TRUE(club.RunUntil([] { return Track("Piano").Position() > songTime + 0.1f; }, songTime + 1));
    }

    RealClub club{LocationType::DANCE_CLUB};
};

TEST_F(Band, EachInstrumentIsHeardAloneUntilSheIsTakenOffOrTheSongEnds) {
    PersonageController& ana = Bring(0);
    // One doll goes through twelve rounds, two for each instrument, so anything left over from one
    // round would show in the next.
    for (const Instrument& one : instruments)
        for (const bool isTakenOff : {true, false}) {
            SCOPED_TRACE(Text(one.name, isTakenOff ? ", taken off" : ""));
            const Ref<Object> picture = At(one.name).Find("Body");
            const int diamonds = club.Diamonds();
            ASSERT_TRUE(Give(ana, one.name));
            club.Run(0.6);
            EXPECT_EQ(club.MoveOf(ana), one.move);
            EXPECT_TRUE(Shows(ana, one.prop));
            EXPECT_FALSE(picture->Get<Engine::SpriteRenderer>()->IsShown() || IsClubMusicHeard());
            // Comparing addresses expects exactly one audible track: true for her own instrument
            // and false for the other five.
            for (const Instrument& other : instruments) EXPECT_EQ(IsHeard(other.name), &other == &one);

            if (isTakenOff)
                PutOnFloor(ana);
            else {
                RunUntilJoy();
                // The joy has begun: she no longer makes the playing move, yet she is still bound
                // to the activity until joyTime is over.
                EXPECT_NE(club.MoveOf(ana), one.move);
                EXPECT_FALSE(IsFree(ana));
                club.Run(joyTime);
            }
            EXPECT_TRUE(IsFree(ana));
            club.Run(0.6);
            // With the only player gone the track itself must stop, not merely fall silent, and
            // the club's music takes over again.
            EXPECT_FALSE(Shows(ana, one.prop) || Track(one.name).IsPlaying());
            EXPECT_TRUE(IsSeen(one.name) && IsClubMusicHeard());
            EXPECT_LT(ana.transform->Position().y, -2.19f); // on the floor
            // Playing alone earns nothing, even when she stays to the end of the song.
            EXPECT_EQ(club.Diamonds(), diamonds);
        }
}

TEST_F(Band, OnlyAllSixArePaidAndWhoJoinsLateIsInTime) {
    // Five players get no diamonds and six get 5, so the second round also shows that the missing
    // instrument made the difference.
    for (const size_t count : {5, 6}) {
        const int diamonds = club.Diamonds();
        const auto dolls = Gather(count);
        for (const Instrument& one : std::span(instruments).first(count)) {
            EXPECT_TRUE(IsHeard(one.name)) << one.name;
            // Compared exactly, with no tolerance: a late player turns up a track that has been
            // running along, instead of starting it at a guessed position.
            EXPECT_EQ(Track(one.name).Position(), Track("Congas").Position());
        }
        // Carrying the dolls one after another takes time. Had a later one restarted the song, the
        // position would be close to 0.
        EXPECT_GT(Track("Congas").Position(), 2); // nobody has started it anew
        RunUntilJoy();
        club.Run(joyTime);
        EXPECT_EQ(club.Diamonds(), diamonds + (count == 6 ? 5 : 0));
        for (const auto& doll : dolls) {
            EXPECT_TRUE(IsFree(*doll));
            // Clears the zone, so that the next round begins with no player and an unoccupied set
            // of instruments.
            doll->Hide();
        }
        club.Run(1);
    }
}

TEST_F(Band, ItsJoyIsHeardOnlyThere) {
    for (const bool isInView : {true, false}) {
        const auto dolls = Gather(6);
        // Comes after the gathering, since carrying the dolls needs the band within reach of the
        // finger.
        if (!isInView) club.LookAt({0, 0});
        const Engine::StartedSounds sounds;
        RunUntilJoy();
        // The flag is compared as a number: one start of the sound in view, none out of view.
        EXPECT_EQ(sounds.Count("FX SFX_like_end"), isInView);
        club.Run(joyTime);
        for (const auto& doll : dolls) doll->Hide();
        club.Run(1);
    }
}

TEST_F(Band, WhoTakesOverDuringTheJoyPlaysOnUntilHerOwnRoundEnds) {
    for (const char* name : {"Piano", "Trumpet"}) {
        SCOPED_TRACE(name);
        PersonageController &drummer = Bring(-8), &ana = Bring(5), &bea = Bring(9);
        ASSERT_TRUE(Give(drummer, "Drums") && Give(ana, name));
        // She stays inactive through the song, so that she can join in the middle of the joy as
        // somebody quite new to it.
        bea.object->SetActive(false);
        RunUntilJoy();
        // Holding the pianist or trumpeter with the finger frees her instrument while the joy of
        // the round is still running.
        club.Press(club.InView(ana).screen + Vec2{0, 100});
        club.Move({640, 250});
        ASSERT_TRUE(ana.IsOnDraging());
        bea.object->SetActive(true);
        // The finger is busy with the other doll, so the activity is set directly instead of by
        // Give, again in the direction that the instrument requires.
        if (const auto place = At(name).Get<ActivityTaker>())
            place->SetActivity(*bea.activityComponent);
        else
            bea.Get<ActivityTaker>()->SetActivity(*At(name).Get<Activity>());
        // Runs a second past the joy. Its end must free the drummer but not the newcomer, whose
        // track has to stay audible.
        club.Run(joyTime + 1);
        EXPECT_TRUE(IsFree(drummer) && ana.IsOnDraging() && IsHeard(name));
        EXPECT_FALSE(IsFree(bea));
        club.Release();
        // Her own round ends by itself within the length of one song.
        EXPECT_TRUE(club.RunUntil([&] { return IsFree(bea); }, songTime));
        for (const auto& doll : club.Dolls()) doll->Hide();
        club.Run(1);
    }
}

TEST_F(Band, AndTheSoloGuitarSendEachOtherAway) {
    // These are congas, drums, piano and guitar, so dolls[2] below is the former pianist.
    const auto dolls = Gather(4);
    PersonageController& star = Bring(12);
    const Ref<Object> solo = &At("Solo");
    const Vec2 home = solo->transform->Position();
    ASSERT_TRUE(Give(star, "Solo"));
    // Checked without running on: the solo frees the whole band at the moment it is accepted.
    for (const auto& doll : dolls) EXPECT_TRUE(IsFree(*doll));
    club.Run(1);
    EXPECT_TRUE(IsSoloHeard() && Shows(star, "star_guitar") && At("Amplifier/Lit").IsShown());
    EXPECT_FALSE(Track("Drums").IsPlaying() || IsClubMusicHeard());

    // The other way round, a single band player is enough to end the solo. Only her track returns;
    // the drums stay silent because their player was sent away before.
    ASSERT_TRUE(Give(*dolls[2], "Piano"));
    club.Run(1);
    EXPECT_TRUE(IsFree(star) && IsSeen("Solo") && IsHeard("Piano"));
    EXPECT_FALSE(IsSoloHeard() || IsHeard("Drums") || IsClubMusicHeard() || At("Amplifier/Lit").IsShown());
    // The solo guitar was carried to the star and has to be back at the place noted before.
    EXPECT_LT(Distance(Vec2(solo->transform->Position()), home), 0.01f);

    ASSERT_TRUE(Give(star, "Solo"));
    PutOnFloor(star);
    club.Run(1);
    EXPECT_FALSE(IsSoloHeard());
    EXPECT_TRUE(IsClubMusicHeard());
}

TEST_F(Band, FadesWithTheDistanceAndSilentTracksStaySilent) {
    Gather(1);
    const Vec2 middle = At("Song").transform->Position();
    // Each pair is a distance and the volume expected there. From 53 to 92 units it drops by a
    // quarter, from 0.75 to 0.5, while the unplayed piano must not gain anything.
    for (const auto& [away, volume] : {std::pair{5.f, 1.f}, {53.f, 0.75f}, {92.f, 0.5f}}) {
        club.LookAt(middle - Vec2{away, 0});
        club.Run(0.1);
        EXPECT_NEAR(Track("Congas").volume, volume, 0.02f) << away;
        EXPECT_LT(Track("Piano").volume, 0.001f);
    }
}

TEST_F(Band, IsHeardInEachRoom) {
    Engine::Loudness loudness(club);
    // Voices would add to the measured loudness and could hide a silent piano.
    KOZ::AudioController::MuteStreams(KOZ::StreamGroup::VOICE, true);
    ASSERT_TRUE(Give(Bring(4), "Piano"));
    for (const char* room : {"Dressing", "Studio", "Stage", "Deck", "Band", "Bar"}) {
        club.LookAt(club[Text("/Room/", room)].transform->Position());
        club.Run(0.5);
        EXPECT_GT(loudness.During(2), 0.005f) << room;
    }
}

TEST_F(Band, PlaysOnWhileADollIsMade) {
    Gather(1);
    World::Find<Game::BottomPanel::CreateDollHandler>()->OpenPanel();
    club.Run(1);
    // Being heard takes more than half the volume, so a track that was merely turned down far
    // would fail as well.
    EXPECT_TRUE(IsHeard("Congas")) << "the club's music is silent meanwhile";
}

TEST_F(Band, TheSoloGuitarIsAboutAsLoudAsTheClubsMusic) {
    PersonageController& star = Bring(12);
    Engine::Loudness loudness(club);
    KOZ::AudioController::MuteStreams(KOZ::StreamGroup::VOICE, true);
    // The same measurement serves both sounds. It is taken first with the solo and then, inside
    // the final expectation, with the club's music, which the assertion before it has confirmed to
    // be playing.
    const auto music = [&] {
        club.Run(1); // a doll or a thing has just been put down
        return loudness.During(8);
    };
    ASSERT_TRUE(Give(star, "Solo"));
    const float solo = music();
    PutOnFloor(star);
    ASSERT_TRUE(IsClubMusicHeard());
    // Allows a ratio from 0.7 to 1.3.
    EXPECT_NEAR(solo / music(), 1, 0.3f);
}

TEST_F(Band, AnyInstrumentFulfilsTheWishToPlay) {
    PersonageController& ana = Bring(4);
    for (const char* name : {"Bass", "Piano", "Solo"}) {
        SCOPED_TRACE(name);
        // Takes her off the instrument of the round before, so that the next one finds her free.
        PutOnFloor(ana);
        // The wish is for the guitar, which she is not given in any round. It is set anew each
        // time because the round before has completed it.
        ana.wishController->SetWishedActivity(*At("Guitar").Get<Activity>());
        ASSERT_TRUE(Give(ana, name));
        EXPECT_TRUE(ana.wishController->wishCompleted);
    }
}

/// What comes out of the speakers is the sum of the six files, each from the same sample on.
TEST_F(Band, TracksSoundTogetherToTheSampleAndDoNotClip) {
    std::vector<float> sum, heard;
    for (const Instrument& one : instruments) {
        auto file = Track(one.name).clip->Open();
        // Tracks of unequal length would drift apart or end at different moments; equal ones can
        // also be added sample by sample below.
        ASSERT_EQ(file->Frames(), int(songTime + joyTime) * Engine::SoundOutput::recordRate) << one.name;
        // Two values for each frame, one per channel, lying alternately.
        std::vector<std::int16_t> samples(size_t(file->Frames()) * 2);
        file->Read(samples.data(), file->Frames());
        sum.resize(samples.size());
        // Dividing by 32768 brings 16-bit samples into the range from -1 up to just below 1, the
        // scale on which the peak is tested.
        for (size_t i = 0; i < samples.size(); ++i) sum[i] += float(samples[i]) / 32768;
    }
    EXPECT_LT(std::max(std::ranges::max(sum), -std::ranges::min(sum)), 1);

    // Recording starts before the first doll plays, and four seconds after the last one joined
    // leave a final second with all six tracks.
    Engine::SoundOutput::Record(heard);
    Gather(6);
    club.LookAt(At("Song").transform->Position());
    club.Run(4);
    // Read right after the run, so it is the frame that the end of the recording should correspond
    // to, apart from the output's delay.
    const auto position = std::ptrdiff_t(Track("Piano").Position() * Engine::SoundOutput::recordRate);
    Engine::SoundOutput::Close();

    // The last second, against the sum at each shift that the output's delay may have.
    const std::span last = std::span(heard).last(2 * Engine::SoundOutput::recordRate);
    double best = 0;
    for (std::ptrdiff_t shift = -2000; shift <= 2000; ++shift) {
        // Twice the frame number is the end of the stretch in the interleaved sum; subtracting the
        // length gives its start. The position must therefore lie more than a second plus 2000
        // frames into the song.
        const float* expected = sum.data() + 2 * (position + shift) - last.size();
        double both = 0, ours = 0, theirs = 0;
        // An odd step saves time and still visits both channels: 0 is in one, 9 in the other, 18
        // in the first again.
        for (size_t i = 0; i < last.size(); i += 9) {
            both += last[i] * expected[i];
            ours += last[i] * last[i];
            theirs += expected[i] * expected[i];
        }
        // The normalised correlation is 1 when both have the same shape, whatever the overall
        // volume, so only timing and balance between the tracks count. A track off by some samples
        // would pull it down at every shift.
        best = std::max(best, both / std::sqrt(ours * theirs));
    }
    EXPECT_GT(best, 0.999999);
}

} // namespace
} // namespace Location::RurerEdar
