#include "Director.h"
#include "EndPanel.h"
#include "Limbs.h"
#include "RealClub.h"
#include "StartedSounds.h"
#include "engine/device/Screen.h"
#include "engine/draw/DrawOrder.h"
#include "engine/draw/Texture.h"
#include "engine/skeleton/WorldSkeleton.h"
#include "foundation/pictures/ScreenshotUtils.h"
#include "metagame/tutorials/IdleHint.h"

#include <fstream>

using Engine::Play, Game::Tutorial::IdleHint;
namespace Preferences = Engine::Preferences;

namespace RurerEdar::MusicVideo {
namespace {

Engine::Opening Taught(const std::string& clips = "") {
    Engine::Opening opening{.scene = "MusicVideo", .store = {{lessonKey, 1}, {createLessonKey, 1}}};
    if (!clips.empty()) opening.store.emplace_back("DanceVideos", R"({"_clips":[)" + clips + "]}");
    return opening;
}

/// With doubled start entries, an unknown element and an unknown doll.
std::string SavedClip(const std::string& cover = "") {
    const std::string lamp = R"({"Id":4,"Position":{"x":-3,"y":4},"State":false,"Time":0},)";
    const std::string lina =
        R"({"Character":9,"Position":{"x":1,"y":-4},"Animation":"idle_1","Props":"null","Time":0},)";
    return R"({"_id":0,"_dataActions":[)" + lamp + lamp +
           R"({"Id":99,"Position":{"x":0,"y":0},"State":true,"Time":0},{"Id":4,"Position":{"x":-3,"y":4},"State":true,"Time":1}],"_dollData":[)" +
           lina + lina +
           R"({"Character":35,"Position":{"x":0,"y":0},"Animation":"idle_1","Props":"null","Time":0}],"_clipSpriteString":")" +
           cover + R"(","_clipTime":2.5})";
}

std::string Cover(int width, int height) {
    return ::Game::Scripts::Utils::ScreenshotUtils::Texture2DToStringBase64(
        *Engine::Texture::New(width, height));
}

int CountOnStage(const std::string& name) {
    int count = 0;
    for (; World::FindObject("/" + name); ++count) World::FindObject("/" + name)->name = "Counted";
    return count;
}

std::vector<Ref<VideoClipUI>> Slots(Play& game) { return game["/Stories"].GetAllBelow<VideoClipUI>(); }

TEST(MusicVideo, FromTheClubToASavedClipThatIsThereTheNextDay) {
    {
        Location::RealClub club(LocationType::DANCE_CLUB, {.store = Taught().store});
        ASSERT_TRUE(club.EnterGame("/Zones/Studio/Entrance", "MusicVideo"));
        const int before = club.Diamonds();
        Director director(club);
        director.BuildAndRecord();
        director.Tap("/PinkLamp");
        director.Drag("/Lina/Middle", "/Drums");
        director.WatchAndSave();
        EXPECT_EQ(club.Diamonds(), before + 10);
        EXPECT_TRUE(DoubleRewardAndLeave(club, "RurerEdarLocation"));
    }
    Play game({.scene = "MusicVideo", .keepsStore = true});
    ASSERT_EQ(Slots(game).size(), 2u);
    EXPECT_TRUE(Slots(game)[1]->object->Find("Cover")->Get<Engine::Image>()->sprite);
    game.Touch(Slots(game)[1]->object->Find("Play"));
    game.Run(4);
    EXPECT_TRUE(game.Get<ElementAction>("/PinkLamp").IsOn());
    EXPECT_EQ(game.Get<DollAction>("/Lina").CurrentProps(), "props/drum_kit");
    EXPECT_TRUE(game.RunUntil([&] { return game["/Stories"].IsActive(); }));
    Director(game).Back();
    EXPECT_TRUE(game.RunUntilScene("RurerEdarLocation"));
}

TEST(MusicVideo, PlaysBackWhatWasDoneAndCanBePaused) {
    Play game(Taught());
    const Engine::StartedSounds sounds;
    Director director(game);
    director.BuildAndRecord();
    auto& lina = game.Get<DollAction>("/Lina");
    auto& moves = game.Get<Engine::WorldSkeleton>("/Lina").GetAnimations();
    director.Drag("/Lina/Middle", "/Drums");
    const Vec2 atDrums = lina.transform->Position();
    game.Run(3);
    game.Press("/Lina/Middle");
    game.Run(0.3);
    EXPECT_GT(moves.Current(0)->Time(), 0.2f) << "her move in the finger stands still";
    game.Move("/Places/RightDoll/Middle");
    game.Release();
    const Vec2 leftAt = lina.transform->Position();
    EXPECT_FALSE(game.Get<ElementAction>("/Drums").IsOn());
    director.Tap("/Controls/Stop");
    EXPECT_EQ(lina.transform->Position(), game["/Places/LeftDoll"].transform->Position());

    director.Tap("/Playback/Buttons/Play");
    ASSERT_TRUE(game.RunUntil([&] { return lina.CurrentProps() != noProps; }));
    game.Run(1);
    EXPECT_EQ(lina.CurrentProps(), "props/drum_kit");
    EXPECT_LT(Distance(Vec2(lina.transform->Position()), atDrums), 0.01f);

    director.Tap("/Playback/Buttons/Pause");
    const float pausedAt = moves.Current(0)->Time();
    game.Run(5.3);
    EXPECT_EQ(moves.Current(0)->Time(), pausedAt);
    director.Tap("/Playback/Buttons/Play");
    EXPECT_TRUE(game.RunUntil([&] { return Distance(Vec2(lina.transform->Position()), leftAt) < 0.01f; }));

    EXPECT_EQ(sounds.Count("FX Button - Click"), 0) << "each of these buttons has a sound of its own";

    const auto offersCovers = [&] { return game["/Covers"].IsActive(); };
    ASSERT_TRUE(game.RunUntil(offersCovers));
    director.Tap("/Covers/Again");
    EXPECT_FALSE(offersCovers()) << "they hide what she watches again";
    EXPECT_TRUE(game.RunUntil(offersCovers));
}

TEST(MusicVideo, DollsDanceOnByThemselvesAndNeverSnapFromOneMoveIntoTheNext) {
    Play game(Taught());
    Director(game).BuildAndRecord();
    const auto& lina = game.Get<DollAction>("/Lina");
    Engine::Limbs limbs({game["/Lina"].Get<Engine::SkeletonPlayer>()});
    std::set<std::string> moves;
    for (const double end = game.Played() + 60; game.Played() < end; game.Frame()) {
        moves.insert(lina.CurrentAnimation());
        ASSERT_LT(limbs.Moved(), 0.4f) << lina.CurrentAnimation();
    }
    EXPECT_GE(moves.size(), 3u);
    for (const std::string& move : moves) EXPECT_TRUE(move.starts_with("dance")) << move;
}

