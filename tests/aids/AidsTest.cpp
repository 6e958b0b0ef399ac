// What all other tests play with has to work itself.

#include "Hand.h"
#include "RealClub.h"
#include "TemporaryFolder.h"
#include "characters/dolls/CharacterTransferInfo.h"
#include "engine/tween/Tween.h"
#include "location/core/Places.h"
#include "location/core/doll/PersonageActivity.h"

using namespace Engine;
using Location::RealClub;

TEST(Opening, BringsItsOwnStore) {
    {
        Play game({.scene = "Map", .store = {{"ResourceCount-Diamonds", 40}}});
        EXPECT_EQ(RealClub::Diamonds(), 40);
        game.Touch("Sport");
        EXPECT_TRUE(game.RunUntilScene("SportClubLocation"));
    }
    {
        Play game({.scene = "Map", .keepsStore = true});
        EXPECT_EQ(RealClub::Diamonds(), 40);
    }
    Play game({.scene = "Map"});
    EXPECT_EQ(RealClub::Diamonds(), 100);
}

TEST(Opening, IsFilmedOnRequest) {
    TemporaryFolder film;
    Play game;
    setenv("FOURCLUBS_FILM", film.path.c_str(), 1);
    game.Run(5);
    unsetenv("FOURCLUBS_FILM");
    EXPECT_EQ(film.Count(), 2u);
    EXPECT_TRUE(exists(film / "Opening.IsFilmedOnRequest-0002.png"));
}

TEST(InView, WaitsForWhatComesIn) {
    Play game(R"({ "Camera": { "Camera": {} }, "Ball": { "at": [-30, 0] } })");
    Tween::Move(game["Ball"].transform, {0, 0}, 2).Ease(Ease::Linear);
    EXPECT_NEAR(game.InView("Ball").screen.x, 640, 1);
    EXPECT_THROW(game.InView("Nothing"), std::runtime_error);
}

TEST(ClumsyHand, IsLateAndBeside) {
    Play game;
    Hand hand = Hand::Clumsy(game, 3);
    const auto finger = [] { return Fingers::Find(1)->position; };
    hand.Press({300, 300});
    EXPECT_NEAR(game.Played(), 0.5, 0.02);
    const Vec2 first = finger();
    EXPECT_NEAR(Distance(first, Vec2(300, 300)), 40, 0.01);
    for (int frame = 0; frame < 30; ++frame) hand.Steer({500, 300});
    EXPECT_EQ(finger(), first);
    hand.Steer({700, 300});
    EXPECT_NEAR(finger().x - first.x, 200, 0.01);
}

template <class T> static std::vector<Ref<T>> FromLeftToRight() {
    auto all = World::FindAll<T>();
    std::ranges::stable_sort(all, {}, [](const Ref<T>& one) { return one->transform->Position().x; });
    return all;
}

TEST(RealClub, CarriesFromOneEndToTheOther) {
    RealClub club(LocationType::SPORT_CLUB);
    EXPECT_TRUE(club.Dolls().empty());
    const auto chairs = FromLeftToRight<Location::ChairTaker>();
    auto& ana = club.Bring(chairs.back());
    ASSERT_GT(Distance(ana.transform->Position(), chairs.front()->transform->Position()), 40);
    EXPECT_TRUE(club.Carry(ana, chairs.front()));
    EXPECT_TRUE(ana.IsOnTaker());

    auto sodas = FromLeftToRight<Location::MovableActivity>();
    std::erase_if(sodas, [](const auto& thing) { return thing->activityType != ActivityType::DRINK_SODA; });
    EXPECT_TRUE(club.Carry(sodas.back(), ana));

    club.CarryTo(ana, {-60, -2});
    EXPECT_NEAR(ana.transform->Position().x, -60, 3);
}
