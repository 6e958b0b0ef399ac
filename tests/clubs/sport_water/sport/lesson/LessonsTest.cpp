#include "Pupil.h"
#include "RealClub.h"

#include "characters/closet/SkinItemButton.h"
#include "engine/draw/Display.h"
#include "engine/input/Fingers.h"
#include "foundation/economy/PurchasedItemsGetter.h"
#include "framework/scenes/SceneLoader.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/core/entrances/PlayButtonController.h"
#include "location/life/rewards/diamonds/DiamondBonus.h"
#include "metagame/finger_hints/FingerManager.h"

#include <random>

namespace Location::SportClub {
namespace {

constexpr auto sportClub = "SportClubLocation";

/// A child on her first visit.
class Child : public Engine::Play, public Pupil {
public:
    explicit Child(Engine::Opening opening = {})
        : Play(Entering(opening)), Pupil(static_cast<Play&>(*this)), chance(unsigned(opening.seed)) {
        if (Engine::isSanitized) framesPerSecond /= 2; // as `RealClub`
    }

    static std::vector<Ref<PersonageController>> Dolls() { return World::FindAll<PersonageController>(); }

    static Ref<PersonageController> DollInTheMiddle() {
        const float middle = Engine::Camera::Main()->View().Center().x;
        return std::ranges::min(
            Dolls(), {}, [=](const auto& doll) { return std::abs(doll->transform->Position().x - middle); });
    }

    /// Taps, double taps and drags anywhere, some with a second finger.
    void Fidget() {
        for (int touch = 0; touch < 12 && Progress() < allSteps; ++touch) {
            const Vec2 from = Anywhere(), to = chance() % 2 ? from : Anywhere();
            Press(from);
            Move((from + to) / 2);
            if (chance() % 3 == 0) Tap(Anywhere(), 2);
            Move(to);
            Release();
            if (chance() % 3 == 0) Tap(to);
        }
    }

    void PressBack() {
        Engine::Keys::Press(Engine::Keys::back);
        Frame();
        Engine::Keys::Release(Engine::Keys::back);
        Frame();
    }

    /// After all lessons of the club, which lead there.
    bool ComeBackFromFirstGame() {
        if (!Learn() || !RunUntilScene("Bowling")) return false;
        PressBack();
        return RunUntilScene(sportClub);
    }

private:
    static Engine::Opening Entering(Engine::Opening opening) {
        opening.scene = sportClub;
        return opening;
    }

    /// Half of the time at something that is there.
    Vec2 Anywhere() {
        std::vector<Vec2> things;
        const auto add = [&](const auto& all) {
            for (const auto& thing : all)
                if (const Vec2 at = Shown(*thing->transform); OnScreen(at) == at) things.push_back(at);
        };
        add(World::FindAll<Engine::Control>());
        add(World::FindAll<Game::BottomPanel::DollDragManager>());
        add(World::FindAll<Activity>());
        add(World::FindAll<ActivityTaker>());
        if (!things.empty() && chance() % 2) return things[chance() % things.size()];
        return {float(chance() % unsigned(Screen::width)), float(chance() % unsigned(Screen::height))};
    }