TEST(MusicVideo, ARecordingBeginsOnceAndEndsWhenItGetsTooLong) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    director.Back();
    director.Answer("Keep");
    game.Get<UIButtonsManager>("/Game").Record();
    auto& recorder = game.Get<RecordingVideoController>("/Recorder");
    EXPECT_EQ(recorder.GetClip()->GetElementAction().size(), 2u);
    director.Tap("/PinkLamp");
    bool isLitOnPhoto = false;
    recorder.DoPhoto.Add(&recorder, [&] { isLitOnPhoto = game["/PinkLamp"].Find("On")->IsActive(); });
    ASSERT_TRUE(game.RunUntil([&] { return game["/Playback"].IsActive(); }, 95));
    EXPECT_NEAR(recorder.ClipTime(), 90, 0.1);
    EXPECT_TRUE(isLitOnPhoto);

    director.Tap("/Playback/Buttons/Clear");
    director.Answer("Confirm");
    EXPECT_EQ(CountOnStage("Lina"), 0);
    EXPECT_EQ(recorder.ClipTime(), 0);
}

TEST(MusicVideo, AClipsButtonsAreWholeAlsoOnANearlySquareScreen) {
    Engine::Screen::Resize(1088, 906);
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    director.Tap("/Controls/Stop");
    const Rect view = Engine::Camera::Main()->View();
    for (const char* button : {"Rewind", "Clear"})
        for (const Vec3 corner :
             game.Get<Engine::Rectangle>(Text("/Playback/Buttons/", button)).WorldCorners())
            EXPECT_TRUE(view.Contains(corner)) << button;
    Engine::Screen::Resize(1280, 720);
}

TEST(MusicVideo, EachQuestionIsHeard) {
    Play game(Taught(SavedClip() + "," + SavedClip()));
    Director director(game);
    const auto isHeard = [](const char* line) {
        return KOZ::AudioController::IsSoundPlaying(line, KOZ::StreamGroup::VOICE);
    };
    const auto slot = Slots(game).at(0);
    game.Touch(slot);
    game.Touch(slot->object->Find("Remove"));
    EXPECT_TRUE(isHeard("delete_video"));
    director.Answer("Keep");

    director.BuildAndRecord();
    director.Back();
    EXPECT_TRUE(isHeard("leave_clip"));
    director.Answer("Keep");
    director.Tap("/Controls/Stop");
    director.Tap("/Playback/Buttons/Clear");
    EXPECT_TRUE(isHeard("remove_clip"));
}

/// Seconds; 0 while they are silent.
static float DrumsLeft() {
    const auto sounds = KOZ::AudioController::GetGroup(KOZ::StreamGroup::FX)->GetAllPlaying();
    const auto drums = std::ranges::find(sounds, "clip_drums", &KOZ::PlayingSound::ClipName);
    return drums == sounds.end() ? 0 : drums->TimeLeft();
}

TEST(MusicVideo, AClipThatPlaysWaitsForAnAnswerWithItsMusic) {
    for (const char* asks : {"/Frame/Exit/Safe/Back", "/Playback/Buttons/Clear"}) {
        Play game(Taught());
        Director director(game);
        director.BuildAndRecord();
        director.Drag("/Lina/Middle", "/Drums");
        game.Run(2);
        director.Tap("/Controls/Stop");
        director.Tap("/Playback/Buttons/Play");
        ASSERT_TRUE(game.RunUntil([&] { return DrumsLeft() > 0; }));
        director.Tap(asks);
        const float left = DrumsLeft();
        game.Run(10); // longer than the clip
        EXPECT_FALSE(game["/Covers"].IsShown());
        EXPECT_EQ(DrumsLeft(), left);
        director.Answer("Keep");
        EXPECT_TRUE(game.RunUntil([&] { return DrumsLeft() < left; }, 0.1));
        EXPECT_TRUE(game.RunUntil([&] { return game["/Covers"].IsShown(); }, 10));
    }
}

TEST(MusicVideo, TheRecordingWaitsForEachAnswerWithItsMusicAndKeepsTheBeat) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    const Object& lamp = *game["/PinkLamp"].Find("On");
    const auto stage = [&] {
        return std::tuple(game.Get<RecordingVideoController>("/Recorder").ClipTime(), DrumsLeft(),
                          game.Get<Engine::WorldSkeleton>("/Lina").GetAnimations().Current(0)->Time());
    };
    director.Drag("/Lina/Middle", "/Drums");
    for (const double thinks : {1, 100}) { // more than a clip may last
        game.Run(0.5);
        director.Back();
        const auto asked = stage();
        game.Run(thinks);
        EXPECT_EQ(stage(), asked);
        EXPECT_GT(Engine::ScreenPlaceOf(game["/Controls/Stop"])->x, Engine::Screen::width) << "too early";
        director.Answer("Keep");
        EXPECT_LT(DrumsLeft(), std::get<1>(asked));
    }
    director.Tap("/PinkLamp");
    const float left = DrumsLeft();
    director.Tap("/Controls/Stop");
    director.Tap("/Playback/Buttons/Play");
    ASSERT_TRUE(game.RunUntil([&] { return lamp.IsActive(); }));
    EXPECT_NEAR(DrumsLeft(), left, 0.1);
}

TEST(MusicVideo, ATouchedCardHopsAndRestsInItsCellHoweverOftenItIsTapped) {
    Play game(Taught());
    Director director(game);
    director.OpenDolls();
    const Vec2 card = game.InView("LinaCell").screen;
    const Transform& picture = *game["LinaCell"].Find("Picture")->transform;
    for (int tap = 0; tap < 5; ++tap) {
        game.Press(card);
        game.Run(0.07);
        EXPECT_GT(picture.LocalPosition().y, 5);
        game.Release();
    }
    game.Run(0.5);
    EXPECT_EQ(picture.LocalPosition().y, 0);
}

TEST(MusicVideo, ATapOnACardShowsForAWhileWhereItMayGo) {
    Play game(Taught());
    Director director(game);
    director.OpenDolls();
    const auto showsPlaces = [&] {
        return game.Get<Engine::SpriteRenderer>("/Places/LeftDoll/Outline").IsEnabled();
    };
    director.Tap("LinaCell");
    game.Run(3);
    EXPECT_TRUE(showsPlaces());
    game.Run(3);
    EXPECT_FALSE(showsPlaces());
    director.Tap("LinaCell");
    const Vec2 card = game.InView("RamiCell").screen;
    game.Press(card);
    game.Move(card + Vec2(0, 40));
    game.Run(2);
    EXPECT_TRUE(showsPlaces()) << "she holds him still";
}

