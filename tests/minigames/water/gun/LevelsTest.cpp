#include "minigames/water/gun/Levels.h"

#include "Play.h"

namespace Game::WaterClub::WaterGun::Scripts {
namespace {

constexpr const char* range = R"({ "namespace": "Game.WaterClub.WaterGun",
    "Factory": { "TargetsFactory": { "targetPrefabs": ["@WaterGun/Target", "@WaterGun/Duck", "@WaterGun/Bomb"] } },
    "A": { "at": [0, 1], "TargetSpawnInfo": { "sortingOrder": 7 } },
    "B": { "at": [0, 2], "TargetSpawnInfo": { "possibleTargets": ["Bomb"] } },
    "End": { "at": [4, 0] },
    "Line": { "LineMovementTargetsLevel": { "targetSpawnInfos": ["/A", "/B", "/A"], "endPoint": "/End", "spawnDelay": 1, "targetMoveSpeed": 2 } },
    "Empty": { "LineMovementTargetsLevel": { "endPoint": "/End" } },
    "Endless": { "EndlessLineMovementTargetsLevel": { "targetSpawnInfo": "/A", "endPoint": "/End" } },
    "PopUp": { "LineNoMovementTargetsLevel": { "targetSpawnInfos": ["/A", "/B"] } },
    "Both": { "MultipleParallelTargetsLevel": { "targetsLevels": ["/Line", "/PopUp"] } },
    "BothEndless": { "MultipleParallelTargetsLevel": { "targetsLevels": ["/PopUp", "/Endless"] } }
})";

struct Referee : Engine::Tracked, IHittableDestroyHandler {
    std::vector<TargetType> hits;
    int completions = 0;

    void Handle(Vec3, TargetType targetType) override { hits.push_back(targetType); }
};

struct Level : Engine::Play {
    Referee referee;
    TargetsLevel& level;

    explicit Level(const char* name) : Play(range), level(Get<TargetsLevel>(name)) {
        level.Initialize(World::Find<TargetsFactory>(), &referee);
        level.OnCompleted.Add(&referee, [this] { ++referee.completions; });
        level.ActivateLevel();
    }
    static void HitAll() {
        for (const auto& target : World::FindAll<Target>()) target->OnHit();
    }
};

TEST(GunLevels, CompleteWhenTheirLastTargetIsGoneAndCanBePlayedAgain) {
    for (const auto& [name, seconds] : {std::pair{"Line", 5.}, {"PopUp", 4.}, {"Both", 5.}}) {
        Level game(name);
        for (int round = 1; round <= 2; ++round) {
            game.Run(seconds - 0.2);
            EXPECT_EQ(game.referee.completions, round - 1) << name;
            game.Run(0.4);
            EXPECT_EQ(game.referee.completions, round) << name;
            EXPECT_TRUE(World::FindAll<Target>().empty()) << name;
            game.level.ActivateLevel();
        }
    }
}

TEST(GunLevels, SomeNeverComplete) {
    for (const auto& [name, hasTargets] :
         {std::pair{"Empty", false}, {"Endless", true}, {"BothEndless", true}}) {
        Level game(name);
        game.Run(15);
        EXPECT_EQ(game.referee.completions, 0) << name;
        EXPECT_EQ(!World::FindAll<Target>().empty(), hasTargets) << name;
    }
}

TEST(GunLevels, TargetsThatWereHitCountOnce) {
    Level game("Line");
    const auto isOver = [&] {
        Level::HitAll();
        return game.referee.completions > 0;
    };
    EXPECT_TRUE(game.RunUntil(isOver, 3.3));
    using enum TargetType;
    EXPECT_EQ(game.referee.hits, (std::vector{Default, Bomb, Default}));
}

TEST(GunLevels, PopUpTargetsCanBeHitFromWhenTheyStandUntilTheyAreGone) {
    Level game("PopUp");
    game.Run(0.15);
    Level::HitAll();
    EXPECT_TRUE(game.referee.hits.empty());
    game.Run(0.2);
    Level::HitAll();
    EXPECT_EQ(game.referee.hits, std::vector{TargetType::Default});

    game.Run(3);
    const auto sinking = World::Find<Target>();
    EXPECT_NEAR(sinking->transform->Position().y, 2, 0.001);
    EXPECT_LT(sinking->transform->Scale().y, 1);
    Level::HitAll();
    EXPECT_EQ(game.referee.hits.size(), 2u);
}

} // namespace
} // namespace Game::WaterClub::WaterGun::Scripts
