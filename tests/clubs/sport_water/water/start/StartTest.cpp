#include "RealClub.h"

#include "characters/dolls/CharacterAvailability.h"
#include "clubs/sport_water/SportClubTutorial.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "foundation/economy/ContentItem.h"
#include "framework/audio/AudioController.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/core/scene/ClubLessons.h"
#include "location/life/rewards/balls/BallController.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/life/wishes/PersonsWishesController.h"
#include "metagame/tutorials/IdleHint.h"
#include "metagame/tutorials/NewDollLesson.h"

namespace Location::WaterClub {
namespace {

using Engine::Screen;

constexpr auto waterClub = "WaterClubLocation";

bool IsGreeting() { return KOZ::AudioController::IsSoundPlaying("variduv_72", KOZ::StreamGroup::VOICE); }

/// As the first lesson shows it.
void MakeADoll(Engine::Play& game) {
    auto& lesson = *World::Find<SportClubTutorial>();
    for (size_t step = 0; step < lesson.steps.size(); ++step) {
        ASSERT_TRUE(game.RunUntil([&] { return lesson.InStep(); })) << step;
        game.Run(1);
        ASSERT_FALSE(Engine::Preferences::Has(ClubLessons::inWaterClub));
        game.Tap(Vec2(Engine::Camera::Main()->WorldToScreen(lesson.steps[step].Point->Position())));
    }
}

/// What the hand that comes with that line shows.
void DoAsShown(Engine::Play& game, const Game::Tutorial::IdleHint& hint, const std::string& line) {
    ASSERT_TRUE(game.RunUntil([&] { return hint.Shown().line == line; }, 25)) << line;
    EXPECT_TRUE(game.RunUntil([&] { return KOZ::AudioController::IsSoundPlaying(line); }, 20)) << line;
    const auto on = [](const Transform& point) {
        return Vec2(Engine::Camera::Main()->WorldToScreen(point.Position()));
    };
    const auto [from, to, said] = hint.Shown();
    ASSERT_TRUE(from) << "it did not wait for her";
    to ? game.Drag(on(*from), on(*to)) : game.Tap(on(*from));
}

struct WaterClubOnScreen : testing::TestWithParam<std::pair<int, int>> {
    WaterClubOnScreen() { Screen::Resize(GetParam().first, GetParam().second); }
    ~WaterClubOnScreen() override { Screen::Resize(1280, 720); }
};

TEST_P(WaterClubOnScreen, TheLessonLeadsToANewDollAndBringsDollsAndBallsForTheNextVisit) {
    {
        Engine::Play game({.scene = waterClub});
        EXPECT_TRUE(IsGreeting());
        EXPECT_FALSE(World::Find<PersonageController>() || World::Find<BallController>());
        MakeADoll(game);
        EXPECT_TRUE(game.RunUntil([] { return Engine::Preferences::Has(ClubLessons::inWaterClub); }, 3));
        EXPECT_TRUE(
            game.RunUntil([] { return KOZ::AudioController::IsSoundPlaying("lesson_bring_doll"); }, 6));
        const auto& hint = *World::Find<Game::Tutorial::NewDollLesson>();
        ASSERT_TRUE(game.RunUntil([&] { return hint.GetFinger()->IsShown(); }, 3));
        EXPECT_TRUE(KOZ::AudioController::IsSoundPlaying("lesson_bring_doll")) << "both at the same time";
        game.Drag(game.InView(hint.steps[0].Point), game.InView(hint.steps[0].MoveToPoint));
        EXPECT_EQ(World::FindAll<PersonageController>().size(), 1u);
        EXPECT_TRUE(hint.IsComplete());
        const auto& invitation = *game["/Club/UI/WhatNext/ToEntrance"].Get<Game::Tutorial::IdleHint>();
        ASSERT_TRUE(game.RunUntil([&] { return bool(invitation.Shown().point); }, 40)) << "and now?";
        EXPECT_TRUE(game.RunUntil([] { return KOZ::AudioController::IsSoundPlaying("lesson_play"); }, 1));
        const Object& her = *World::Find<PersonageController>()->object->Find("Hint");
        game.Drag(game.InView(invitation.Shown().point), game.InView(invitation.Shown().to));
        EXPECT_TRUE(Engine::Preferences::Has(ClubLessons::playingInWaterClub));
        game.InView("/Club/PlayButton/Holder/Face/Play");
        game.Drag(her, Engine::Spot(her).screen - Vec2{300, 60}); // another time
        game.Touch("/Club/UI/Back");
        EXPECT_TRUE(game.RunUntilScene("Map"));
        EXPECT_EQ(Log::Counted().errors, 0);
    }
    Engine::Play again({.scene = waterClub, .keepsStore = true});
    EXPECT_TRUE(IsGreeting());
    EXPECT_FALSE(World::Find<SportClubTutorial>()->IsTutorialActive());
    EXPECT_TRUE(World::Find<BallController>());
    const Rect view = Engine::Camera::Main()->View();
    const auto dolls = World::FindAll<PersonageController>();
    EXPECT_GE(dolls.size(), 3u);
    for (const auto& doll : dolls) EXPECT_TRUE(view.Contains(doll->transform->Position()));
    EXPECT_TRUE(view.Contains(again["/Zones/Splash/Entrance"].transform->Position() + Vec3{1.2f, 0}));
}

INSTANTIATE_TEST_SUITE_P(All, WaterClubOnScreen,
                         testing::Values(std::pair(1280, 720), std::pair(1024, 768), std::pair(2340, 1080)),
                         [](const auto& size) { return Text(size.param.first); });

TEST(WaterClub, CarelessTouchesNeitherHideNorDeleteTheNewDoll) {
    Engine::Play game({.scene = waterClub});
    MakeADoll(game);
    const auto& panel = World::Find<Game::Characters_UI::Scripts::CharactersUI>();
    const auto& lesson = *World::Find<Game::Tutorial::NewDollLesson>();
    game.Tap({640, 500});
    ASSERT_TRUE(game.RunUntil([&] { return lesson.GetFinger() && lesson.GetFinger()->IsShown(); }, 6));
    const auto card = panel->LoadDollManager->NewestOwnCard();
    const auto& doll = *card->GetBelow<Engine::UiSkeleton>();
    const auto isTold = [] { return KOZ::AudioController::IsSoundPlaying("lesson_bring_doll"); };
    const float atHome = game.InView(card).screen.y;
    EXPECT_TRUE(game.RunUntil([&] { return Engine::Spot(*doll.object).screen.y > atHome + 100; }, 3))
        << "the hand takes her along";
    ASSERT_TRUE(game.RunUntil([&] { return !isTold(); }, 5));
    game.Run(2);
    game.Tap(*card->object);
    EXPECT_FALSE(doll.frozen) << "she hops";
    EXPECT_TRUE(game.RunUntil(isTold, 0.5));
    for (int tap = 0; tap < 2; ++tap) {
        game.Tap(*card->object);
        game.Tap("/Club/UI/Toggle");
        game.Tap("/Club/UI/Strip/Dolls/View/Content/New");
        game.Drag({640, 500}, {500, 500});
        game.Run(0.5);
    }
    EXPECT_FALSE(panel->CharactersPanel->IsHidden());
    EXPECT_FALSE(panel->CreateDollHandler->create->object->IsActive()) << "one after the other";
    EXPECT_FALSE(card->object->Find("Remove")->IsShown());
    game.Drag(game.InView(card), game.InView(card->object->Find("Out")));
    EXPECT_EQ(World::FindAll<PersonageController>().size(), 1u);
    game.Run(1);
    game.Touch("/Club/UI/Toggle");
    game.Run(1);
    EXPECT_FALSE(panel->CharactersPanel->IsHidden()) << "all can be used again";
}

TEST(WaterClub, TheNewDollCanBeTakenOutOfTheHandThatShowsHowSheIsPulled) {
    Engine::Play game({.scene = waterClub});
    MakeADoll(game);
    const auto& panel = World::Find<Game::Characters_UI::Scripts::CharactersUI>();
    const auto& lesson = *World::Find<Game::Tutorial::NewDollLesson>();
    ASSERT_TRUE(game.RunUntil([&] { return lesson.GetFinger() && lesson.GetFinger()->IsShown(); }, 8));
    const auto card = panel->LoadDollManager->NewestOwnCard();
    const Object& doll = *card->GetBelow<Engine::UiSkeleton>()->object;
    const float atHome = game.InView(card).screen.y;
    ASSERT_TRUE(game.RunUntil([&] { return Engine::Spot(doll).screen.y > atHome + 150; }, 5));
    const Vec2 belt = Engine::Spot(doll).screen + Vec2{0, 80};
    game.Drag(belt, belt - Vec2{300, 0});
    EXPECT_EQ(World::FindAll<PersonageController>().size(), 1u);
}

TEST(WaterClub, WhoLeavesBeforeHerDollIsOutOfThePanelIsShownHerWhenSheComesBack) {
    {
        Engine::Play game({.scene = waterClub});
        MakeADoll(game);
        game.Run(2);
        game.Touch("/Club/UI/Back");
        ASSERT_TRUE(game.RunUntilScene("Map"));
    }
    Engine::Play again({.scene = waterClub, .keepsStore = true});
    const auto before = World::FindAll<PersonageController>().size();
    const auto& lesson = *World::Find<Game::Tutorial::NewDollLesson>();
    ASSERT_TRUE(again.RunUntil([&] { return lesson.GetFinger() && lesson.GetFinger()->IsShown(); }, 6));
    again.Drag(again.InView(lesson.steps[0].Point), again.InView(lesson.steps[0].MoveToPoint));
    EXPECT_EQ(World::FindAll<PersonageController>().size(), before + 1);
}

TEST(WaterClub, WhoDoesOnlyWhatTheHandShowsGetsADollIntoAnEmptyClubAndThenIntoAGame) {
    RealClub club(LocationType::WATER_CLUB);
    const auto& toDoll = *club["/Club/UI/WhatNext/ToDoll"].Get<Game::Tutorial::IdleHint>();
    DoAsShown(club, toDoll, "lesson_dolls");
    ASSERT_TRUE(club.RunUntil([&] { return bool(toDoll.Shown().point); }));
    const auto& killer = *World::Find<Game::Characters_UI::Scripts::CharacterKiller>();
    World::Find<RurerEdar::MusicVideo::AskPanel>()->Show("?");
    club.Run(0.1);
    EXPECT_FALSE(toDoll.Shown().point) << "a question comes first";
    ASSERT_TRUE(killer.IsAsking());
    World::Find<RurerEdar::MusicVideo::AskPanel>()->Hide();
    DoAsShown(club, toDoll, "lesson_new_doll");
    const auto& toDress = *club["/Club/UI/Creator/Hint"].Get<Game::Tutorial::IdleHint>();
    const auto wears = [] { return World::Find<CreatePersonController>()->GetSkin()->GetAllSkinNames(); };
    const auto before = wears();
    DoAsShown(club, toDress, "lesson_dress");
    EXPECT_NE(wears(), before);
    DoAsShown(club, toDress, "lesson_as_you_like");
    EXPECT_TRUE(club.RunUntil([&] { return bool(toDoll.Shown().point); }, 5));
    DoAsShown(club, toDoll, "lesson_bring_doll");
    ASSERT_EQ(club.Dolls().size(), 1u);
    PersonageController& doll = *club.Dolls()[0];
    World::Find<PersonsWishesController>()->StopGenerate();
    doll.wishController->EndWish();
    club.CarryTo(doll, Vec2(club["/Zones/Splash/Entrance"].transform->Position()) + Vec2{5, -1});
    doll.KillAllMovements(); // she would walk out of view
    DoAsShown(club, *club["/Club/UI/WhatNext/ToPlay"].Get<Game::Tutorial::IdleHint>(), "lesson_play");
    EXPECT_TRUE(doll.IsOnTaker());
}

TEST(WaterClub, WhatIsBoughtForANewDollIsShownToBePutOnBeforeTheWayOut) {
    RealClub club(LocationType::WATER_CLUB);
    GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds)->SetCount(200);
    club.Touch("/Club/UI/Toggle");
    club.Run(1);
    club.Touch("/Club/UI/Strip/Dolls/View/Content/New");
    club.Run(2);
    const auto& dresses = World::Find<ItemData>()->Items(ItemType::Dress);
    const auto dress = *std::ranges::find_if(
        dresses, [](const auto& card) { return !card->template Get<Common::ContentItem>()->IsItemFree(); });
    dress->GetAbove<Engine::ScrollView>()->Reveal(*Engine::Rectangle::Of(*dress->object));
    club.Touch(dress);
    ASSERT_TRUE(dress->Get<Common::ContentItem>()->IsItemBought());
    const auto& hint = *club["/Club/UI/Creator/Hint"].Get<Game::Tutorial::IdleHint>();
    DoAsShown(club, hint, "buy_wear");
    EXPECT_TRUE(World::Find<ItemData>()->IsWorn(*dress));
    DoAsShown(club, hint, "lesson_as_you_like");
}

TEST(WaterClub, WhoOnlyTapsADollInThePanelIsShownHowToPullHerOut) {
    RealClub club(LocationType::WATER_CLUB);
    const auto& hint = *club["/Club/UI/WhatNext/ToDoll"].Get<Game::Tutorial::IdleHint>();
    const auto isShown = [&] { return bool(hint.Shown().point); };
    club.Touch("/Club/UI/Toggle");
    const auto card = World::Find<Game::BottomPanel::LoadDollManager>()->characters[0];
    World::Find<Game::Characters_UI::Scripts::Panel>()->Reveal(*card->object);
    club.Touch(card->object->Find("Price"));
    EXPECT_TRUE(club.RunUntil(isShown, 2));
    club.Touch(card);
    EXPECT_TRUE(isShown()) << "it doesn't go until she is out";
    DoAsShown(club, hint, "lesson_bring_doll");
    EXPECT_FALSE(card->object->IsActive());
    EXPECT_EQ(club.Dolls().size(), 1u);
    club.Run(3);
    EXPECT_FALSE(isShown());
    const auto forSale = World::Find<Game::BottomPanel::LoadDollManager>()->characters[1];
    const auto& diamonds = GameResources::ResourceSystem::GetResource(GameResources::ResourceType::Diamonds);
    for (int second = 0; second < 14 && !isShown(); second += 2) {
        club.Run(1.9f);
        club.Tap(club.InView(forSale).screen + Vec2{0, 40}); // her face: she only hops
    }
    EXPECT_EQ(hint.Shown().line, "buy_this");
    diamonds->SetCount(0);
    DoAsShown(club, hint, "idle_panel");
    EXPECT_TRUE(World::Find<Game::Characters_UI::Scripts::Panel>()->IsHidden());
}

TEST(WaterClub, WithFourDollsThereTheHandLeadsBackToThemUnlessSheTapsAnotherOne) {
    for (const int dolls : {3, 4}) {
        SCOPED_TRACE(dolls);
        RealClub club(LocationType::WATER_CLUB);
        for (int i = 0; i < dolls; ++i) club.Bring("/Zones/Splash/Entrance");
        const auto card = World::Find<Game::BottomPanel::LoadDollManager>()->characters[0];
        Game::Scripts::CharactersModule::CharacterAvailability::MarkIsCharacterUnlocked(card->Character);
        const auto& hint = *club["/Club/UI/WhatNext/ToDoll"].Get<Game::Tutorial::IdleHint>();
        club.Touch("/Club/UI/Toggle");
        ASSERT_TRUE(club.RunUntil([&] { return bool(hint.Shown().point); }, 15));
        EXPECT_EQ(hint.Shown().line, dolls < 4 ? "lesson_bring_doll" : "idle_panel");
        World::Find<Game::Characters_UI::Scripts::Panel>()->Reveal(*card->object);
        club.Touch(card);
        DoAsShown(club, hint, "lesson_bring_doll");
        EXPECT_EQ(club.Dolls().size(), size_t(dolls + 1));
    }
}

TEST(WaterClub, OnlyATapOnHerPriceBuysADollAndLaterTheHandShowsHerInThePanel) {
    RealClub club(LocationType::WATER_CLUB);
    club.Bring("/Zones/Splash/Entrance"); // else the hand would lead to a new one
    club.Touch("/Club/UI/Toggle");
    const auto card = World::Find<Game::BottomPanel::LoadDollManager>()->characters[0];
    World::Find<Game::Characters_UI::Scripts::Panel>()->Reveal(*card->object);
    const int before = club.Diamonds();
    for (const float lower : {0.f, 8.f, 16.f}) club.Tap(club.InView(card).screen - Vec2{0, lower});
    EXPECT_EQ(club.Diamonds(), before);
    club.Touch(card->object->Find("Price"));
    EXPECT_LT(club.Diamonds(), before);

    club.Touch("/Club/UI/Toggle");
    club.Run(1);
    club.Touch("/Club/UI/Toggle");
    DoAsShown(club, *club["/Club/UI/WhatNext/ToDoll"].Get<Game::Tutorial::IdleHint>(), "lesson_bring_doll");
    EXPECT_FALSE(card->object->IsActive());
    EXPECT_EQ(club.Dolls().size(), 2u);
}

TEST(WaterClub, ADollOnEachOfItsEntrancesBringsThePlayButton) {
    RealClub club(LocationType::WATER_CLUB);
    for (const auto& entrance : World::FindAll<EntryPointController>()) {
        SCOPED_TRACE(entrance->transform->Position().x);
        auto& doll = club.Bring(entrance);
        ASSERT_TRUE(club.Carry(doll, entrance));
        EXPECT_NO_THROW(club.InView("/Club/PlayButton/Holder/Face/Play"));
        club.CarryTo(doll, Vec2(entrance->transform->Position()) + Vec2{3, -1.5f});
    }
}

} // namespace
} // namespace Location::WaterClub