TEST(MusicVideo, WhoTapsACardAndAPlaceIsShownToDragIt) {
    Play game(Taught());
    Director director(game);
    director.Tap("/Stories/New");
    const std::tuple<const char*, const char*, const char*> things[] = {
        {"Dolls", "Vera", "RightDoll/Middle"},
        {"Dolls", "Teo", "RightDoll/Middle"},
        {"Dolls", "Rami", "RightDoll/Middle"},
        {"Instruments", "Drums", "RightInstrument"},
        {"Lights", "PinkLamp", "OuterLeftLamp"}};
    const auto& hand = game.Get<IdleHint>("/Catalogue/Shelf/Hints/Place").Shown();
    for (const auto& [tab, thing, place] : things) {
        SCOPED_TRACE(thing);
        director.Tap(std::string("/Catalogue/Tabs/") + tab);
        game.Run(0.3); // until she has seen what has come
        const Object& card = game[std::string(thing) + "Cell"];
        for (const double end = game.Played() + 10; game.Played() < end;) {
            game.Tap(card);
            game.Run(0.5);
            game.Tap(game["/Places/" + std::string(place)]);
            game.Run(0.5);
            ASSERT_TRUE(hand.point && hand.to);
            EXPECT_EQ(hand.point->object, &card);
        }
        EXPECT_FALSE(World::FindObject("/" + std::string(thing)));
        game.Drag(*hand.point->object, *hand.to->object);
        game.Run(0.5);
        EXPECT_TRUE(World::FindObject("/" + std::string(thing)));
        EXPECT_FALSE(hand.point);
    }
    EXPECT_EQ(World::FindAll<DollAction>().size(), 3u) << "on her way she has taken another one's place";
}

TEST(MusicVideo, HowToRecordIsSaidInPlaceOfWhereTheNextThingGoes) {
    Play game(Taught());
    Director director(game);
    director.OpenDolls();
    director.Place("Vera", "RightDoll/Middle");
    const auto isSaid = [](const char* line) { return KOZ::AudioController::IsSoundPlaying(line); };
    ASSERT_TRUE(game.RunUntil(
        [&] { return isSaid("variduv_47") || (KOZ::AudioController::PlayVoice("variduv_46"), false); }));
    EXPECT_FALSE(isSaid("variduv_46"));
}

TEST(MusicVideo, TheHandLeadsATappedDollPastTheOthersAndOntoAFullStageInPlaceOfOne) {
    for (const auto& [width, height] : {std::pair(1024, 768), std::pair(2340, 1080), std::pair(1280, 720)}) {
        SCOPED_TRACE(width);
        Engine::Screen::Resize(width, height);
        Play game(Taught());
        Director director(game);
        director.OpenDolls();
        director.Place("Lina", "LeftDoll/Middle");
        director.Place("Rami", "MiddleDoll/Middle");
        const auto& hand = game.Get<IdleHint>("/Catalogue/Shelf/Hints/Place").Shown();
        for (const char* doll : {"Vera", "Teo"}) { // each from the shelf's far end
            director.Tap(std::string(doll) + "Cell");
            game.Run(0.5);
            ASSERT_TRUE(hand.point && hand.to) << doll;
            game.Drag(*hand.point->object, *hand.to->object);
            game.Run(0.5);
            EXPECT_TRUE(World::FindObject("/" + std::string(doll)));
            EXPECT_EQ(World::FindAll<DollAction>().size(), 3u) << doll;
        }
    }
}

TEST(MusicVideo, ADollMakesRoomForOneWhoIsLetGoOnHer) {
    const Vec2 sides[] = {{-60, 0}, {60, 0}}, face{0, 180}, feet{0, -80};
    for (const Vec2 beside : {sides[0], sides[1], face, feet}) {
        SCOPED_TRACE(Text(beside.x, ", ", beside.y));
        Play game(Taught());
        Director director(game);
        director.OpenDolls();
        director.Place("Lina", "LeftDoll/Middle");
        const Vec2 card = game.InView("RamiCell").screen;
        game.Press(card);
        game.Move(card + Vec2(0, 50));
        game.Move(game.InView("/Places/LeftDoll/Middle").screen + beside);
        game.Run(0.5);
        EXPECT_TRUE(World::FindObject("/Lina")) << "he may be on his way past her";
        game.Release();
        EXPECT_TRUE(World::FindObject("/Rami"));
        EXPECT_FALSE(World::FindObject("/Lina"));
        EXPECT_TRUE(game["LinaCell"].IsShown());
    }
}

TEST(MusicVideo, ADollIsLedPastOtherPlacesToTheOneWhereTheFingerStops) {
    for (const bool isTaken : {false, true}) {
        SCOPED_TRACE(isTaken);
        Play game(Taught());
        Director director(game);
        director.OpenDolls();
        if (isTaken) director.Place("Lina", "MiddleDoll/Middle");
        const Vec2 passed = Engine::Spot("/Places/MiddleDoll/Middle").screen;
        const Vec2 goal = Engine::Spot("/Places/RightDoll/Middle").screen;
        game.Press(game.InView("VeraCell"));
        for (int part = 0; part <= 12; ++part) game.Move(passed + (goal - passed) * (float(part) / 12));
        EXPECT_FALSE(World::FindObject("/Vera"));
        game.Run(0.5);
        ASSERT_TRUE(World::FindObject("/Vera")) << "she need not be let go";
        EXPECT_EQ(game["/Vera"].transform->Position(), game["/Places/RightDoll"].transform->Position());
        EXPECT_EQ(bool(World::FindObject("/Lina")), isTaken);
    }
}

TEST(MusicVideo, TheHandLeadsATappedThingToAPlaceThatNoTabHides) {
    for (const auto& [width, height] : {std::pair(1024, 768), std::pair(1280, 720)}) {
        SCOPED_TRACE(width);
        Engine::Screen::Resize(width, height);
        Play game(Taught());
        Director director(game);
        director.Tap("/Stories/New");
        game.Run(1);
        const auto& hand = game.Get<IdleHint>("/Catalogue/Shelf/Hints/Place").Shown();
        const float tabs = Engine::Spot("/Catalogue/Tabs/Other").screen.x + 50;
        for (const char* thing : {"Speaker", "Balloons"}) {
            director.Tap(std::string(thing) + "Cell");
            game.Run(0.5);
            ASSERT_TRUE(hand.to) << thing;
            const float left = hand.to->object->Find("Outline")->Get<Engine::SpriteRenderer>()->Bounds().x;
            EXPECT_GT(Engine::Camera::Main()->WorldToScreen({left, 0, 0}).x, tabs) << thing;
            game.Drag(*hand.point->object, *hand.to->object);
            game.Run(0.5);
        }
        director.Tap("PalmCell");
        EXPECT_TRUE(hand.to) << "a half hidden one is better than none";
    }
}

