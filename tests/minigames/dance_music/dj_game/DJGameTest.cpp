/*
 * Plays the note game by touches and checks what it counts, pays, shows and lets sound; the last
 * two tests build the score and the track manager alone from JSON. Tests of the scene mostly wait
 * until PlayingTrack() finds a tune, because taps before that are not judged. Those that need a
 * note at a known time then call Finish on the track manager and lay their own with SetLine.
 * Judged counts the hits and failures that the buttons report, apart from the score.
 */
#include "Player.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "RealClub.h"
#include "framework/audio/AudioController.h"
#include "framework/audio/AudioStreamContainer.h"
#include "metagame/finger_hints/Finger.h"
#include "metagame/minigame_frame/frame/Contestant.h"
#include "metagame/minigame_frame/scores/ScoreService.h"

namespace RurerEdar::DJGame {
namespace {

using Engine::Diamonds, Engine::diamondsKey;
using ::Game::Scripts::GameScore::ScoreService;

// Starts without diamonds, so a test can compare the reward with a plain number. The fixed seed
// makes a run repeatable.
Engine::Opening Stage(int seed = 7) { return {.scene = "DJGame", .store = {{diamondsKey, 0}}, .seed = seed}; }
int Points(const Play& game) { return game.Get<ScoreController>("/Game").Score(); }
auto Leaderboard(int track) { return ScoreService(Text("DjGame_Score_Track_", track)).ProvideScore(); }

/// Counts what the buttons tell.
struct Judged {
    // The handlers keep the address of this object, so a Judged must stay where it was built as
    // long as the buttons can call it.
    explicit Judged(const Play& game) {
        for (const char* button : buttons) {
            game.Get<NoteButton>(button).Success.Add(&links, [this] { ++hits; });
            game.Get<NoteButton>(button).Failure.Add(&links, [this] { ++failures; });
        }
    }
    int hits = 0, failures = 0;
    Connections links;
};

TEST(DJGame, IsPlayedWithoutAMissFromTheClubAndBack) {
    Location::RealClub club(LocationType::DANCE_CLUB);
    ASSERT_TRUE(club.EnterGame("/Zones/Deck/Entrance", "DJGame"));
    // Read only after the club was entered, for here the purse need not start at zero; the rewards
    // below are measured from this.
    const int before = Diamonds();
    const Judged judged(club);
    ASSERT_TRUE(club.RunUntil([] { return PlayingTrack() >= 0; }));
    const int track = PlayingTrack();
    while (Diamonds() == before && club.Played() < 200) TapNotes(club);

    EXPECT_EQ(judged.hits, TrackOf(track)->SoundsSettings.size());
    EXPECT_EQ(judged.failures, 0);
    club.Get<DJGameController>("/Game").Finish(); // a second end counts for nothing
    EXPECT_EQ(Diamonds(), before + 30);
    club.Run(3);
    EXPECT_EQ(PlayingTrack(), track) << "it goes on under the end panel";
    // The comparison i == track serves as the expected size: 1 for the track that was played and 0
    // for the others.
    for (int i = 0; i < TrackManager::mostTracks; ++i) ASSERT_EQ(Leaderboard(i).size(), i == track);
    EXPECT_EQ(Leaderboard(track)[0].Result, Points(club));
    EXPECT_EQ(Leaderboard(track)[0].OwnerName, ::Game::MiniGames::Contestant::Player().Name());
    EXPECT_TRUE(DoubleRewardAndLeave(club, "RurerEdarLocation"));
    // Doubling adds the same 30 once more, which makes 60 in all.
    EXPECT_EQ(Diamonds(), before + 60);
}

TEST(DJGame, WhoOnlyListensIsPaidAsWellDespiteDamagedLeaderboards) {
    Engine::Opening opening = Stage();
    // Puts text that is no valid JSON where the leaderboards are stored. The game must still
    // start, pay and write a fresh board with one entry.
    for (int i = 0; i < TrackManager::mostTracks; ++i)
        opening.store.emplace_back(Text("DjGame_Score_Track_", i), "{oops");
    Play game(opening);
    const Judged judged(game);
    ASSERT_TRUE(game.RunUntil([] { return PlayingTrack() >= 0; }));
    const int track = PlayingTrack();
    // Stops 0.2 s before the end of the tune, then runs 0.4 s across it, so the reward is tied to
    // the end and cannot come early.
    game.Run(TrackOf(track)->SoundTime() - 0.2);
    EXPECT_EQ(Diamonds(), 0);
    game.Run(0.4);
    EXPECT_EQ(Diamonds(), 30);
    EXPECT_EQ(judged.failures, TrackOf(track)->SoundsSettings.size());
    ASSERT_EQ(Leaderboard(track).size(), 1);
    EXPECT_EQ(Leaderboard(track)[0].Result, 0);
}

TEST(DJGame, OnlyATapOnANoteIsAHit) {
    Play game(Stage());
    const Judged judged(game);
    game.Tap(buttons[0]);
    EXPECT_EQ(judged.failures, 0) << "before the countdown's end";

    ASSERT_TRUE(game.RunUntil([] { return PlayingTrack() >= 0; }));
    // Ends the chart, so that from here on the only notes are those laid by hand.
    game.Get<TrackManager>("/Game").Finish();
    auto& controller = game.Get<DJGameController>("/Game");
    controller.SetLine(LineType::First, 0);
    controller.SetLine(LineType::Third, 0);
    // There is no lane 9, so this call must lay nothing: two notes lie there after three calls.
    controller.SetLine(LineType(9), 0);
    EXPECT_EQ(World::FindAll<SoundItem>().size(), 2);
    const auto isInviting = [&] { return game["/Pink"].Find("Halo")->IsActive(); };
    EXPECT_FALSE(isInviting());
    ASSERT_TRUE(game.RunUntil([&] { return HasNote(game, buttons[0]); }));
    EXPECT_TRUE(isInviting());
    // Both notes were laid in the same frame and arrive together, so TapNotes presses two buttons
    // at once, each with its own finger.
    EXPECT_EQ(TapNotes(game), 2);
    EXPECT_FALSE(isInviting());
    EXPECT_EQ(judged.hits, 2);
    EXPECT_TRUE(World::FindAll<SoundItem>().empty());

    // The first tap comes 0.2 s after the hit and is passed over. The second comes about 0.4 s
    // later, finds no note and counts as a failure.
    for (const int failures : {0, 1}) { // a second tap at once is no second wish
        game.Run(0.2);
        game.Tap(buttons[0]);
        EXPECT_EQ(judged.hits, 2) << "the note that was hit has left the zone";
        EXPECT_EQ(judged.failures, failures);
        game.Run(0.2);
    }
    game.Run(0.2);
    EXPECT_EQ(Points(game), 20) << "hits that were on their way still count";
}

TEST(DJGame, ATapOnTheNoteItselfIsAHitAsLongAsItsButtonInvites) {
    Play game(Stage());
    const Judged judged(game);
    ASSERT_TRUE(game.RunUntil([] { return PlayingTrack() >= 0; }));
    game.Get<TrackManager>("/Game").Finish();
    const auto& button = game.Get<NoteButton>(buttons[0]);
    int taps = 0;
    // The waits cover the time that the note spends in the zone of the button, from its arrival to
    // shortly before it leaves.
    for (const double wait : {0., 0.2, 0.4, 0.6, 0.8, 0.95}) {
        game.Get<DJGameController>("/Game").SetLine(LineType::First, 0);
        ASSERT_TRUE(game.RunUntil([&] { return button.HasNote(); }));
        game.Run(wait);
        ASSERT_TRUE(button.HasNote()) << wait;
        // Touches the note, not the button, wherever it has got to by now. Only one note is out at
        // a time, so the front one is the right one.
        game.Tap(*World::FindAll<SoundItem>().front()->object);
        EXPECT_EQ(judged.hits, ++taps) << wait;
        game.Run(0.5);
    }
}

TEST(DJGame, WhoTapsALaneIsShownItsButton) {
    Play game(Stage());
    const Judged judged(game);
    const auto expectAnswer = [&](const Engine::Spot& where) {
        // Half a second lets the ring of the tap before fade. Without it the count would not start
        // at 0 and a single new ring could not be told.
        game.Run(0.5);
        ASSERT_EQ(game.Get<Engine::Particles>("/Gold/Ring").Count(), 0);
        game.Tap(where);
        EXPECT_EQ(game.Get<Engine::Particles>("/Gold/Ring").Count(), 1);
    };
    expectAnswer("/Gold/Button"); // which is deaf before the start
    ASSERT_TRUE(game.RunUntil([] { return PlayingTrack() >= 0; }));
    game.Get<TrackManager>("/Game").Finish();
    game.Get<DJGameController>("/Game").SetLine(LineType::Second, 0);
    // After a second the note is still on its way, so the tap on it brings the ring of its button
    // but neither a hit nor a failure.
    game.Run(1);
    expectAnswer(*World::FindAll<SoundItem>().front()->object);
    EXPECT_EQ(judged.hits + judged.failures, 0);
}

TEST(DJGame, TheDjIsGladOfATap) {
    Play game(Stage());
    game.Tap("/Dj");
    EXPECT_EQ(game.Get<Engine::SkeletonPlayer>("/Dj").GetAnimations().Current(0)->Name(), "DJ_console2");
}

TEST(DJGame, AHandTapsWithTheNotesForWhoOnlyListens) {
    Play game(Stage());
    ASSERT_TRUE(game.RunUntil([] { return PlayingTrack() >= 0; }));
    // Looked up anew on each call, because the finger comes and goes during the test.
    const auto hand = [] { return World::Find<KOZ_Tutorials::Finger>(); };
    int shown = 0;
    for (const double end = game.Played() + 12; game.Played() < end; game.Frame()) {
        if (!hand()) continue;
        ++shown;
        // The projection turns each Ref into the button itself before HasNote is asked. Whenever
        // the hand is there, at least one button must hold a note.
        EXPECT_TRUE(std::ranges::any_of(World::FindAll<NoteButton>(), &NoteButton::HasNote,
                                        &Ref<NoteButton>::operator*));
    }
    EXPECT_GT(shown, 60);
    while (TapNotes(game) == 0);
    // The loop above needs no step of its own, since TapNotes runs a frame on each call. Once a
    // note was hit, the hand has 4 s to go away.
    game.Run(4);
    EXPECT_FALSE(hand());
}

TEST(DJGame, AHandAlsoHelpsWhoAlwaysTapsBesideTheBeat) {
    Play game(Stage());
    ASSERT_TRUE(game.RunUntil([] { return PlayingTrack() >= 0; }));
    int shown = 0;
    for (const double end = game.Played() + 14; game.Played() < end; game.Run(0.3)) {
        // Counts samples, not frames: 14 s in steps of 0.3 s give at most 47 of them, and the hand
        // must be seen in more than five.
        shown += bool(World::Find<KOZ_Tutorials::Finger>());
        // Taps the first button that has no note just now, and only that one, so each tap is a
        // fault and the score stays at 0.
        for (const char* button : buttons)
            if (!game.Get<NoteButton>(button).HasNote()) {
                game.Tap(button);
                break;
            }
    }
    EXPECT_EQ(Points(game), 0);
    EXPECT_GT(shown, 5);
    // The condition itself plays: it presses whatever can be hit and ends the wait with the first
    // hit.
    game.RunUntil([&] { return TapNotes(game) > 0; });
    game.Run(1.5);
    EXPECT_FALSE(World::Find<KOZ_Tutorials::Finger>());
}

TEST(DJGame, NotesThatPassMakeNoSadCloudsForWhoOnlyListens) {
    Play game(Stage());
    ASSERT_TRUE(game.RunUntil([] { return PlayingTrack() >= 0; }));
    // Adds up what is seen every 0.1 s for 12 s, so one cloud may count several times. Only the
    // difference between none and some has a meaning.
    const auto clouds = [&] {
        int count = 0;
        for (const double end = game.Played() + 12; game.Played() < end; game.Run(0.1))
            for (const char* lane : {"/Pink/Oh", "/Gold/Oh", "/Blue/Oh"})
                count += game.Get<Engine::Particles>(lane).Count();
        return count;
    };
    EXPECT_EQ(clouds(), 0);
    // One tap on each button is enough to no longer count as a mere listener.
    for (const char* button : buttons) game.Tap(button);
    EXPECT_GT(clouds(), 0);
}

TEST(DJGame, ANoteIsOnItsButtonWhenItIsHeard) {
    Play game(Stage());
    ASSERT_TRUE(game.RunUntil([] { return PlayingTrack() >= 0; }));
    // The moment at which the tune is first heard is taken as beat zero.
    const double began = game.Played();
    const Engine::Value tunes = Engine::Value::Parse(*Engine::Content::Read("music/dj_game.json"));
    const double tempo = tunes.Find(TrackOf(PlayingTrack())->Sound->Name())->Find("tempo")->number;
    for (int taps = 0; taps < 8 && game.Played() < 40;) {
        // Read before TapNotes, which runs a frame and would make the time too late.
        const double now = game.Played() - began;
        if (TapNotes(game) == 0) continue;
        // The remainder is the signed way to the nearest beat. At a tempo of 120 a beat lasts 0.5
        // s, so a tap at 7.46 s gives -0.04 and passes.
        EXPECT_NEAR(std::remainder(now, 60 / tempo), 0, 0.06);
        ++taps;
    }
    EXPECT_GT(Points(game), 0);
}

TEST(DJGame, NotesAndPanelKeepUpWithTheMusicWhenTheGameHangs) {
    // Each pair is a frame rate and how many seconds before the end of the tune the game hangs.
    // With 0.9 the hang of one second reaches beyond the end.
    for (const auto& [rate, beforeEnd] : {std::pair(20, 50.f), {60, 50.f}, {60, 0.9f}, {120, 50.f}}) {
        SCOPED_TRACE(Text(rate, " frames a second, hangs ", beforeEnd, " s before the end"));
        Play game(Stage());
        game.framesPerSecond = rate;
        ASSERT_TRUE(game.RunUntil([] { return PlayingTrack() >= 0; }));
        const auto track = TrackOf(PlayingTrack());
        const auto music = KOZ::AudioController::GetGroup(KOZ::StreamGroup::MUSIC)->GetAllPlaying().at(0);
        auto& manager = game.Get<TrackManager>("/Game");
        size_t notes = 0;
        float hungUntil = 0, worst = 0;
        manager.SetClip.Add(&manager, [&](LineType, float) {
            // A note is due 0.9 of OffsetTime before its time in the chart: with an offset of 2, a
            // note at 10 s is due at 8.2 s. The chart is read by the count of calls, so SetClip
            // must come once for each note and in the order of the chart.
            const float due = track->SoundsSettings[notes++].Time - 0.9f * manager.OffsetTime;
            // Notes that fell due during the hang can only come late, so they are counted but not
            // measured.
            if (due > hungUntil) worst = std::max(worst, std::abs(music.Time() - due));
        });
        ASSERT_TRUE(game.RunUntil([&] { return music.Time() > track->SoundTime() - beforeEnd; }, 200));
        // Must be set before the long frame, because the handler already compares with it while
        // that frame runs.
        hungUntil = music.Time() + 1;
        game.Frame(1);
        // The handle turns false when the music has ended; from then on the panel has 0.15 s to
        // appear.
        ASSERT_TRUE(game.RunUntil([&] { return !music; }, 60));
        EXPECT_TRUE(game.RunUntil(&Engine::HasEndPanel, 0.15));
        EXPECT_EQ(notes, track->SoundsSettings.size());
        EXPECT_LT(worst, 0.15);
    }
}

TEST(DJGame, ChartsLeaveEachNoteAloneInItsZone) {
    constexpr float zoneTime = 1.2f; // s that a note takes through a button's zone, at most
    Play game;
    for (int i = 0; i < TrackManager::mostTracks; ++i) {
        const auto& chart = TrackOf(i)->SoundsSettings;
        ASSERT_GT(chart.size(), 40);
        EXPECT_GT(chart.front().Time, 3.6) << "it has all of its lane to go";
        EXPECT_LT(chart.back().Time + 1, TrackOf(i)->SoundTime());
        // A lane without a note yet starts at 0, which is harmless because no note comes before
        // 3.6 s. The exchange below stores the new time and gives back the last one: notes at 4
        // and 5 s in one lane are 1 s apart and fail.
        std::map<LineType, float> last;
        for (const auto& [lane, time] : chart)
            EXPECT_GT(time - std::exchange(last[lane], time), zoneTime) << i << " at " << time;
    }
}

TEST(DJGame, LeavingEndsTheTuneAndPaysNothing) {
    Play game(Stage());
    game.Run(9);
    game.Touch("/Frame/Exit/Safe/Back");
    ASSERT_TRUE(game.RunUntilScene("RurerEdarLocation"));
    // Asked after the change of scene, so a tune that played on there would be found.
    EXPECT_EQ(PlayingTrack(), -1);
    EXPECT_EQ(Diamonds(), 0);
}

TEST(DJScore, HitsInARowClimbTheLevelsAndAFailureLeadsBack) {
    Play game(R"({ "namespace": "RurerEdar.DJGame",
        "Level": { "label": "" }, "Points": { "label": "" },
        "Game": { "Slider": {},
            "DoubledSlider": { "slider": ".", "doubledText": "/Level", "markSetting": { "Marks": [{ "Value": 0.5 }, { "Value": 1 }] },
                "hits": [{ "text": "a", "Doubled": 1 }, { "text": "b", "Doubled": 2 }, { "text": "c", "Doubled": 3 }] },
            "ScoreController": { "countText": "/Points", "doubledSlider": ".", "hitCost": 10 } } })");
    auto& score = game.Get<ScoreController>("Game");
    // One hit, worth what the score gains between 0.15 and 0.25 s later. The points come only when
    // the slider has arrived, so reading them at once would give 0.
    const auto hit = [&] {
        const int before = score.Score();
        score.SuccessClick();
        game.Run(0.15);
        EXPECT_EQ(score.Score(), before) << "the slider is on its way";
        game.Run(0.1);
        return score.Score() - before;
    };
    int levels = 0;
    game.Get<DoubledSlider>("Game").LevelUp.Add(&score, [&] { ++levels; });
    // Two marks divide the slider into three levels, worth one, two and three times the cost of
    // 10. At the top the hits go on at 30 and raise no further level.
    for (const int points : {10, 20, 20, 30, 30, 30, 30}) EXPECT_EQ(hit(), points);
    EXPECT_EQ(levels, 2);
    EXPECT_EQ(game.Get<Engine::Label>("Level").text, "c");
    EXPECT_EQ(game.Get<Engine::Slider>("Game").Value(), 1);

