#include <gtest/gtest.h>

#include "EndPanel.h"
#include "Fairness.h"
#include "Race.h"
#include "RealClub.h"
#include "characters/looks/SkinVariantSetter.h"
#include "engine/physics/Physics.h"
#include "engine/ui/Label.h"
#include "minigames/water/slide/bonuses/Diamonds.h"
#include "minigames/water/slide/view/FollowSmoothCamera.h"

namespace Game::WaterSlide {

using Engine::Hand;
namespace Preferences = Engine::Preferences;

TEST(WaterSlide, WhoTakesTheArrowsWinsAndIsPaidOnce) {
    Race race(0);
    ASSERT_TRUE(race.Chase(Hand(race), {"Boost"}));
    EXPECT_TRUE(race.IsWon());
    const int collected = race.Collected();
    EXPECT_GT(collected, 0);
    EXPECT_EQ(race.Get<Engine::Label>("/UI/Canvas/Safe/Counter/Label").text, Text(collected));
    EXPECT_EQ(Diamonds(), collected);

    EXPECT_TRUE(OpenTreasureAndLeave(race, "WaterClubLocation"));
    EXPECT_EQ(Diamonds(), 2 * collected); // with the treasure
}

TEST(WaterSlide, WhoPlaysInEveryWhirlpoolLosesButKeepsHerDiamonds) {
    Race race(1);
    ASSERT_TRUE(race.Chase(Hand(race), {"Whirlpool", "Fountain", "Lilies"}));
    EXPECT_TRUE(race.IsLost());
    EXPECT_GT(race.Collected(), 0);
    EXPECT_EQ(Diamonds(), race.Collected());
}

TEST(WaterSlide, TheLineThrowsConfettiForTheFirstAndTakesTheControlsAway) {
    for (const bool isFirst : {true, false}) {
        SCOPED_TRACE(isFirst);
        Race race(0);
        const auto& confetti = race.Get<Engine::Particles>("Confetti");
        if (!isFirst) {
            race["Rival"].transform->SetPosition(race.At("Finish") + Vec2{-9, 0});
            ASSERT_TRUE(race.RunUntil([&] { return race.State() == GameState::Completed; }));
        }
        race["Player"].transform->SetPosition(race.At("Finish") + Vec2{-9, 0});
        ASSERT_TRUE(race.RunUntil([&] { return race.At("Player").x > race.At("Finish").x - 6; }));
        EXPECT_EQ(confetti.Count(), 0);
        EXPECT_TRUE(race["Jump"].IsShown());
        race.Run(1);
        EXPECT_EQ(confetti.Count() > 50, isFirst);
        for (const char* control : {Race::stick, "Jump"})
            EXPECT_FALSE(World::FindObject(control)) << control << " would hide who waits in the basin";
    }
}

TEST(WaterSlide, WhoNeverSteersMissesMostDiamonds) {
    for (const int track : {0, 1, 2}) {
        Race race(track);
        EXPECT_TRUE(race.RunUntil([&] { return race.IsOverTheLine("Player"); }, 150));
        EXPECT_LT(race.Collected(), 20) << "track " << track << " has about fifty";
    }
}

TEST(WaterSlide, AFingerOnTheSlideSteersNothingAndBringsTheHand) {
    const auto placeAfter = [](bool touches) {
        Race race(0);
        const auto& hint = *World::FindAll<Tutorial::IdleHint>().at(0);
        int shown = 0;
        for (int tries = 0; tries < 20; ++tries) {
            touches ? race.Press(Engine::Spot("Player").screen + Vec2(80, 80)) : race.Frame();
            race.Run(tries % 2 ? 0.05 : 0.9);
            shown += bool(hint.Shown().point);
            touches ? race.Release() : race.Frame();
        }
        if (touches) EXPECT_GE(shown, 8);
        return race.At("Player");
    };
    EXPECT_LT(Distance(placeAfter(true), placeAfter(false)), 0.1);
}

TEST(WaterSlide, AThumbThatHasWaitedForTheStickSteers) {
    const auto placeAfter = [](float push) {
        Engine::Play game({.scene = "WaterSlide", .store = {{TracksProvider::trackIndexKey, 0}}});
        RacePlayer racer(game);
        const Vec2 stick = Engine::Spot(RacePlayer::stick).screen;
        game.Press(stick);
        game.Run(1);
        game.Press({1140, 130}, 2); // for the jumps
        racer.AwaitStart();
        game.Move(stick + Vec2{0, push});
        game.Run(1);
        return racer.At("Player").y;
    };
    EXPECT_GT(placeAfter(20), placeAfter(0) + 0.5f);
}

TEST(WaterSlide, WhoOnlyDriftsIsShownWhatHelpsNow) {
    const struct {
        int track;
        const char *control, *to; ///< that the hand shows first
    } cases[]{{0, Race::stick, "Up"}, {1, "Jump", nullptr}};
    for (const auto& [track, control, to] : cases) {
        SCOPED_TRACE(control);
        Race race(track);
        const auto& hint = *World::FindAll<Tutorial::IdleHint>().at(0);
        race.Run(3);
        EXPECT_FALSE(hint.Shown().point) << "she may look first";
        ASSERT_TRUE(race.RunUntil([&] { return bool(hint.Shown().point); }, 1));
        EXPECT_EQ(hint.Shown().point->object->name, control);
        EXPECT_EQ(race["Finger"].layer, race[control].layer) << "one camera shows both";
        if (to) EXPECT_EQ(hint.Shown().to->object->name, to) << "there the diamonds are";
        race.Drag(control, to ? to : control);
        EXPECT_TRUE(race.RunUntil([&] { return bool(hint.Shown().point); }, 2)) << "she follows the hand";
    }
}

/// Another part of the slide crosses over hers.
TEST(WaterSlide, TheHandLeadsHerToDiamondsOnHerOwnLevelOnly) {
    Race race(2);
    const auto& hint = *World::FindAll<Tutorial::IdleHint>().at(0);
    const auto& racer = race.Get<Rigidbody2DVelocityMovement>("Player");
    const auto isAhead = [&](const auto& diamond) {
        const Vec2 seen = racer.Seen(diamond->transform->Position());
        return seen.x > 0 && seen.x < 13 && std::abs(seen.y) < 7;
    };
    Ref<Transform> shown;
    int ways = 0;
    while (!race.IsOverTheLine("Player") && race.Played() < 150) {
        race.Frame();
        if (std::exchange(shown, hint.Shown().to) == hint.Shown().to || !hint.Shown().to) continue;
        ++ways;
        EXPECT_TRUE(std::ranges::any_of(race["Player"].Parent()->GetAllBelow<DiamondCollectable>(), isAhead))
            << race.At("Player").x;
    }
    EXPECT_GT(ways, 5);
}

TEST(WaterSlide, WhoJumpsWhenTheHandShowsItClearsTheObstacle) {
    Race race(1);
    const auto& hint = *World::FindAll<Tutorial::IdleHint>().at(0);
    ASSERT_TRUE(race.RunUntil([&] { return bool(hint.Shown().point); }));
    race.Run(0.4);
    race.Tap("Jump");
    EXPECT_FALSE(hint.Shown().point);
    const auto& moves = race.Get<AnimationStateMachine>("Player");
    EXPECT_FALSE(race.RunUntil([&] { return moves.IsIn<SpeedDownState>(); }, 2)) << "by the lilies";
}

TEST(WaterSlide, NoTrackHoldsARacerWhoLeansOnAWallAndJumps) {
    for (const int track : {0, 1, 2})
        for (const Vec2 push : {Vec2(1, 1), Vec2(-1, -1)}) {
            SCOPED_TRACE(Text("track ", track, ", stick ", push.x));
            Race race(track);
            const Vec2 middle = Engine::Spot(Race::stick).screen;
            race.Press(middle);
            race.Move(middle + push * Race::fullPush);
            while (!race.IsOverTheLine("Player") && race.Played() < 150) {
                race.Run(2.5);
                if (!race.IsOverTheLine("Player")) race.Tap("Jump", 2);
            }
            EXPECT_TRUE(race.RunUntil([&] { return race.IsOverTheLine("Rival"); }));
            race.Run(6);
            for (const char* racer : {"Player", "Rival"}) {
                EXPECT_LT(Distance(race.At(racer), race.At("Finish") + Vec2(5, 0)), 6)
                    << racer << " rests in the basin";
                EXPECT_GT(race[racer].Find("Look")->transform->Scale().x, 0) << racer << " looks ahead";
            }
        }
}

TEST(WaterSlide, TheTracksComeInTurnAndADamagedNumberGivesTheFirst) {
    const struct {
        std::variant<int, std::string> saved;
        const char* track;
        int next;
        const char* kept;
    } cases[]{{1, "Track1", 2, ""},
              {2, "Track2", 0, ""},
              {3, "Track0", 1, "3"},
              {-1, "Track0", 1, "-1"},
              {"two", "Track0", 1, "two"}};
    for (const auto& [saved, track, next, kept] : cases) {
        Race race(saved);
        EXPECT_TRUE(World::FindObject(track)) << track;
        EXPECT_EQ(Preferences::GetInt(TracksProvider::trackIndexKey), next);
        EXPECT_EQ(Preferences::GetString("WaterSlide_tracks.damaged"), kept);
    }
}

TEST(WaterSlide, ASecondDamagedNumberLeavesTheFirstOneKept) {
    Race race(std::string("two"));
    Preferences::SetString(TracksProvider::trackIndexKey, "three");
    World::FindAll<TracksProvider>().at(0)->GetTrackPrefab();
    EXPECT_EQ(Preferences::GetString("WaterSlide_tracks.damaged"), "two");
    EXPECT_EQ(Preferences::GetString("WaterSlide_tracks.damaged2"), "three");
}

TEST(WaterSlide, TheCameraStaysWithThePlayer) {
    Race race(0);
    race.Get<Engine::Body>("Player").SetEnabled(false); // she stays where she is put
    const Vec2 place{150, 40};
    race.Get<Transform>("Player").SetPosition(place);
    race.Run(2);
    const auto& follower = race.Get<FollowSmoothCamera>("/Frame/Camera");
    EXPECT_LT(Distance(race.At("/Frame/Camera"), place + Vec2(follower.offset)), 0.01f);
}

/// Also where the slide turns back or crosses itself.
TEST(WaterSlide, NoMarkerRunsBackAndWhereOneStandsBothRacersWereAtOnePlace) {
    for (const int track : {0, 1, 2}) {
        SCOPED_TRACE(Text("track ", track));
        Race race(track);
        struct {
            const char *name, *marker;
            float mark = -180;
        } racers[]{{"Player", "Her"}, {"Rival", "Other"}};
        std::map<int, Vec2> places; // by the mark, of who came there first
        while (!race.IsOverTheLine("Player") && race.Played() < 150) {
            race.Run(0.1);
            for (auto& racer : racers) {
                const std::string marker = Text("/UI/Canvas/Safe/Progress/", racer.marker);
                const float mark = race.Get<Engine::Rectangle>(marker).AnchoredPosition().x;
                EXPECT_GE(mark, std::exchange(racer.mark, mark));
                const Vec2 first = places.try_emplace(int(mark / 4), race.At(racer.name)).first->second;
                EXPECT_LT(Distance(first, race.At(racer.name)), 12) << mark;
            }
        }
        EXPECT_GT(racers[0].mark, 178);
    }
}

TEST(WaterSlide, NobodyRacesAgainstHerself) {
    using Scripts::CharactersModule::SkinVariantSetter;
    Race race(0, 7, "Rami");
    EXPECT_EQ(race["Rival"].GetBelow<SkinVariantSetter>()->Character(),
              Scripts::CharactersModule::Character::Sanna);
}

TEST(WaterSlide, LeftInMidJumpAllLayersMeetAgain) {
    Race race(0);
    race.Tap("Jump");
    ASSERT_FALSE(Engine::Physics::DoLayersMeet(Layers::Player(), Layers::Bonus()));
    race.Get<Engine::WorldSkeleton>("/Player/Look/Doll").frozen = true; // she stays in the air
    race.Tap("/Frame/Exit/Safe/Back");
    ASSERT_TRUE(race.RunUntilScene("WaterClubLocation"));
    for (const int layer : {Layers::Enemy(), Layers::Bonus(), Layers::Obstacle()})
        EXPECT_TRUE(Engine::Physics::DoLayersMeet(Layers::Player(), layer));
    EXPECT_EQ(Diamonds(), 0);
}

TEST(WaterSlideEntrance, LeadsToTheRace) {
    Location::RealClub club(LocationType::WATER_CLUB);
    auto& ana = club.Bring("/Zones/Slides/Entrance");
    ASSERT_TRUE(club.Carry(ana, "/Zones/Slides/Entrance"));
    club.Touch("/Club/PlayButton/Holder/Face");
    EXPECT_TRUE(club.RunUntilScene("WaterSlide"));
}

TEST(WaterSlide, DISABLED_Fairness) {
    Engine::Fairness fairness;
    const auto tryOut = [&](const char* player, const std::function<void(Race&, int seed)>& play) {
        return fairness.Try(player, [&](int seed) {
            Race race(seed % 3, seed);
            const double start = race.Played();
            play(race, seed);
            return Engine::Fairness::Match{Race::IsWon(), race.Played() - start, Diamonds()};
        });
    };
    const std::vector<std::string> arrows{"Boost"}, allThatShines{"Boost", "Diamond", "BigDiamond"};
    tryOut("exact", [&](Race& race, int) { race.Chase(Hand(race), arrows); });
    const auto clumsy =
        tryOut("clumsy", [&](Race& race, int seed) { race.Chase(Hand::Clumsy(race, seed), arrows); });
    const auto chasing = tryOut("chasing", [&](Race& race, int) { race.Chase(Hand(race), allThatShines); });
    tryOut("hasty", [](Race& race, int seed) { race.Fidget(seed); });
    const auto idle = tryOut(
        "idle", [](Race& race, int) { race.RunUntil([] { return Race::IsWon() || Race::IsLost(); }, 180); });
    EXPECT_GE(chasing.wins, 8);
    EXPECT_LE(idle.diamonds, std::min(chasing.diamonds, clumsy.diamonds));
}

} // namespace Game::WaterSlide