TEST(MusicVideo, AHurriedHandMissesNoPlace) {
    Play game(Taught());
    Director director(game);
    director.Tap("/Stories/New");
    const std::pair<const char*, std::vector<const char*>> shelves[] = {
        {"Dolls", {"Vera", "Lina", "Teo"}},
        {"Instruments", {"Drums", "Congas", "Guitar"}},
        {"Lights", {"PinkLamp", "BlueLamp", "DiscoBall", "NeonStar"}},
        {"Other", {"Speaker", "Palm", "Whale", "Balloons"}}};
    const auto flick = [&](const char* thing, float up) {
        const Vec2 card = game.InView(std::string(thing) + "Cell").screen;
        game.Press(card);
        for (const float part : {0.3f, 1.f}) game.Move(card + Vec2(0, up * part));
        game.Release();
    };
    for (const auto& [tab, things] : shelves) {
        director.Tap(std::string("/Catalogue/Tabs/") + tab);
        flick(things.front(), 70);
        EXPECT_EQ(CountOnStage(things.front()), 0) << "she has only lifted it";
        for (const char* thing : things) {
            flick(thing, 260);
            EXPECT_EQ(CountOnStage(thing), 1) << thing;
        }
    }
}

TEST(MusicVideo, ACardFollowsTheFingerOutOfTheShelfHoweverFlatItsWay) {
    Play game(Taught());
    Director director(game);
    director.OpenDolls();
    const Vec2 card = game.InView("RomyCell").screen;
    game.Press(card);
    for (int part = 1; part <= 20; ++part) game.Move(card + Vec2(-25, 11) * float(part));
    game.Release();
    game.Run(0.5);
    EXPECT_EQ(CountOnStage("Romy"), 1);
}

TEST(MusicVideo, StopTappedTwiceOffersNothingToBeDeleted) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    const Vec2 stop = game.InView("/Controls/Stop").screen;
    for (const float pause : {0.2f, 0.5f, 1.f}) {
        game.Tap(stop);
        game.Run(pause);
    }
    EXPECT_TRUE(game["/Playback"].IsActive());
    EXPECT_FALSE(game.Get<AskPanel>("/Question").Showing());
}

TEST(MusicVideo, PauseAndRewindWaitUntilAClipRuns) {
    Play game(Taught());
    Director director(game);
    const auto expectBoth = [&](bool bright) {
        for (const char* button : {"/Playback/Buttons/Pause", "/Playback/Buttons/Rewind"})
            EXPECT_EQ(game.Get<Engine::Button>(button).IsInteractable(), bright) << button;
    };
    director.BuildAndRecord();
    for (int clip = 0; clip < 2; ++clip) {
        director.Tap("/Controls/Stop");
        expectBoth(false);
        director.Tap("/Playback/Buttons/Play");
        expectBoth(true);
        director.Tap("/Playback/Buttons/Rewind");
        expectBoth(false);
        director.Tap("/Playback/Buttons/Clear");
        director.Answer("Confirm");
        director.FillStageAndRecord();
    }
}

TEST(MusicVideo, TheChosenCoverIsAtOnceOnTheMedal) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    director.WatchAndSave();
    EXPECT_FALSE(game["/Covers"].IsActive());
    ASSERT_TRUE(Engine::HasEndPanel());
    EXPECT_TRUE(game["Work"].Find("Card/Picture")->Get<Engine::Image>()->sprite);
    game.Run(10);
    EXPECT_FALSE(game.Get<IdleHint>("/Playback/Buttons").Shown().point) << "nothing is left to be played";
}

TEST(MusicVideo, WhoWaitsIsShownTheWayFromAnEmptyStageToACover) {
    Play game(Taught());
    Director director(game);
    const auto pointsAt = [&](const char* hint, const char* thing) {
        const auto shown = [&] { return game.Get<IdleHint>(hint).Shown().point; };
        return game.RunUntil([&] { return shown() && shown()->object == &game[thing]; }, 25);
    };
    EXPECT_TRUE(pointsAt("/Stories", "/Stories/New"));
    director.Tap("/Stories/New");
    EXPECT_TRUE(pointsAt("/Catalogue/Shelf/Hints/Place", "/Catalogue/Tabs/Dolls"));
    director.Tap("/Catalogue/Tabs/Dolls");
    EXPECT_TRUE(pointsAt("/Catalogue/Shelf/Hints/Place", "VeraCell"));
    director.Place("Vera", "LeftDoll/Middle");
    EXPECT_TRUE(pointsAt("/Catalogue/Shelf/Hints/Record", "/Controls/Record"));
    director.Tap("/Controls/Record");
    EXPECT_TRUE(pointsAt("/Controls/Viewfinder/Dance", "/Vera/Middle"));
    director.Tap("/Vera/Middle");
    EXPECT_TRUE(pointsAt("/Controls/Viewfinder/Dance", "/Controls/Dances/dancing_3"));
    director.Tap("/Controls/Dances/dancing_3");
    EXPECT_TRUE(pointsAt("/Controls/Viewfinder/Finish", "/Controls/Stop"));
    director.Tap("/Controls/Stop");
    EXPECT_TRUE(pointsAt("/Playback/Buttons", "/Playback/Buttons/Play"));
    director.Tap("/Playback/Buttons/Play");
    ASSERT_TRUE(game.RunUntil([&] { return game["/Covers"].IsActive(); }, 60));
    EXPECT_TRUE(pointsAt("/Covers", "/Covers/Pictures/Second/Yes"));
    EXPECT_FALSE(game.Get<IdleHint>("/Playback/Buttons").Shown().point) << "the page hides it";
}

TEST(MusicVideo, TapsInVainKeepNoHandAway) {
    Play game(Taught());
    Director director(game);
    const auto brings = [&](const char* hint, const Engine::Spot& at) {
        for (int tap = 0; tap < 9; ++tap) {
            game.Tap(at);
            game.Run(0.9);
        }
        return bool(game.Get<IdleHint>(hint).Shown().point);
    };
    const Engine::Spot floor(500, 200);
    EXPECT_TRUE(brings("/Stories", game.InView(*Slots(game).front()->object).screen - Vec2(185, 0)));
    director.OpenDolls();
    EXPECT_TRUE(brings("/Catalogue/Shelf/Hints/Place", floor));
    director.Place("Lina", "LeftDoll/Middle");
    EXPECT_TRUE(brings("/Catalogue/Shelf/Hints/Record", "/Lina/Middle")) << "she only bobs";
    director.Tap("/Controls/Record");
    EXPECT_TRUE(brings("/Controls/Viewfinder/Dance", floor));
    EXPECT_FALSE(brings("/Controls/Viewfinder/Dance", "/Lina/Middle")) << "now she can dance";
}