    score.ResetDouble();
    EXPECT_EQ(game.Get<Engine::Label>("Level").text, "a");
    EXPECT_EQ(hit(), 10);
    // 170 points from the seven hits and 10 from the one after the reset.
    EXPECT_EQ(game.Get<Engine::Label>("Points").text, "180");
}

TEST(DJTracks, DueNotesComeOneAFrameAndTheTuneAsOftenAsItSays) {
    // The list names the same track in every place, so it does not matter which one Init draws.
    Play game(R"({ "namespace": "RurerEdar.DJGame", "Game": { "TrackManager": { "track": [
        "DjGame/Disco", "DjGame/Disco", "DjGame/Disco", "DjGame/Disco", "DjGame/Disco", "DjGame/Disco"] } } })");
    // The track is changed in place below, so this must be the very object that the manager plays.
    const auto track = Resources::Load<Track>("DjGame/Disco");
    Resources::Unload(*track); // other tests get a fresh one
    track->Sound = Resources::Load<Engine::SoundClip>("NonLanguage/SFX_club_button_click");
    track->LoopCount = 2;
    // Given out of order on purpose; SortingSettings has to bring them to 0, 0.8 and 30 s.
    track->SoundsSettings = {{LineType::Third, 30}, {LineType::First, 0}, {LineType::Second, 0.8f}};
    track->SortingSettings();
    auto& manager = game.Get<TrackManager>("Game");
    std::vector<LineType> lanes;
    manager.SetClip.Add(&manager, [&](LineType lane, float) { lanes.push_back(lane); });
    // With an offset of 1 the notes at 0 and 0.8 s are due at once, at -0.9 and -0.1 s. They still
    // come in two frames, one in each.
    manager.OffsetTime = 1;
    manager.Init();
    game.Frame();
    EXPECT_EQ(lanes.size(), 1);
    game.Frame();
    EXPECT_EQ(lanes, (std::vector{LineType::First, LineType::Second}));

    // One and a half lengths in, only the second of the two rounds can still be heard.
    game.Run(track->SoundTime() * 1.5);
    EXPECT_TRUE(KOZ::AudioControllerBase::IsSoundPlaying("SFX_club_button_click"));
    // Goes past the time at which the note at 30 s would be due. The music is over long before, so
    // that note must not come.
    game.Run(31);
    EXPECT_FALSE(KOZ::AudioControllerBase::IsSoundPlaying("SFX_club_button_click"));
    EXPECT_EQ(lanes.size(), 2) << "the chart ends with the music";
    // Init draws at random, so it is asked twenty times whether the index stays in range. Release
    // silences the tune before the next draw.
    for (int i = 0; i < 20; ++i) {
        EXPECT_LT(manager.Init(), TrackManager::mostTracks);
        KOZ::AudioControllerBase::Release();
    }
}

} // namespace
} // namespace RurerEdar::DJGame
