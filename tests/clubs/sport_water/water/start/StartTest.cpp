#include "RealClub.h"

#include "clubs/sport_water/EntranceInvitation.h"
#include "clubs/sport_water/SportClubTutorial.h"
#include "engine/device/Preferences.h"
#include "engine/device/Screen.h"
#include "framework/audio/AudioController.h"
#include "location/core/entrances/EntryPointController.h"
#include "location/core/scene/ClubLessons.h"
#include "location/life/rewards/balls/BallController.h"
#include "metagame/tutorials/NewDollLesson.h"

namespace Location::WaterClub {
namespace {

using Engine::Screen;

constexpr auto waterClub = "WaterClubLocation";

bool IsGreeting() { return KOZ::AudioController::IsSoundPlaying("variduv_72", KOZ::StreamGroup::VOICE); }

struct WaterClubOnScreen : testing::TestWithParam<std::pair<int, int>> {
    WaterClubOnScreen() { Screen::Resize(GetParam().first, GetParam().second); }
    ~WaterClubOnScreen() override { Screen::Resize(1280, 720); }
};

TEST_P(WaterClubOnScreen, TheLessonLeadsToANewDollAndBringsDollsAndBallsForTheNextVisit) {
    {
        Engine::Play game({.scene = waterClub});
        EXPECT_TRUE(IsGreeting());
        EXPECT_FALSE(World::Find<PersonageController>() || World::Find<BallController>());
        auto& lesson = *World::Find<SportClubTutorial>();
        for (size_t step = 0; step < lesson.steps.size(); ++step) {
            ASSERT_TRUE(game.RunUntil([&] { return lesson.InStep(); })) << step;
            game.Run(1);
            ASSERT_FALSE(Engine::Preferences::Has(ClubLessons::inWaterClub));
            game.Tap(Vec2(Engine::Camera::Main()->WorldToScreen(lesson.steps[step].Point->Position())));
        }
        EXPECT_TRUE(game.RunUntil([] { return Engine::Preferences::Has(ClubLessons::inWaterClub); }, 3));
        EXPECT_TRUE(
            game.RunUntil([] { return KOZ::AudioController::IsSoundPlaying("lesson_bring_doll"); }, 6));
        const auto& hint = *World::Find<Game::Tutorial::NewDollLesson>();
        ASSERT_TRUE(hint.GetFinger()->IsShown());
        game.Drag(game.InView(hint.steps[0].Point), game.InView(hint.steps[0].MoveToPoint));
        EXPECT_EQ(World::FindAll<PersonageController>().size(), 1u);
        EXPECT_TRUE(hint.IsComplete());
        const auto& invitation = *World::Find<EntranceInvitation>()->Get<Game::Tutorial::IdleHint>();
        ASSERT_TRUE(game.RunUntil([&] { return bool(invitation.Shown().point); }, 40)) << "and now?";
        EXPECT_TRUE(game.RunUntil([] { return KOZ::AudioController::IsSoundPlaying("lesson_play"); }, 1));
        const Ref<Transform> her = invitation.Shown().point;
        game.Drag(game.InView(her), game.InView(invitation.Shown().to));
        EXPECT_TRUE(Engine::Preferences::Has(ClubLessons::playingInWaterClub));
        game.InView("/Club/PlayButton/Holder/Face/Play");
        game.Drag(game.InView(her), game.InView(her).screen - Vec2{300, 60}); // another time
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

TEST(WaterClub, ADollOnEachOfItsFiveEntrancesBringsThePlayButton) {
    RealClub club(LocationType::WATER_CLUB);
    const auto entrances = World::FindAll<EntryPointController>();
    EXPECT_EQ(entrances.size(), 5u);
    for (const auto& entrance : entrances) {
        SCOPED_TRACE(entrance->transform->Position().x);
        auto& doll = club.Bring(entrance);
        ASSERT_TRUE(club.Carry(doll, entrance));
        EXPECT_NO_THROW(club.InView("/Club/PlayButton/Holder/Face/Play"));
        club.CarryTo(doll, Vec2(entrance->transform->Position()) + Vec2{3, -1.5f});
    }
}

} // namespace
} // namespace Location::WaterClub