TEST(MusicVideo, ALampLightsADollAndFollowsHer) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    director.Tap("/PinkLamp");
    const Transform& pool = *game["/PinkLamp/On/Pool"].transform;
    const auto isLit = [&] {
        return Distance(Vec2(pool.Position()), Vec2(game["/Lina"].transform->Position())) < 0.2f;
    };
    EXPECT_TRUE(game.RunUntil(isLit, 2));
    const Vec2 from = game.InView("/Lina/Middle").screen;
    game.Drag(from, from + Vec2(500, 0));
    EXPECT_FALSE(isLit());
    EXPECT_TRUE(game.RunUntil(isLit, 2));
    EXPECT_EQ(pool.Angles().z, 0) << "it lies flat";
}

TEST(MusicVideo, OnlyOneOfTwoLampsColoursHer) {
    Play game(Taught());
    Director director(game);
    director.OpenDolls();
    director.Place("Lina", "MiddleDoll/Middle");
    director.Tap("/Catalogue/Tabs/Lights");
    director.Place("PinkLamp", "LeftLamp");
    director.Place("GreenLamp", "OuterRightLamp");
    director.Tap("/Controls/Record");
    director.Tap("/PinkLamp");
    director.Tap("/GreenLamp");
    game.Run(1);
    EXPECT_NE(game["/PinkLamp/On/Shine"].IsActive(), game["/GreenLamp/On/Shine"].IsActive());
}

TEST(MusicVideo, ADollWhoWaitsForTheRecordingBobsAtATouchAndKeepsHerSize) {
    Play game(Taught());
    Director director(game);
    director.OpenDolls();
    director.Place("Lina", "LeftDoll/Middle");
    const Transform& lina = *game["/Lina"].transform;
    const float height = lina.Scale().y;
    for (int tap = 0; tap < 3; ++tap) {
        director.Tap("/Lina/Middle");
        game.Run(0.05);
        EXPECT_NE(lina.Scale().y, height);
    }
    game.Run(1);
    EXPECT_EQ(lina.Scale().y, height);
}

TEST(MusicVideo, AnInstrumentPlaysANoteAtATouchButOnlyADollSwitchesIt) {
    Play game(Taught());
    Director director(game);
    director.Tap("/Stories/New");
    director.Tap("/Catalogue/Tabs/Instruments");
    const std::tuple<const char*, const char*, const char*> band[] = {
        {"Drums", "LeftInstrument", "drum_snare"},
        {"Piano", "MiddleInstrument", "piano_c5"},
        {"Guitar", "RightInstrument", "guitar_e4"}};
    for (const auto& [thing, place, note] : band) director.Place(thing, place);
    const auto expectNotes = [&] {
        for (const auto& [thing, place, note] : band) {
            const Transform& instrument = *game["/" + std::string(thing)].transform;
            const float height = instrument.Scale().y;
            const Vec3 outerPart =
                instrument.Position() + Vec3(place == std::string("RightInstrument") ? 0 : -1.6f, 1, 0);
            game.Tap(Vec2(Engine::Camera::Main()->WorldToScreen(outerPart)));
            EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying(note, KOZ::StreamGroup::FX));
            game.Run(0.05);
            EXPECT_NE(instrument.Scale().y, height) << thing;
            EXPECT_FALSE(instrument.Get<ElementAction>()->IsOn());
        }
    };
    expectNotes();
    director.Tap("/Catalogue/Tabs/Dolls");
    director.Place("Lina", "RightDoll/Middle");
    director.Tap("/Controls/Record");
    game.Run(1);
    expectNotes();
    EXPECT_EQ(game.Get<RecordingVideoController>("/Recorder").GetClip()->GetElementAction().size(), 3u);
}

TEST(MusicVideo, ADollWhoHasToStayLeansAfterTheFingerAndTheRecordButtonHops) {
    Play game(Taught());
    Director director(game);
    director.OpenDolls();
    director.Place("Lina", "MiddleDoll/Middle");
    const Transform& button = *game["/Controls/Record"].transform;
    const Transform& lina = *game["/Lina"].transform;
    const Vec2 start = game.InView("/Lina/Middle").screen, place = lina.Position();
    game.InView("/Controls/Record");
    for (const float way : {-200.f, 200.f}) {
        game.Press(start);
        game.Move(start + Vec2(way, 0));
        EXPECT_LT(lina.LocalAngles().z * way, -5 * std::abs(way));
        EXPECT_EQ(button.Scale().x, 1);
        game.Release();
        game.Run(0.05);
        EXPECT_NE(button.Scale().x, 1);
        game.Run(1);
        EXPECT_EQ(lina.LocalAngles().z, 0);
        EXPECT_EQ(Vec2(lina.Position()), place);
    }
}

TEST(MusicVideo, TheAudienceHopsAtATouch) {
    Play game(Taught());
    Director director(game);
    const auto expectHop = [&](const char* thing) {
        const float height = game[thing].transform->Scale().y;
        director.Tap(thing);
        game.Run(0.05);
        EXPECT_NE(game[thing].transform->Scale().y, height) << thing;
    };
    expectHop("/Stories/Cinema/Audience/Panda");
    director.BuildAndRecord();
    expectHop("/Roof/Crowd/Fan5");
}

TEST(MusicVideo, PlacesTakeOnlyWhatFitsAndADollMakesRoomForAnother) {
    Play game(Taught());
    Director director(game);
    director.Tap("/Stories/New");
    director.Place("Speaker", "Ball");
    EXPECT_EQ(CountOnStage("Speaker"), 0);
    const std::pair<const char*, const char*> things[] = {{"Speaker", "LeftProp"},
                                                          {"Balloons", "RightProp"},
                                                          {"Cannon", "FrontLeftProp"},
                                                          {"Whale", "FrontRightProp"}};
    for (const auto& [thing, place] : things) {
        director.Place(thing, place);
        EXPECT_EQ(CountOnStage(thing), 1) << thing;
    }
    director.Tap("/Catalogue/Tabs/Dolls");
    const Object& verasCell = game["VeraCell"];
    director.Place("Vera", "LeftDoll/Middle");
    EXPECT_FALSE(verasCell.IsActive());
    director.Place("Teo", "LeftDoll/Middle");
    EXPECT_EQ(CountOnStage("Vera"), 0);
    EXPECT_EQ(CountOnStage("Teo"), 1);
    EXPECT_TRUE(verasCell.IsActive());

    const Vec2 cell = game.InView("RomyCell").screen;
    game.Drag(cell, cell - Vec2(200, 0));
    EXPECT_LT(game.InView("RomyCell").screen.x, cell.x - 100);
}

