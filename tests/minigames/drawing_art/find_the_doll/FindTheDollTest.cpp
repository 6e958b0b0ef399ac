#include "Player.h"

#include "Diamonds.h"
#include "EndPanel.h"
#include "Limbs.h"
#include "RealClub.h"
#include "StartedSounds.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "engine/draw/Display.h"
#include "engine/draw/DrawOrder.h"
#include "framework/audio/AudioControllerBase.h"

#include <gtest/gtest.h>
#include <set>

namespace ArtClub::FindTheDoll {
namespace {

constexpr int crowdSize = 20;
constexpr float cameraRange = 13.5f;

using Engine::Diamonds, Engine::diamondsKey;
std::string MoveOf(const Doll& doll) { return doll->GetBelow<Engine::SkeletonPlayer>()->Playing(); }
Engine::Label& Clock() { return *World::FindObject("Time")->Get<Engine::Label>(); }

struct Fair : Play {
    explicit Fair(bool knowsHow = true, int seed = 7)
        : Play({.scene = "FindTheDoll",
                .store = {{diamondsKey, 0}, {knowsHow ? "FindTheDollTutorial" : "Other", 1}},
                .seed = seed}) {
        EXPECT_TRUE(RunUntil(IsSearching));
    }
};

/// One who is sought, standing before all others in the middle of the view.
Doll InFront(Play& game) {
    Doll doll = Sought()[0];
    doll->dollAnimation->SetAnimate(Animation::Stay);
    doll->transform->SetPosition({CameraAt().x, -6.2f, 0});
    game.Frame();
    return doll;
}

/// One who is sought, and walks in the view.
Doll AwaitWalker(Play& game) {
    Doll walker;
    EXPECT_TRUE(game.RunUntil([&] {
        for (const Doll& doll : Sought())
            if (doll->dollMoving->InMove() && std::abs(AsideOf(doll)) < 8) walker = doll;
        return bool(walker);
    }));
    return walker;
}

TEST(FindTheDoll, FromTheClubThroughTheLessonToAWinAndBack) {
    Location::ClubWithoutWishes club(LocationType::DRAW_CLUB);
    Engine::Preferences::Delete("FindTheDollTutorial");
    ASSERT_TRUE(club.EnterGame("/Zones/Street/Entrance", "FindTheDoll"));
    const int before = Diamonds();
    ASSERT_TRUE(club.RunUntil(IsSearching));
    ASSERT_EQ(Sought().size(), 1u);
    club.Run(5);
    const auto finger = World::Find<KOZ_Tutorials::Finger>();
    ASSERT_TRUE(finger);
    EXPECT_NEAR(finger->transform->Position().x, Sought()[0]->transform->Position().x, 0.6);
    EXPECT_NEAR(AsideOf(Sought()[0]), 0, 1);
    ASSERT_TRUE(FindUntil(club, 0));
    EXPECT_EQ(Engine::Preferences::GetString("FindTheDollTutorial"), "Complete");
    EXPECT_FALSE(World::Find<KOZ_Tutorials::Finger>());
    EXPECT_EQ(Diamonds(), before);

    ASSERT_TRUE(club.RunUntil([] { return Sought().size() == 5; }));
    club.Run(0.3);
    EXPECT_EQ(Crowd().size(), size_t(crowdSize));
    EXPECT_LT(Clock().text, "01:55"); // the lesson has used the same clock
    ASSERT_TRUE(FindUntil(club, 0));
    EXPECT_EQ(Diamonds(), before + 30);
    const std::string stopped = Clock().text;
    ASSERT_TRUE(club.RunUntil(Engine::HasEndPanel, 3));
    EXPECT_EQ(Clock().text, stopped);
    EXPECT_TRUE(Engine::DoubleRewardAndLeave(club, "DrawClubLocation"));
    EXPECT_EQ(Diamonds(), before + 60);
}

TEST(FindTheDoll, TheLastDollComesTooLateOnceTheTimeIsUp) {
    Fair game;
    EXPECT_EQ(Clock().text, "02:00");
    ASSERT_TRUE(FindUntil(game, 1));
    ASSERT_TRUE(game.RunUntil([] { return Clock().text == "00:11"; }, 120));
    EXPECT_EQ(Clock().color.g, 1);
    game.Run(1.1);
    EXPECT_LT(Clock().color.g, 0.5);
    ASSERT_TRUE(game.RunUntil([] { return Clock().text == "00:00"; }));
    Sought()[0]->transform->SetPosition({CameraAt().x, -6.2f, 0});
    game.Tap(PlaceOf(Sought()[0]));
    EXPECT_EQ(Sought().size(), 1u);
    ASSERT_TRUE(game.RunUntil(Engine::HasEndPanel, 3.1));
    EXPECT_EQ(Diamonds(), 10);
    EXPECT_TRUE(Engine::DoubleRewardAndLeave(game, "DrawClubLocation"));
}

TEST(FindTheDoll, WhoDoesOnlyWhatTheHandShowsFindsThemAll) {
    using Game::Tutorial::IdleHint;
    Fair game;
    const IdleHint& hint = game.Get<IdleHint>("/Game");
    while (!Sought().empty() && game.RunUntil([&] { return bool(hint.Shown().point); }, 12)) {
        const IdleHint::Move move = hint.Shown();
        const Engine::Spot from = *move.point->object;
        if (move.to)
            game.Drag(from, *move.to->object);
        else
            game.Tap(from);
        for (const Doll& doll : Crowd()) EXPECT_NE(MoveOf(doll), "no") << "she was hidden behind another";
    }
    EXPECT_TRUE(Sought().empty());
}

TEST(FindTheDoll, PortraitsHopWhenTappedAndTheHandComesAllTheSame) {
    Fair game;
    game.Run(1);
    const auto& hint = game.Get<Game::Tutorial::IdleHint>("/Game");
    for (const auto& head : World::FindAll<UIHead>()) {
        game.Tap(*head->object);
        game.Run(0.1);
        EXPECT_NE(head->transform->Scale().x, 1);
        game.Run(1.5);
    }
    EXPECT_TRUE(game.RunUntil([&] { return bool(hint.Shown().point); }, 2));
}

TEST(FindTheDoll, WhoIsQuickerThanTheHandGetsNone) {
    Fair game(false);
    ASSERT_TRUE(FindUntil(game, 0));
    game.Run(3);
    EXPECT_FALSE(World::Find<KOZ_Tutorials::Finger>());
    EXPECT_EQ(Sought().size(), 5u);
}

TEST(FindTheDoll, AFoundDollPosesForHerPhotoAndShakesHerHeadAtTheNextTap) {
    Fair game(false);
    const Doll doll = Sought()[0];
    game.Tap(PlaceOf(doll));
    EXPECT_TRUE(MoveOf(doll).starts_with("posing_foto"));
    game.Run(0.7);
    EXPECT_LT(Camera::Main()->halfHeight, 4);
    EXPECT_NEAR(AsideOf(doll), 0, 0.1);
    game.Run(1);
    EXPECT_EQ(MoveOf(doll), "walk");
    EXPECT_FLOAT_EQ(Camera::Main()->halfHeight, 6.5f);
    game.Tap(PlaceOf(doll));
    EXPECT_EQ(MoveOf(doll), "no");
}

TEST(FindTheDoll, ASecondTapOnAFoundDollLetsHerSmileInHerPhoto) {
    Fair game(false);
    const Doll doll = Sought()[0];
    for (int taps = 0; taps < 4; ++taps) {
        game.Tap(PlaceOf(doll));
        game.Run(0.25);
        EXPECT_TRUE(MoveOf(doll).starts_with("posing_foto"));
    }
    EXPECT_FALSE(KOZ::AudioControllerBase::IsSoundPlaying("SFX_not_her"));
}

TEST(FindTheDoll, AWrongTapIsHeardEachTime) {
    Fair game(false);
    Doll other = Crowd().back();
    other->dollAnimation->SetAnimate(Animation::Stay);
    other->transform->SetPosition({CameraAt().x + 4, -6.2f, 0});
    for (int taps = 0; taps < 2; ++taps) {
        game.Tap(PlaceOf(other));
        EXPECT_TRUE(KOZ::AudioControllerBase::IsSoundPlaying("SFX_not_her"));
        ASSERT_TRUE(
            game.RunUntil([] { return !KOZ::AudioControllerBase::IsSoundPlaying("SFX_not_her"); }, 2));
    }
}

TEST(FindTheDoll, ComfortForWrongTapsWaitsForTheTaskAndIsSaidToItsEnd) {
    Fair game(false);
    const auto isSaid = [](const char* line) { return KOZ::AudioControllerBase::IsSoundPlaying(line); };
    ASSERT_TRUE(isSaid("variduv_56"));
    Doll other = Crowd().back();
    other->dollAnimation->SetAnimate(Animation::Stay);
    other->transform->SetPosition({CameraAt().x + 4, -6.2f, 0});
    const Engine::StartedSounds sounds;
    for (int taps = 0; taps < 2; ++taps) {
        game.Tap(PlaceOf(other));
        EXPECT_EQ(MoveOf(other), "no");
        EXPECT_TRUE(isSaid("variduv_56"));
        EXPECT_FALSE(isSaid("variduv_11"));
    }
    ASSERT_TRUE(game.RunUntil([&] { return !isSaid("variduv_56"); }, 4));
    for (int taps = 0; taps < 4; ++taps) {
        game.Tap(PlaceOf(other));
        EXPECT_TRUE(isSaid("variduv_11"));
        game.Run(0.2);
    }
    EXPECT_EQ(sounds.Count("VOICE variduv_11"), 1);
}

TEST(FindTheDoll, NobodyIsComfortedAnyMoreWhenSheHasFoundADoll) {
    Fair game;
    const auto isSaid = [](const char* line) { return KOZ::AudioControllerBase::IsSoundPlaying(line); };
    ASSERT_TRUE(game.RunUntil([&] { return !isSaid("variduv_56"); }, 4));
    const Doll doll = InFront(game);
    Crowd().back()->dollClickHandler->Clicked();
    ASSERT_TRUE(isSaid("variduv_11"));
    game.Tap(PlaceOf(doll));
    game.Run(0.15);
    EXPECT_FALSE(isSaid("variduv_11"));
    Crowd().back()->dollClickHandler->Clicked();
    EXPECT_TRUE(isSaid("ex_pleasure_6"));
    EXPECT_FALSE(isSaid("variduv_11"));
}

TEST(FindTheDoll, AfterAPhotoTheViewFitsAWindowThatHasChanged) {
    Fair game(false);
    Engine::Display::Resize(1024, 768);
    game.Run(0.1);
    const float fitted = Camera::Main()->halfHeight;
    game.Tap(PlaceOf(Sought()[0]));
    game.Run(0.7);
    EXPECT_LT(Camera::Main()->halfHeight, fitted - 1);
    game.Run(1);
    EXPECT_FLOAT_EQ(Camera::Main()->halfHeight, fitted);
    Engine::Display::Resize(1280, 720);
}

TEST(FindTheDoll, TheCameraPansOnlySidewaysAndWithinItsRange) {
    Fair game;
    for (const float side : {1.f, -1.f}) {
        for (int drags = 0; drags < 3; ++drags) game.Drag({640 + 500 * side, 520}, {640 - 500 * side, 700});
        game.Run(1);
        EXPECT_NEAR(CameraAt().x, cameraRange * side, 0.11);
        EXPECT_EQ(CameraAt().y, 0);
    }
}

TEST(FindTheDoll, AfterTwoQuickPhotosAtTheFairsEndTheViewIsBackInItsRange) {
    Fair game;
    for (int pulls = 0; pulls < 2; ++pulls) {
        game.Drag({1200, 560}, {100, 560});
        game.Run(1);
    }
    const std::vector<Doll> sought = Sought();
    for (const size_t i : {0, 1}) {
        sought[i]->dollAnimation->SetAnimate(Animation::Stay);
        sought[i]->transform->SetPosition({cameraRange + 5 + 2 * float(i), -5.5f, 0});
    }
    game.Frame();
    for (const size_t i : {0, 1}) {
        game.Tap(PlaceOf(sought[i]));
        game.Run(0.6);
    }
    EXPECT_EQ(Sought().size(), 3u);
    game.Run(2);
    EXPECT_NEAR(CameraAt().x, cameraRange, 0.1) << "it would jump there at the next touch";
}

TEST(FindTheDoll, ATapHitsWhoWasThereAlsoWhileAPhotoMovesTheView) {
    for (const double pause : {0.2, 0.4, 0.8, 1.0}) { // on the way to the photo, and back
        Fair game;
        const std::vector<Doll> sought = Sought();
        for (const size_t i : {0, 1}) {
            sought[i]->dollAnimation->SetAnimate(Animation::Stay);
            sought[i]->transform->SetPosition({CameraAt().x + 9 + 2.2f * float(i), -5.5f, 0});
        }
        game.Frame();
        game.Tap(PlaceOf(sought[0]));
        game.Run(pause);
        game.Press(PlaceOf(sought[1]));
        game.Run(0.2);
        game.Release();
        EXPECT_EQ(Sought().size(), 3u) << "after " << pause << " s";
    }
}

TEST(FindTheDoll, ASlowTapFindsWhoWalksOnMeanwhile) {
    Fair game;
    const Doll walker = AwaitWalker(game);
    for (const Doll& doll : Crowd())
        if (doll != walker) Engine::Destroy(doll->object);
    game.Frame();
    game.Press(PlaceOf(walker));
    const float before = AsideOf(walker);
    ASSERT_TRUE(game.RunUntil([&] { return std::abs(AsideOf(walker) - before) > 2; }, 3));
    game.Release();
    EXPECT_FALSE(walker->dollClickHandler->IsActive());
}

TEST(FindTheDoll, OnItsWayBackFromAPhotoTheViewFollowsAPullButNoFingerThatLiesThere) {
    for (const float way : {0.f, 300.f}) {
        Fair game;
        const float home = CameraAt().x;
        const Doll doll = InFront(game);
        doll->transform->Move({9, 0, 0});
        game.Frame();
        game.Tap(PlaceOf(doll));
        game.Run(1);
        const float caught = CameraAt().x;
        EXPECT_GT(caught, home + 2);
        game.Press({900, 600});
        game.Move({900 - way, 600});
        game.Run(0.3);
        EXPECT_EQ(CameraAt().x > caught, way > 0);
        game.Run(0.3);
        game.Release();
        game.Run(1);
        EXPECT_NEAR(CameraAt().x, way > 0 ? caught + 5.4f : home, 1);
    }
}

TEST(FindTheDoll, APullThroughTheCrowdTapsNobodyButATapMayWobble) {
    Fair game;
    std::mt19937 chance(1);
    std::uniform_real_distribution<float> x(150, 1130), y(100, 400);
    for (int pull = 0; pull < 100; ++pull) {
        const Vec2 from{x(chance), y(chance)}, to{x(chance), y(chance)};
        if (Distance(from, to) < 60) continue;
        game.Drag(from, to);
        for (const Doll& doll : Crowd()) ASSERT_NE(MoveOf(doll), "no") << "pull " << pull;
        ASSERT_EQ(Sought().size(), 5u) << "pull " << pull;
    }
    game.Run(0.5);
    const Vec2 place = PlaceOf(InFront(game));
    game.Drag(place - Vec2(15, 0), place + Vec2(15, 10));
    EXPECT_EQ(Sought().size(), 4u);
}

TEST(FindTheDoll, NobodyAndNothingHidesAFoundDollInHerPhoto) {
    using Engine::DrawOrder;
    Fair game;
    const Doll doll = Sought().front();
    const auto hidesHer = [&](const Doll& other) {
        return DrawOrder::PlaceOf(*other->object) > DrawOrder::PlaceOf(*doll->object);
    };
    doll->dollAnimation->SetAnimate(Animation::Stay);
    doll->transform->SetPosition({CameraAt().x, -1.5f, 0}); // behind all others
    game.Frame();
    ASSERT_GT(std::ranges::count_if(Crowd(), hidesHer), crowdSize / 2);
    doll->dollClickHandler->Clicked();
    game.Run(0.65);
    EXPECT_EQ(std::ranges::count_if(Crowd(), hidesHer), 0);

    constexpr float hatHeight = 4.7f; // units above her feet
    const auto head = Camera::Main()->WorldToScreen(doll->transform->Position() + Vec3{0, hatHeight, 0});
    EXPECT_LT(head.y, Engine::Screen::height);
    EXPECT_GT(Engine::Spot("/UI/Task/Safe/Panel").screen.y, Engine::Screen::height);

    game.Run(1.2);
    EXPECT_GT(std::ranges::count_if(Crowd(), hidesHer), crowdSize / 2);
}

TEST(FindTheDoll, WhoIsSeenBesideAnotherIsFoundThere) {
    Fair game;
    const Doll doll = InFront(game), other = Crowd().back();
    ASSERT_FALSE(std::ranges::count(Sought(), other));
    other->dollAnimation->SetAnimate(Animation::Stay);
    other->transform->SetPosition(doll->transform->Position() + Vec3(1.2f, -0.1f, 0));
    game.Frame();
    const Vec2 place = PlaceOf(doll), neighbour = PlaceOf(other);
    game.Tap(neighbour);
    EXPECT_EQ(MoveOf(other), "no");
    game.Tap(place);
    EXPECT_EQ(Sought().size(), 4u);
}

TEST(FindTheDoll, HerPhotoIsSeenBeforeTheFlashHidesIt) {
    Fair game;
    game.Tap(PlaceOf(InFront(game)));
    const auto& flash = game.Get<Engine::Image>("/UI/Viewfinder/Flash");
    float seen = 0; // s
    for (const double end = game.Played() + 1.6; game.Played() < end;) {
        game.Frame();
        if (Camera::Main()->halfHeight < 4.5f && flash.color.a < 0.5f) seen += Time::Delta();
    }
    EXPECT_GT(seen, 0.18f);
    EXPECT_GT(Camera::Main()->halfHeight, 6.4f);
}

TEST(FindTheDoll, AllCheerAtTheWinAlsoTheLastOne) {
    Fair game;
    ASSERT_TRUE(FindUntil(game, 1));
    const Doll last = Sought().front();
    last->dollAnimation->SetAnimate(Animation::Stay);
    last->transform->SetPosition({CameraAt().x, -6.2f, 0});
    game.Frame();
    game.Tap(PlaceOf(last));
    ASSERT_TRUE(Sought().empty());
    game.Run(2.8);
    EXPECT_NE(MoveOf(last), "walk");
}

TEST(FindTheDoll, TheHandLeavesOutWhoWalksHalfHidden) {
    Fair game;
    const Doll walker = AwaitWalker(game), other = Crowd().back();
    for (const Doll& doll : Crowd())
        if (doll != walker && doll != other) Engine::Destroy(doll->object);
    other->dollMoving->KillMoving();
    for (const auto& [aside, isClear] :
         {std::pair(1.6f, false), {-1.6f, false}, {2.6f, true}, {-2.6f, true}}) {
        other->transform->SetPosition(walker->transform->Position() + Vec3(aside, -0.1f, 0));
        game.Frame();
        EXPECT_EQ(game.Get<DollColliderHandler>("/Crowd").Reaches(*walker), isClear) << aside;
    }
}

TEST(FindTheDoll, AFoundPortraitFadesAsAWhole) {
    Fair game;
    ASSERT_TRUE(FindUntil(game, 4));
    for (const auto& head : World::FindAll<UIHead>()) {
        EXPECT_EQ(head->GetBelow<Engine::UiSkeleton>()->color.a, 1)
            << "her hair would shine through her face";
        EXPECT_EQ(head->object->Find("Fading")->Get<Engine::Image>()->IsEnabled(), head->IsFinded());
    }
}

TEST(FindTheDoll, LongBraidsMakeNoPortraitSmall) {
    Fair game;
    game.Run(0.5);
    for (const auto& head : World::FindAll<UIHead>())
        EXPECT_GT(head->GetBelow<Engine::UiSkeleton>()->transform->Scale().x, 0.275f) << head->ID();
}

TEST(FindTheDoll, AThumbThatOnlyLiesOnADollIsNoTap) {
    Fair game;
    game.Press(PlaceOf(InFront(game)), 5);
    game.Run(0.6);
    game.Tap({640, 700});
    game.Release(5);
    EXPECT_EQ(Sought().size(), 5u);
}

TEST(FindTheDoll, ATapCountsWhileAnotherFingerIsOnTheCrowdButNoThumb) {
    for (const auto& [seconds, left] : {std::pair(0.1, 4u), {0.7, 5u}}) {
        Fair game;
        game.Press({640, 600}, 2);
        game.Move({660, 600}, 2); // it pulls
        game.Press(PlaceOf(InFront(game)));
        game.Run(seconds);
        game.Release();
        EXPECT_EQ(Sought().size(), left) << "after " << seconds << " s";
    }
}

TEST(FindTheDoll, NobodySnapsFromOneMoveIntoTheNext) {
    Fair game;
    std::vector<Ref<Engine::SkeletonPlayer>> dolls;
    for (const Doll& doll : Crowd()) dolls.push_back(doll->GetBelow<Engine::SkeletonPlayer>());
    Engine::Limbs limbs(dolls);
    for (int frames = 0; frames < 600; ++frames) {
        game.Frame();
        ASSERT_LT(limbs.Moved(), 0.6f);
    }
}

TEST(FindTheDoll, ASeatKeepsADollForAWhileAndComesFreeWhenSheIsGone) {
    Fair game;
    Doll sitter;
    const auto someoneSits = [&] {
        for (const Doll& doll : Crowd())
            if (MoveOf(doll) == "sit_chair") return bool(sitter = doll);
        return false;
    };
    ASSERT_TRUE(game.RunUntil(someoneSits));
    const Ref<Object> seat = sitter->object->Parent();
    Engine::Destroy(sitter->object);
    game.Frame();
    for (const Doll& doll : Crowd()) { // all who are free come by
        if (doll->dollMoving->InTriggerObject) continue;
        doll->dollAnimation->SetAnimate(Animation::Stay);
        doll->transform->SetPosition(seat->transform->Position());
    }
    ASSERT_TRUE(game.RunUntil([&] { return bool(sitter = seat->GetBelow<DollController>()); }, 1));
    ASSERT_TRUE(game.RunUntil([&] { return MoveOf(sitter) == "sit_chair"; }, 1));
    EXPECT_TRUE(game.RunUntil([&] { return MoveOf(sitter) == "walk"; }, 10));
    EXPECT_EQ(sitter->object->Parent()->name, "Crowd");
}

TEST(FindTheDoll, ADollFoundAtAPropPosesThereUntilItLetsHerGo) {
    Fair game(false);
    const Doll doll = Sought()[0];
    const Object& prop = game["/Props/Customer"];
    doll->dollAnimation->SetAnimate(Animation::Stay);
    doll->transform->SetPosition(prop.transform->Position());
    ASSERT_TRUE(game.RunUntil([&] { return doll->object->Parent() == prop.Find("On"); }, 1));
    game.Run(0.3);
    doll->dollAnimation->SetClickAnimation();
    game.Run(3);
    EXPECT_TRUE(MoveOf(doll).starts_with("posing_foto"));
    EXPECT_FLOAT_EQ(doll->transform->Position().x, prop.transform->Position().x);
    EXPECT_TRUE(game.RunUntil([&] { return MoveOf(doll) == "walk"; }, 4));
}

TEST(FindTheDoll, AStayPointComesFreeAlsoWhenItsDollIsGone) {
    Fair game(false);
    StayPoint& point = game.Get<StayPoints>("/StayPoints").GetFreePosition();
    const Doll doll = Crowd().back();
    doll->dollMoving->MoveToPosition(point, {});
    for (const Doll& one : Crowd()) Engine::Destroy(one->object);
    game.Run(1);
    EXPECT_TRUE(point.Reserved);
    EXPECT_TRUE(game.RunUntil([&] { return !point.Reserved; }));
}

TEST(FindTheDoll, ALessonThatOutlastsTheTimeIsLostAndComesAgain) {
    Fair game(false);
    ASSERT_TRUE(game.RunUntil(Engine::HasEndPanel, 124));
    EXPECT_FALSE(Engine::Preferences::Has("FindTheDollTutorial"));
    EXPECT_EQ(Diamonds(), 10);
}

TEST(FindTheDoll, LooksHaveTheirOwnHairOneToneAndEmptySlots) {
    Fair game;
    DollSkinData& table = *Resources::Load<DollSkinData>("FindTheDoll/Skins");
    std::set<std::string> hair;
    for (int id = 0; id < crowdSize; ++id) {
        const Looks looks = table.GetCharacterSkin(id);
        hair.insert(looks->GetSkinNameInSlot(Slot::Hair));
        const std::string tone = looks->GetSkinNameInSlot(Slot::Body).substr(std::size("body"));
        EXPECT_TRUE(looks->GetSkinNameInSlot(Slot::Head).starts_with("front_head/front_" + tone));
        EXPECT_EQ(looks->GetSkinNameInSlot(Slot::Bracelets), "null");
    }
    EXPECT_EQ(hair.size(), size_t(crowdSize));
}

} // namespace
} // namespace ArtClub::FindTheDoll