    std::mt19937 chance;
};

struct LessonsOnScreen : testing::TestWithParam<std::pair<int, int>> {
    LessonsOnScreen() { Screen::Resize(GetParam().first, GetParam().second); }
    ~LessonsOnScreen() override { Screen::Resize(1280, 720); }
};

TEST_P(LessonsOnScreen, LeadFromANewDollIntoTheBowlingGame) {
    {
        Child child;
        EXPECT_TRUE(child.Dolls().empty());
        std::optional<KOZ::Scenes> game;
        Connections links;
        PlayButtonController::SwichTo.Add(&links, [&](KOZ::Scenes scene) { game = scene; });
        ASSERT_TRUE(child.Learn()) << "at step " << child.Progress();
        EXPECT_EQ(game, KOZ::Scenes::Bowling);
        EXPECT_EQ(Log::Counted().errors, 0);
    }
    Child again({.keepsStore = true});
    again.Run(3);
    EXPECT_EQ(again.Dolls().size(), 5u) << "hers, and the four who have waited for the lesson";
    EXPECT_TRUE(World::Find<DamondBonuses::DiamondBonus>());
    again.Touch("/Club/UI/Back");
    EXPECT_TRUE(again.RunUntilScene("Map"));
}

TEST_P(LessonsOnScreen, TellAndShowAClumsyChildEachStepFromTheMenuIntoTheBowlingGame) {
    Engine::Play game({.scene = "MainMenu"});
    Engine::Hand hand = Engine::Hand::Clumsy(game, 4);
    hand.Tap(game.InView(game["Play"].Find("Button")));
    ASSERT_TRUE(game.RunUntilScene("Map"));
    Pupil pupil(game, hand);
    pupil.LookForHelp();
    pupil.DoAsShown();
    ASSERT_TRUE(game.RunUntilScene(sportClub));
    ASSERT_TRUE(pupil.Learn(allSteps, [&] { pupil.LookForHelp(); })) << "at step " << pupil.Progress();
    EXPECT_TRUE(game.RunUntilScene("Bowling"));
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST_P(LessonsOnScreen, AreNotSpoiltByCarelessFingers) {
    for (int seed = 1; seed <= 4; seed += Engine::shorterBy) {
        Child child({.store = {{"ResourceCount-Diamonds", 1000}}, .seed = seed});
        ASSERT_TRUE(child.Learn(allSteps, [&] { child.Fidget(); }))
            << "seed " << seed << ", at step " << child.Progress();
        EXPECT_GE(RealClub::Diamonds(), 1000) << "nothing was bought";
        EXPECT_EQ(Log::Counted().errors, 0);
    }
}

TEST_P(LessonsOnScreen, TheFirstViewShowsAnEntranceAndTheFirstDolls) {
    Child child({.store = {{ClubLessons::makingADoll, 1}, {ClubLessons::playingWithHer, 1}}});
    const auto isSeen = [&](const Object& thing) {
        const Rect view = Engine::Camera::Main()->View();
        const Vec2 at = thing.transform->Position(), half{1.4f, 0};
        return view.Contains(at - half) && view.Contains(at + half);
    };
    EXPECT_TRUE(isSeen(child["/Zones/Fitting/Entrance"]));
    EXPECT_TRUE(isSeen(child["/Zones/Reception/Lounger"]));
    ASSERT_EQ(child.Dolls().size(), 4u);
    for (const auto& doll : child.Dolls()) EXPECT_TRUE(isSeen(*doll->object));
    KOZ::SceneLoader::SwitchToScene(KOZ::Scenes::Map);
    ASSERT_TRUE(child.RunUntilScene("Map"));
    KOZ::SceneLoader::SwitchToScene(KOZ::Scenes::SportClubLocation);
    ASSERT_TRUE(child.RunUntilScene(sportClub));
    for (const auto& doll : child.Dolls()) EXPECT_TRUE(isSeen(*doll->object)) << "on the next visit";
    ASSERT_TRUE(child.RunUntil([&] { return bool(child.Hint().point); }, 15));
    const auto way = child.Hint();
    EXPECT_TRUE(isSeen(*way.point->object) && isSeen(*way.to->object)) << "the hand leads out of the picture";
}

TEST_P(LessonsOnScreen, WhoDoesOnlyWhatTheHandShowsGetsFromHerFirstGameToANewDressAndIntoAnother) {
    for (int seed = Engine::shorterBy; seed <= 6; seed += Engine::shorterBy) {
        SCOPED_TRACE(seed);
        Child child({.seed = seed});
        ASSERT_TRUE(child.ComeBackFromFirstGame());
        if (seed % 2) { // some steps with her doll
            const Engine::Spot her(*child.DollInTheMiddle()->object->Find("Hint"));
            child.Drag(her, her.screen + Vec2{seed % 4 == 1 ? 150.f : -150.f, 0});
        }
        ASSERT_TRUE(child.FollowHints([&] { return child.RunUntilScene("FittingScene", 0); }, 30));
        const double end = child.Played() + 180;
        ASSERT_TRUE(child.FollowHints([&] { return child.RunUntilScene(sportClub, 0); }, 60));
        EXPECT_TRUE(Preferences::Has(ClubLessons::dressingHer));
        std::optional<KOZ::Scenes> game;
        Connections links;
        PlayButtonController::SwichTo.Add(&links, [&](KOZ::Scenes scene) { game = scene; });
        EXPECT_TRUE(child.FollowHints([&] { return game && game != KOZ::Scenes::FittingScene; },
                                      end - child.Played()));
        EXPECT_TRUE(Preferences::Has(ClubLessons::playingInSportClub));
        EXPECT_EQ(Log::Counted().errors, 0);
    }
}

TEST(Lessons, WhoOnlyFollowsTheHandIsSoonInAGameWhateverSheCanBuy) {
    for (const auto& [diamonds, hasAllDresses] :
         {std::pair(0, false), {49, false}, {100, false}, {1000, false}, {1000, true}}) {
        SCOPED_TRACE(Text(diamonds, hasAllDresses ? " and all dresses" : ""));
        Child child;
        ASSERT_TRUE(child.ComeBackFromFirstGame());
        using namespace GameResources;
        ResourceSystem::GetResource(ResourceType::Diamonds)->SetCount(diamonds);
        if (hasAllDresses) // out of the doll maker
            for (const auto& dress : Common::PurchasedItemsGetter::GetTargetContentList(ItemType::Dress))
                dress->Get<Common::ContentItem>()->SetBoughtState();
        int dressings = 0, games = 0;
        Connections links;
        PlayButtonController::SwichTo.Add(
            &links, [&](KOZ::Scenes scene) { ++(scene == KOZ::Scenes::FittingScene ? dressings : games); });
        EXPECT_TRUE(child.FollowHints([&] { return games > 0; }, 120));
        EXPECT_LE(dressings, 1);
    }
}

INSTANTIATE_TEST_SUITE_P(All, LessonsOnScreen,
                         testing::Values(std::pair(1280, 720), std::pair(1024, 768), std::pair(2340, 1080),
                                         std::pair(1088, 906)),
                         [](const auto& size) { return Text(size.param.first); });

TEST(Lessons, AnOpenInvitationLeavesTheDollsTheirWishes) {
    Child child({.store = {{ClubLessons::makingADoll, 1}, {ClubLessons::playingWithHer, 1}}});
    int wishing = 0, all = 0;
    for (int second = 0; second < 5 * 60; ++second) {
        child.Run(1);
        for (const auto& doll : child.Dolls()) ++all, wishing += doll->wishController->IsHasWish();
    }
    EXPECT_GT(wishing, all / 3);
}

TEST(Lessons, TheWayToTheFittingRoomIsShownForHalfAMinuteAlsoWhenAnotherDollTalksToHers) {
    for (const int seed : {3, 5}) {
        SCOPED_TRACE(seed);
        Child child({.seed = seed});
        ASSERT_TRUE(child.ComeBackFromFirstGame());
        ASSERT_TRUE(child.RunUntil([&] { return bool(child.Hint().point); }));
        EXPECT_FALSE(child.RunUntil([&] { return !child.Hint().point; }, 29));
    }
}

TEST(Lessons, NoHintFetchesHerDollBackFromWhereTheChildHasCarriedHer) {
    Child child;
    ASSERT_TRUE(child.ComeBackFromFirstGame());
    const auto hers = child.DollInTheMiddle();
    child.Press(*hers->object->Find("Hint"));
    const Object& trampolines = child["/Zones/Trampoline"];
    const auto isThere = [&] { return hers->transform->Position().x > trampolines.transform->Position().x; };
    child.Move(Vec2{float(Screen::width - 1), float(Screen::height) / 2});
    ASSERT_TRUE(child.RunUntil(isThere, 60));
    child.Release();
    child.Run(1);
    for (int second = 0; second < 5 * 60 / Engine::shorterBy; ++second) {
        const float before = hers->transform->Position().x;
        const bool wasOnPlace = hers->IsOnTaker();
        child.Run(1);
        if (wasOnPlace || hers->IsOnTaker()) continue; // a trampoline may throw her
        ASSERT_NEAR(hers->transform->Position().x, before, 3) << "she only walks; after " << second << " s";
    }
}

TEST(Lessons, WhoWaitsAtAnEntranceUntilTheGameBeginsMeetsNoError) {
    Child child({.store = {{ClubLessons::makingADoll, 1}, {ClubLessons::playingWithHer, 1}}});
    auto& hint = *child["/Club/UI/WhatNext/ToEntrance"].Get<::Game::Tutorial::IdleHint>();
    ASSERT_TRUE(child.RunUntil([&] { return bool(hint.Shown().point); }, 15));
    child.Follow(hint.Shown());
    hint.Insist(true); // as after a long wait
    EXPECT_TRUE(child.RunUntilScene("FittingScene", 30));
    EXPECT_EQ(Log::Counted().errors, 0);
}

TEST(Lessons, ReachTheLaneOnADeviceThatStumbles) {
    ASSERT_TRUE(Child().Learn(firstSteps));
    Child again({.keepsStore = true});
    again.Run(0.3);
    again.Frame(0.7); // the panel opens by the real clock, while the view is still on its way
    EXPECT_TRUE(again.Learn()) << "at step " << again.Progress();
}

TEST(Lessons, HerDollIsThereWhenSheComesBackFromTheGame) {
    Child child({.store = {{ClubLessons::dressingHer, 1}}});
    ASSERT_TRUE(child.ComeBackFromFirstGame());
    EXPECT_EQ(child.Dolls().size(), 5u);
    const Rect view = Engine::Camera::Main()->View();
    EXPECT_TRUE(view.Contains(child["/Zones/Bowling/Entrance"].transform->Position()));
    EXPECT_TRUE(std::ranges::any_of(
        child.Dolls(), [&](const auto& doll) { return view.Contains(doll->transform->Position()); }));
    const auto hers = child.DollInTheMiddle();
    for (int second = 0; second < 60; ++second) {
        child.Run(1);
        ASSERT_TRUE(hers->IsVisible()) << "after " << second << " s the room is empty";
    }
    child.Touch("/Club/UI/Back");
    EXPECT_TRUE(child.RunUntilScene("Map"));
}

TEST(Lessons, LetHerDressHerDollAsSheLikesButSellNothing) {
    Child child({.store = {{"ResourceCount-Diamonds", 1000}}});
    ASSERT_TRUE(child.Learn(firstSteps - 1));
    const auto wears = [] { return World::Find<CreatePersonController>()->GetSkin()->GetAllSkinNames(); };
    const auto things = [&] {
        return child["/Club/UI/Creator/Closet/Things"].GetAllBelow<FittingScene::SkinItemButton>();
    };
    for (const char* kind : {"Hair", "Shoes", "Dress"}) {
        SCOPED_TRACE(kind);
        const auto before = wears();
        child.Touch(*child["/Club/UI/Creator/Closet/Kinds"].Find(kind));
        child.Touch(things().at(1));
        EXPECT_NE(wears(), before);
    }
    for (const auto& dress : things())
        EXPECT_FALSE(dress->object->Find("Price")->IsShown()) << "it would not answer";
    EXPECT_EQ(RealClub::Diamonds(), 1000);
    child.Run(12);
    EXPECT_FALSE(KOZ_Tutorials::FingerManager::IsAnyShown()) << "she has all the time that she wants";
    child.Touch("/Club/UI/Creator/Done");
    EXPECT_TRUE(child.RunUntil([&] { return child.Progress() == firstSteps; }, 1));
}

TEST(Lessons, BeginAgainForAChildWhoLeftMidway) {
    for (int left = 0; left < allSteps; left += Engine::shorterBy) {
        SCOPED_TRACE(Text("left at step ", left));
        Child child;
        ASSERT_TRUE(child.Learn(left));
        const bool isInCreator = left >= 2 && left <= firstSteps; // a doll who is done is looked at first
        if (isInCreator) child.PressBack();                       // that only ends the creator
        child.Run(0.2);
        child.PressBack();
        ASSERT_TRUE(child.RunUntilScene("Map"));
        EXPECT_FALSE(GameResources::NothingForSale::Holds());
        KOZ::SceneLoader::SwitchToScene(KOZ::Scenes::SportClubLocation);
        ASSERT_TRUE(child.RunUntilScene(sportClub));
        child.Run(1);
        EXPECT_EQ(child.Progress(), left < 2 ? 0 : firstSteps);
        EXPECT_TRUE(child.Learn(allSteps, [&] { child.Fidget(); })) << "at step " << child.Progress();
        EXPECT_EQ(Log::Counted().errors, 0);
    }
}

TEST(Lessons, GoOnWithTheDollWhomSheWasDressingWhenTheGameEnded) {
    for (const int step : {2, firstSteps - 1}) {
        SCOPED_TRACE(step);
        ASSERT_TRUE(Child().Learn(step));
        Child again({.keepsStore = true});
        again.Run(1);
        EXPECT_EQ(again.Progress(), firstSteps) << "she need not make another one";
        ASSERT_TRUE(again.Learn()) << "at step " << again.Progress();
        EXPECT_EQ(again.Dolls().size(), 1u);
        EXPECT_EQ(Log::Counted().errors, 0);
    }
}

TEST(Lessons, WaitForAChildWhoTakesHerTime) {
    Child child;
    ASSERT_TRUE(child.Learn(firstSteps));
    ASSERT_TRUE(child.Learn(firstSteps + StartGame, [&] { child.Run(50); })) // longer than a wish lasts

        << "at step " << child.Progress();
    EXPECT_TRUE(child.RunUntil([&] { return child.Progress() == allSteps; }, 6))
        << "the button fills by itself";
}

TEST(Lessons, ACardThatFallsBackLeavesTheStepOpen) {
    Child child;
    ASSERT_TRUE(child.Learn(firstSteps));
    child.Run(3);
    const Vec2 card =
        child.InView(World::Find<Game::BottomPanel::LoadDollManager>()->characters.back()).screen;
    child.Drag(card, card + Vec2{0, 60});
    child.Run(1);
    EXPECT_EQ(child.Progress(), firstSteps + BringDoll);
    EXPECT_TRUE(child.Learn());
}

TEST(Lessons, TheHandBringsTheCardInOneAndAHalfSeconds) {
    Child child;
    ASSERT_TRUE(child.Learn(firstSteps));
    const auto& lesson = *World::Find<SetDollInLocation>();
    const auto hasArrived = [&] {
        return lesson.InStep() && Distance(lesson.GetFinger()->transform->Position(),
                                           lesson.steps.at(0).MoveToPoint->Position()) < 0.01f;
    };
    ASSERT_TRUE(child.RunUntil(hasArrived, 15));
    ASSERT_TRUE(child.RunUntil([&] { return !hasArrived(); }, 1));
    const double start = child.Played();
    ASSERT_TRUE(child.RunUntil(hasArrived, 5));
    EXPECT_NEAR(child.Played() - start, 1.5, 0.1);
}

TEST(Lessons, AllStaysInReachWhenTheWindowTakesHalfTheScreen) {
    Child child;
    ASSERT_TRUE(child.Learn(firstSteps));
    ASSERT_TRUE(child.RunUntil([] { return World::Find<SetDollInLocation>()->InStep(); }, 15));
    Engine::Display::Resize(960, 1131);
    EXPECT_TRUE(child.Learn()) << "at step " << child.Progress();
    Engine::Display::Resize(1280, 720);
}

TEST(Lessons, ADollWhoIsDroppedAtTheEdgeStaysInView) {
    Child child;
    ASSERT_TRUE(child.Learn(firstSteps + PutOnLane));
    const Object& doll = *child.Dolls().at(0)->object->Find("Hint");
    for (const float edge : {1.f, float(Screen::width - 1)}) {
        child.Drag(doll, {edge, 1});
        child.Run(2);
        EXPECT_NEAR(Engine::Spot(doll).screen.x, Screen::width / 2.0, Screen::width / 2.0 - 60);
    }
    Engine::Display::Resize(960, 1131); // the edge is nearer now
    EXPECT_TRUE(child.Learn());
    Engine::Display::Resize(1280, 720);
}

TEST(Lessons, ShoesThatComeBeforeTheBallAreNotAskedForAgain) {
    Child child;
    ASSERT_TRUE(child.Learn(firstSteps + GiveBall));
    child.Run(1);
    child.Drag("/Zones/Bowling/Mat/Top/BlueShoes", *child.Dolls().at(0)->object->Find("Hint"));
    EXPECT_EQ(child.Progress(), firstSteps + GiveBall);
    ASSERT_TRUE(child.Learn(firstSteps + GiveShoes));
    EXPECT_EQ(child.Progress(), firstSteps + StartLane);
    EXPECT_TRUE(child.Learn());
}

TEST(Lessons, HerBallStaysInHerHandHoweverEarlyHerShoesAreAndLongTheChildThinks) {
    for (const auto step : {GiveBall, PutOnLane}) {
        Child child;
        ASSERT_TRUE(child.Learn(firstSteps + step));
        child.Run(1);
        child.Drag("/Zones/Bowling/Mat/Top/BlueShoes", *child.Dolls().at(0)->object->Find("Hint"));
        EXPECT_TRUE(child.Learn(firstSteps + StartLane, [&] { child.Run(130. / Engine::shorterBy); }))
            << "shoes at " << step << ", now at step " << child.Progress();
    }
}

TEST(Lessons, WhatIsLetGoAFingersWidthBesideHerIsHers) {
    for (const Vec2 beside : {Vec2{0, -100}, Vec2{-150, 100}, Vec2{150, 100}}) { // pixels from her soles
        SCOPED_TRACE(Text(beside.x, " ", beside.y));
        Child child;
        const auto drop = [&](const char* thing) {
            const Vec2 soles = Engine::Camera::Main()->WorldToScreen(child.Dolls()[0]->transform->Position());
            child.Drag(thing, soles + beside);
            child.Run(0.5);
        };
        const char *ball = "/Zones/Bowling/Rack/Balls/Pink", *shoes = "/Zones/Bowling/Mat/Top/RedShoes";
        ASSERT_TRUE(child.Learn(firstSteps + GiveBall));
        child.Run(1);
        drop(ball);
        EXPECT_EQ(child.Progress(), firstSteps + PutOnLane);
        drop(shoes);
        EXPECT_FALSE(child.Dolls()[0]->takerComponent->TryToFindActivity(ActivityType::BOWLING_SHOES))
            << "while she can be dragged, only what is let go on her";
        ASSERT_TRUE(child.Learn(firstSteps + GiveShoes));
        child.Run(1);
        drop(shoes);
        EXPECT_EQ(child.Progress(), firstSteps + StartLane);
        EXPECT_TRUE(child.Learn());
    }
}

TEST(Lessons, HerFirstDiamondsAreHersBeforeTheHandLeadsHerOn) {
    Child child;
    const char* place = "/Zones/Bowling/Lane/Right/Hint";
    ASSERT_TRUE(child.Learn(firstSteps + PutOnLane));
    EXPECT_TRUE(child[place].IsShown());
    ASSERT_TRUE(child.Learn(firstSteps + StartLane));
    EXPECT_FALSE(child[place].IsShown()) << "it calls a second doll";
    const int before = RealClub::Diamonds();
    ASSERT_TRUE(child.Learn(firstSteps + PutOnEntrance));
    EXPECT_EQ(RealClub::Diamonds(), before + PersonageController::wishReward);
}

TEST(Lessons, HerDollWishesForNothingOnHerWayToTheGameHoweverLongTheChildThinks) {
    Child child;
    ASSERT_TRUE(child.Learn(firstSteps + PutOnEntrance));
    const auto wishes = [](const auto& doll) { return doll->wishController->IsHasWish(); };
    EXPECT_FALSE(
        child.RunUntil([&] { return std::ranges::any_of(child.Dolls(), wishes); }, 150. / Engine::shorterBy));
}

TEST(Lessons, OnlyTheBowlingGameEndsTheSecond) {
    Child child;
    ASSERT_TRUE(child.Learn(firstSteps + StartGame));
    PlayButtonController::SwichTo.Raise(KOZ::Scenes::FittingScene);
    EXPECT_LT(child.Progress(), allSteps);
}

TEST(Lessons, TheSecondIsSparedWithoutACardAndAfterTheWaterClubs) {
    {
        Child child({.store = {{ClubLessons::makingADoll, 1}}});
        child.Run(1);
        EXPECT_EQ(child.Progress(), allSteps) << "all her dolls are in the club";
    }
    {
        Child child({.store = {{"WaterClubLocationTutorial", 1}}});
        ASSERT_TRUE(child.Learn(firstSteps));
        EXPECT_EQ(child.Progress(), firstSteps) << "the first one still hands over";
    }
    Child child({.keepsStore = true});
    EXPECT_EQ(child.Progress(), allSteps);
}

TEST(WhatNext, ShowsWhoWaitsADollAndThenHowHerWishIsFulfilled) {
    for (const char* wished : {"/Zones/Reception/Armchair", "/Zones/Reception/Drinks/Soda"}) {
        SCOPED_TRACE(wished);
        RealClub club(LocationType::SPORT_CLUB);
        World::Find<PersonsWishesController>()->StopGenerate();
        auto& ana = club.Bring(wished);
        ana.KillAllMovements(); // she would walk out of view
        club.LookAt({80, 0});
        const auto isShown = [&](const char* hint, const std::string& line) {
            const auto& shown = World::FindObject(hint)->Get<::Game::Tutorial::IdleHint>()->Shown();
            return shown.point && shown.line == line;
        };
        const char *toDoll = "/Club/UI/WhatNext/ToDoll", *toPlay = "/Club/UI/WhatNext/ToPlay";
        ASSERT_TRUE(club.RunUntil([&] { return isShown(toDoll, "idle_where"); }));
        club.Touch("/Club/UI/Arrows/Portrait");
        ASSERT_TRUE(club.RunUntil([&] { return ana.IsVisible(); }));
        const Object& goal = club[wished];
        const auto thing = goal.Get<Activity>();
        thing ? ana.wishController->SetWishedActivity(*thing)
              : ana.wishController->SetWishedTaker(*goal.Get<ActivityTaker>());
        ASSERT_TRUE(club.RunUntil([&] { return isShown(toPlay, thing ? "variduv_38" : "idle_bring"); }));
        const int before = club.Diamonds();
        Pupil(club).Follow(World::FindObject(toPlay)->Get<::Game::Tutorial::IdleHint>()->Shown());
        EXPECT_TRUE(club.RunUntil([&] { return club.Diamonds() > before; }, 40));
    }
}

} // namespace
} // namespace Location::SportClub