TEST(MusicVideo, WhatFindsNoPlaceLiesInShadowAndATryMakesThoseHopWhoStandThere) {
    Play game(Taught());
    Director director(game);
    director.Tap("/Stories/New");
    director.Tap("/Catalogue/Tabs/Instruments");
    const Ref<Object> card = &game["StarGuitarCell"];
    const auto isInShadow = [&] { return card->Get<UIElement>()->Shade().r < 1; };
    const auto& hand = game.Get<IdleHint>("/Catalogue/Shelf/Hints/Place").Shown();
    const std::pair<const char*, const char*> others[] = {
        {"Drums", "LeftInstrument"}, {"Piano", "MiddleInstrument"}, {"Guitar", "RightInstrument"}};
    for (const auto& [thing, place] : others) {
        EXPECT_FALSE(isInShadow()) << thing;
        director.Place(thing, place);
    }
    EXPECT_TRUE(isInShadow());

    const auto hop = [&] {
        for (const auto& [thing, place] : others) {
            const Transform& there = *game[std::string("/") + thing].transform;
            const float height = there.Scale().y;
            if (!game.RunUntil([&] { return std::abs(there.Scale().y / height - 1) > 0.03f; }, 0.3))
                return false;
        }
        return true;
    };
    game.Tap(game.InView(card));
    EXPECT_TRUE(hop());
    game.Run(1);
    EXPECT_FALSE(hand.point) << "there is nothing to show her";
    director.Place("StarGuitar", "MiddleInstrument");
    EXPECT_TRUE(hop());
    EXPECT_FALSE(World::FindObject("/StarGuitar"));

    director.Back();
    director.Tap("/Stories/New");
    EXPECT_FALSE(isInShadow());
}

TEST(MusicVideo, OnAFullStageAllCanBeSwitchedAndHeardWhileItIsRecorded) {
    Play game(Taught());
    Director director(game);
    director.Tap("/Stories/New");
    const std::pair<const char*, const char*> props[] = {{"Speaker", "LeftProp"},
                                                         {"Fountain", "RightProp"},
                                                         {"Palm", "FrontLeftProp"},
                                                         {"Cannon", "FrontRightProp"}};
    const std::pair<const char*, const char*> lights[] = {
        {"PinkLamp", "OuterLeftLamp"},   {"GoldLamp", "LeftLamp"}, {"BlueLamp", "RightLamp"},
        {"GreenLamp", "OuterRightLamp"}, {"DiscoBall", "Ball"},    {"NeonHeart", "LeftNeon"},
        {"NeonStar", "RightNeon"}};
    for (const auto& [thing, place] : props) director.Place(thing, place);
    director.Tap("/Catalogue/Tabs/Lights");
    for (const auto& [thing, place] : lights) director.Place(thing, place);
    director.Tap("/Catalogue/Tabs/Instruments");
    director.Place("Drums", "LeftInstrument");
    director.Place("Guitar", "RightInstrument");
    director.Tap("/Catalogue/Tabs/Dolls");
    director.Place("Lina", "LeftDoll/Middle");
    director.Tap("/Controls/Record");
    game.InView("/Controls/Stop");

    // not in the middle, but where an instrument lies behind it
    const auto switches = [&](const char* thing, float up) {
        const auto& element = game.Get<ElementAction>(std::string("/") + thing);
        const Vec3 at = element.transform->Position();
        game.Tap(Vec2(Engine::Camera::Main()->WorldToScreen(at + Vec3(at.x < 0 ? 0.9f : -0.9f, up, 0))));
        EXPECT_TRUE(element.IsOn()) << thing;
    };
    for (const auto& [thing, place] : props) switches(thing, 0.9f);
    for (const auto& [thing, place] : lights) switches(thing, -0.9f);
    EXPECT_TRUE(game.Get<RecordingVideoController>("/Recorder").IsRecording());

    const auto sounds = Resources::Load<MusicVideoSounds>("MusicVideo/Sounds");
    for (const Element& element : Resources::Load<ElementsData>("MusicVideo/Catalogue")->elements) {
        const KOZ::PlayingSound sound = sounds->PlaySound(element.id, true);
        if (element.category == Category::Elements)
            EXPECT_GE(sound.Length(), 90) << "a player falls silent before the longest clip ends";
        sounds->PlaySound(element.id, false);
    }
    EXPECT_EQ(Log::Counted().errors, 0) << "a sound is missing";
}

TEST(MusicVideo, AnOddSavedClipBuildsEachKnownThingOnce) {
    Play game(Taught(SavedClip()));
    game.Touch(Slots(game)[1]->object->Find("Play"));
    game.Run(1.5);
    EXPECT_TRUE(game.Get<ElementAction>("/PinkLamp").IsOn());
    EXPECT_EQ(CountOnStage("PinkLamp"), 1);
    EXPECT_EQ(CountOnStage("Lina"), 1);
}

TEST(MusicVideo, AClipBeginsWithoutTheSoundsOfWhatIsOff) {
    Play game(Taught(SavedClip()));
    const Engine::StartedSounds sounds;
    game.Touch(Slots(game)[1]->object->Find("Play"));
    game.Run(0.8);
    const int before = sounds.Count("FX");
    EXPECT_EQ(before, 1) << "the tap";
    game.Run(1);
    EXPECT_EQ(sounds.Count("FX"), before + 1) << "the lamp goes on";
}

/// saved_clip.json was written before the stage was built anew: three dolls and fourteen things.
TEST(MusicVideo, AClipFromAnOlderStageOpensWithEverythingInItsPlace) {
    std::ifstream file("tests/minigames/dance_music/music_video/saved_clip.json");
    const std::string saved{std::istreambuf_iterator<char>(file), {}};
    Play game(
        {.scene = "MusicVideo", .store = {{lessonKey, 1}, {createLessonKey, 1}, {"DanceVideos", saved}}});
    const SharedClip clip = Slots(game).at(1)->GetClip();
    EXPECT_TRUE(Slots(game)[1]->object->Find("Cover")->Get<Engine::Image>()->sprite);
    game.Touch(Slots(game)[1]->object->Find("Play"));
    game.Run(1);
    const auto isSeenAt = [](const Component& thing, Vec2 place) {
        const Vec2 onScreen = Engine::Camera::Main()->WorldToViewport(thing.transform->Position());
        return Distance(Vec2(thing.transform->Position()), place) < 0.01f &&
               Rect{0, 0, 1, 1}.Contains(onScreen);
    };
    auto& stage = game.Get<ElementsInScene>("/Places");
    int things = 0, dolls = 0;
    for (const DataElementActions& entry : clip->GetElementAction())
        if (entry.Time == 0) things += isSeenAt(*stage.GetClipElement(entry.Id), entry.Position);
    for (const DataDollActions& entry : clip->GetDollAction())
        if (entry.Time == 0) dolls += isSeenAt(*stage.GetDollElement(entry.Character), entry.Position);
    EXPECT_EQ(things, 14);
    EXPECT_EQ(dolls, 3);

    game.Run(7);
    const std::pair<const char*, const char*> players[] = {{"/Lina", "props/drum_kit"},
                                                           {"/Rami", "props/band_guitar"}};
    for (const auto& [doll, props] : players) EXPECT_EQ(game.Get<DollAction>(doll).CurrentProps(), props);
    EXPECT_EQ(game.Get<DollAction>("/Vera").CurrentAnimation(), "dancing_2");
    for (const char* thing : {"/PinkLamp", "/GoldLamp", "/NeonHeart", "/Palm", "/Drums", "/Guitar"})
        EXPECT_TRUE(game.Get<ElementAction>(thing).IsOn()) << thing;
    EXPECT_FALSE(game.Get<ElementAction>("/Piano").IsOn());
}

TEST(MusicVideo, DeletingTakesOneOfTwoEqualClips) {
    Play game(Taught(SavedClip() + "," + SavedClip()));
    const auto slot = Slots(game).at(0);
    const std::pair<const char*, int> answers[] = {{"Keep", 2}, {"Confirm", 1}};
    for (const auto& [answer, left] : answers) {
        game.Touch(slot);
        game.Touch(slot->object->Find("Remove"));
        Director(game).Answer(answer);
        EXPECT_EQ(game.Get<VideoSaveManager>("/Game").GetClip().Counts(), left);
    }
    EXPECT_FALSE(slot->GetClip());
    EXPECT_EQ(Preferences::GetString("DanceVideos"), R"({"_clips":[)" + SavedClip() + "]}");
}

TEST(MusicVideo, TheListOpensAtTheNewestClipAndDecodesOnlyCoversInView) {
    const std::string clip = SavedClip(Cover(coverWidth, coverHeight));
    std::string clips = clip;
    for (int count = 1; count < 8; ++count) clips += "," + clip;
    Play game(Taught(clips));
    const auto hasCover = [](const Ref<VideoClipUI>& slot) {
        return bool(slot->object->Find("Cover")->Get<Engine::Image>()->sprite);
    };
    ASSERT_EQ(Slots(game).size(), 8u);
    EXPECT_FALSE(hasCover(Slots(game).front()));
    EXPECT_TRUE(hasCover(Slots(game).back()));
    for (int swipe = 0; swipe < 3; ++swipe) game.Drag({100, 400}, {1200, 400});
    EXPECT_TRUE(hasCover(Slots(game).front()));
    EXPECT_FALSE(hasCover(Slots(game).back()));
}

TEST(MusicVideo, ATapOnASavedClipLetsItsPlayButtonHop) {
    Play game(Taught(SavedClip()));
    const Object& slot = *Slots(game).at(1)->object;
    const Transform& button = *slot.Find("Play")->transform;
    for (int tap = 0; tap < 3; ++tap) {
        game.Tap(slot);
        game.Run(0.05);
        EXPECT_NE(button.Scale().x, 1);
    }
    game.Run(1);
    EXPECT_EQ(button.Scale().x, 1);
    EXPECT_TRUE(slot.Find("Remove")->IsActive());
    EXPECT_TRUE(game["/Stories"].IsActive()) << "only the button plays it";
}

TEST(MusicVideo, ADollStaysOnTheStageAndDancesWhatIsChosen) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    auto& lina = game.Get<DollAction>("/Lina");
    game.Drag("/Lina/Middle", {1270, 10});
    EXPECT_EQ(Vec2(lina.transform->Position()), Vec2(9, -3.4f));
    director.Tap("/Controls/Dances/dancing_2");
    EXPECT_EQ(lina.CurrentAnimation(), "dancing_2");
    EXPECT_TRUE(game.RunUntil([&] { return lina.CurrentAnimation() == lina.IdleAnimation(); }));
}

TEST(MusicVideo, ATapTakesADollOffHerInstrumentAndTheNextOneOffersDances) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    const auto& lina = game.Get<DollAction>("/Lina");
    const auto tap = [&] {
        game.Press("/Lina/Middle");
        game.Run(0.1);
        game.Release();
        game.Run(0.5);
    };
    director.Drag("/Lina/Middle", "/Drums");
    ASSERT_NE(lina.CurrentProps(), "null");
    tap();
    EXPECT_EQ(lina.CurrentProps(), "null");
    tap();
    director.Tap("/Controls/Dances/dancing_2");
    EXPECT_EQ(lina.CurrentAnimation(), "dancing_2");
}

TEST(MusicVideo, OfTwoInstrumentsSideBySideSheGetsTheOneOnWhichSheIsLetGo) {
    Play game(Taught());
    Director director(game);
    director.OpenDolls();
    director.Place("Lina", "LeftDoll/Middle");
    director.Tap("/Catalogue/Tabs/Instruments");
    director.Place("Piano", "RightInstrument");
    director.Place("Guitar", "MiddleInstrument");
    director.Tap("/Controls/Record");
    game.Run(1);
    const std::pair<const char*, float> drops[] = {{"/Guitar", 1}, {"/Piano", -1}}; // towards the other one
    for (const auto& [instrument, aside] : drops) {
        const Rect seen = game[instrument].Find("Off")->Get<Engine::SpriteRenderer>()->Bounds();
        const float way = seen.Center().x + aside - game["/Lina"].transform->Position().x;
        const Vec3 lina = game["/Lina/Middle"].transform->Position();
        game.Drag("/Lina/Middle", Vec2(Engine::Camera::Main()->WorldToScreen(lina + Vec3(way, 0, 0))));
        EXPECT_TRUE(game.Get<ElementAction>(instrument).IsOn()) << instrument;
        game.Run(0.5);
        game.Tap("/Lina/Middle"); // she gets up
    }
}

TEST(MusicVideo, TheHandCallsNobodyOffHerInstrument) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    const auto& hand = game.Get<IdleHint>("/Controls/Viewfinder/Dance").Shown();
    const auto isShown = [&] { return bool(hand.point); };
    EXPECT_TRUE(game.RunUntil(isShown, 15));
    director.Drag("/Lina/Middle", "/Drums");
    ASSERT_TRUE(game.Get<ElementAction>("/Drums").IsOn());
    EXPECT_FALSE(game.RunUntil(isShown, 30));
}

TEST(MusicVideo, TheDancesHideNobodysLegs) {
    for (const auto& [width, height] : {std::pair(1024, 768), std::pair(2340, 1080), std::pair(1280, 720)}) {
        Engine::Screen::Resize(width, height);
        Play game(Taught());
        Director director(game);
        director.BuildAndRecord();
        game.Drag("/Lina/Middle", {float(width) / 2, 10});
        game.Tap("/Lina/Middle");
        game.InView("/Controls/Dances/dancing_2");
        const auto panel = Engine::Rectangle::Of(game["/Controls/Dances"]);
        const float top = panel->transform->ToWorld({0, panel->Size().y / 2, 0}).y;
        EXPECT_LT(top, game["/Lina"].transform->Position().y) << width;
    }
}

TEST(MusicVideo, OneHandMovesADollWhileTheOtherWorksTheLampsAndTheClipShowsIt) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    const auto& lina = game.Get<DollAction>("/Lina");
    const auto& lamp = game.Get<ElementAction>("/PinkLamp");
    const Vec2 start = Engine::Spot("/Lina/Middle").screen;
    game.Press(start, 1);
    for (int part = 1; part <= 40; ++part) {
        game.Move(start + Vec2(float(part) * 10, 0), 1);
        if (part == 10) game.Tap("/PinkLamp", 2);
        if (part == 20) game.Run(1); // her hand waits until the lamp is off again
        if (part == 20) game.Tap("/PinkLamp", 2);
        if (part == 30) game.Press("/PinkLamp", 2);
        EXPECT_EQ(lamp.IsOn(), (part >= 10 && part < 20) || part >= 30);
    }
    EXPECT_NEAR(Engine::Spot("/Lina/Middle").screen.x, start.x + 400, 2);
    game.Release(1);
    const Vec2 leftAt = lina.transform->Position();
    EXPECT_EQ(lina.CurrentAnimation(), lina.IdleAnimation());
    game.Release(2);
    game.Run(4);

    director.Tap("/Controls/Stop");
    director.Tap("/Playback/Buttons/Play");
    ASSERT_TRUE(game.RunUntil([&] { return Distance(Vec2(lina.transform->Position()), leftAt) < 0.01f; }));
    game.Run(1);
    EXPECT_NE(lina.CurrentAnimation(), "moveVUB_idle") << "she hangs in the air";
}

TEST(MusicVideo, ADollUnderTwoFingersStandsStillAndIsPutDownInTheEnd) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    const auto& lina = game.Get<DollAction>("/Lina");
    const Vec2 start = Engine::Spot("/Lina/Middle").screen;
    const auto shift = [&] { return Engine::Spot("/Lina/Middle").screen.x - start.x; };
    game.Press(start, 1);
    game.Move(start + Vec2(50, 0), 1);
    game.Press(start + Vec2(60, 30), 2);
    game.Move(start + Vec2(200, 0), 1);
    game.Move(start + Vec2(200, 30), 2);
    EXPECT_NEAR(shift(), 50, 1);
    game.Release(1);
    game.Move(start + Vec2(220, 30), 2);
    EXPECT_NEAR(shift(), 70, 1);
    game.Release(2);
    EXPECT_EQ(lina.CurrentAnimation(), lina.IdleAnimation());
}

TEST(MusicVideo, WhoStandsBehindAPalmIsDrawnBehindIt) {
    const std::pair<const char*, bool> places[] = {{"FrontRightProp", true}, {"RightProp", false}};
    for (const auto& [place, isInFront] : places) {
        Play game(Taught());
        Director director(game);
        director.Tap("/Stories/New");
        director.Place("Palm", place);
        director.Tap("/Catalogue/Tabs/Dolls");
        director.Place("Lina", "RightDoll/Middle");
        director.Tap("/Controls/Record");
        director.Drag("/Lina/Middle", "/Palm");
        EXPECT_EQ(Engine::DrawOrder::PlaceOf(game["/Palm"]) > Engine::DrawOrder::PlaceOf(game["/Lina"]),
                  isInFront)
            << place;
    }
}

TEST(MusicVideo, ADollBehindTheDrumsCanBeTakenAway) {
    Play game(Taught());
    Director director(game);
    director.BuildAndRecord();
    auto& lina = game.Get<DollAction>("/Lina");
    lina.transform->SetPosition({game["/Drums"].transform->Position().x, -1.3f, 0});
    const float before = lina.transform->Position().x;
    const Vec2 face = game.InView("/Lina/Middle").screen + Vec2(0, 40);
    game.Drag(face, face + Vec2(300, 0));
    EXPECT_GT(lina.transform->Position().x, before + 3);
}

TEST(MusicVideo, ATouchOnADollLeavesWhatIsBehindHerAlone) {
    Play game(Taught());
    Director director(game);
    director.Tap("/Stories/New");
    director.Place("Whale", "RightProp");
    director.Tap("/Catalogue/Tabs/Dolls");
    director.Place("Lina", "LeftDoll/Middle");
    director.Tap("/Controls/Record");
    game.Run(1);
    director.Tap("/Whale");
    ASSERT_TRUE(game.Get<ElementAction>("/Whale").IsOn());
    director.Drag("/Lina/Middle", "/Whale");
    director.Tap("/Whale");
    EXPECT_TRUE(game.Get<ElementAction>("/Whale").IsOn());
}

TEST(MusicVideo, BackTappedTwiceLeadsToTheSavedClipsAndNoFarther) {
    Play game(Taught());
    Director director(game);
    director.Tap("/Stories/New");
    for (int tap = 0; tap < 2; ++tap) {
        game.Tap("/Frame/Exit/Safe/Back");
        game.Run(0.2);
    }
    EXPECT_TRUE(game["/Stories"].IsActive());
    EXPECT_FALSE(game.RunUntilScene("RurerEdarLocation", 1));
    game.Tap("/Frame/Exit/Safe/Back");
    EXPECT_TRUE(game.RunUntilScene("RurerEdarLocation"));
}

TEST(MusicVideo, DamageCostsOneClipOrOneCover) {
    Play game(Taught(SavedClip("no picture") + R"(,{"_id":[[,)" + SavedClip()));
    EXPECT_TRUE(Preferences::Has("DanceVideos.damaged"));
    EXPECT_EQ(game.Get<VideoSaveManager>("/Game").GetClipsCount(), 2);
    EXPECT_FALSE(Utils::StringToSprite("no picture"));
    EXPECT_FALSE(Utils::StringToSprite(Cover(64, 64)));
    EXPECT_TRUE(Utils::StringToSprite(Cover(512, 256)));
}

} // namespace
} // namespace RurerEdar::MusicVideo
