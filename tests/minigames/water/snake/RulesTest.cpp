#include "Pool.h"
#include "minigames/water/snake/casters/Casters.h"
#include "minigames/water/snake/pool/Floats.h"
#include "minigames/water/snake/snakes/PlayerMoving.h"

using namespace ZudoZizo::Snake;

TEST(SnakeSteering, TurnsAtMostByItsAngle) {
    const Vec2 down{0, -1}, left{-1, 0};
    const std::pair<Vec2, Vec2> cases[] = {
        {{0, 0}, down},    {{1, 0}, down},     {{0.3f, -0.4f}, {0.3f, -0.4f}},
        {{1, 0.2f}, left}, {{-1, 0.2f}, left}, {{0, 1}, left}};
    for (const auto& [requested, taken] : cases)
        EXPECT_LT(Distance(DirectionInAngle(90, down, requested), taken), 1e-4)
            << requested.x << ", " << requested.y;
}

TEST(SnakeLifebuoys, AreFoundBeyondARadiusOrAheadWithinIt) {
    Pool game;
    ObjectSpawner& spawner = game.Rings();
    EXPECT_FALSE(spawner.GetNearestTransform({}, 0));
    spawner.Init(3);
    const auto all = spawner.Lifebuoys();
    all[0]->transform->SetPosition({-1, 0});
    all[1]->transform->SetPosition({5, 0});
    all[2]->transform->SetPosition({0, 8});
    EXPECT_EQ(spawner.GetNearestTransform({}, 5), all[1]);
    EXPECT_EQ(spawner.GetNearestTransform({}, 5, {1, 0}, 90), all[1]);
    EXPECT_EQ(spawner.GetNearestTransform({}, 5, {0, 1}, 90), all[0]);
    EXPECT_FALSE(spawner.GetNearestTransform({}, 4, {1, 0}, 90));
}

TEST(SnakeLifebuoys, OneOutOfATailIsNotReplacedAgain) {
    Pool game;
    game.Rings().IsNeedSwpawn(true);
    game.Rings().Init(2);
    const auto taken = game.Rings().Lifebuoys().front();
    taken->Selected(Character::Lina);
    taken->FreeSwim();
    taken->Selected(Character::Rami);
    EXPECT_EQ(game["/Lifebuoys"].Children().size(), 3u);
    EXPECT_EQ(game.Rings().Lifebuoys().size(), 2u);
}

TEST(SnakeTail, FollowsItsHeadWithinOneFrame) {
    Pool game;
    game.Choose("Duel");
    game.Run(1);
    game.Me().Stop();
    const auto rings = game.Rings().Lifebuoys();
    for (size_t i = 0; i < 3; ++i) {
        rings[i]->Selected(Character::Lina);
        game.Me().AddObjectToTail(rings[i]);
        game.Run(0.7);
        game.Me().CheckPosition();
    }
    game.Me().transform->Move({3, -4});
    game.Me().CheckPosition();
    const auto gap = [&](size_t i) {
        return Distance(rings[i]->transform->Position(), rings[i + 1]->transform->Position());
    };
    EXPECT_GT(gap(0), 1);
    EXPECT_NEAR(gap(0), gap(1), 1e-4);
}

TEST(SnakeCamera, FollowsAsFastAtEveryFrameRateAndKeepsItsLimits) {
    for (const int rate : {30, 60, 120}) {
        Engine::Play game(R"({ "namespace": "ZudoZizo.Snake", "Aim": { "at": [10, 9] },
            "Eye": { "at": [0, 0, -10], "ObserverCamera": { "maxX": 20, "maxY": 2 } } })");
        game.Get<ObserverCamera>("Eye").Init(game["Aim"].transform);
        for (int frame = 0; frame < rate / 10; ++frame) game.Frame(1.0 / rate);
        EXPECT_NEAR(game["Eye"].transform->Position().x, 6.59, 0.01) << rate;
        game.Run(2);
        EXPECT_NEAR(game["Eye"].transform->Position().y, 2, 0.01);
    }
}

TEST(SnakeFloats, ABallIsPushedThroughADollOnlyOnceSheIsSaved) {
    for (const bool isSaved : {false, true}) {
        Engine::Play game(R"({ "namespace": "ZudoZizo.Snake",
            "Ball": { "Body": { "gravityScale": 0 }, "CircleCollider": { "radius": 0.5 }, "Ball": { "ballRb": "." } },
            "Doll": { "at": [3, 0], "BoxCollider": {}, "Doll": { "boxCollider": ".", "lifebuoy": "Ring" },
                      "children": { "Ring": {} } } })");
        game.Get<Doll>("Doll").Saving(isSaved);
        EXPECT_EQ(game["Doll"].FindBelow("Ring")->IsActive(), isSaved);
        game.Get<Ball>("Ball").Impulse({5, 0});
        game.Run(1);
        const float x = game["Ball"].transform->Position().x;
        EXPECT_NEAR(x, isSaved ? 6 : 2, 0.2);
    }
}

TEST(SnakeResults, ARowShowsItsPlaceAmongItsSiblings) {
    Engine::Play game(R"({ "namespace": "ZudoZizo.Snake", "List": { "children": { "First": {}, "Second": {
        "ResultVisualizer": { "ID": "Place", "name": "Name", "score": "Score", "time": "Time" },
        "children": { "Place": { "Label": {} }, "Name": { "Label": {} }, "Score": { "Label": {} }, "Time": { "Label": {} } } } } } })");
    game.Get<ResultVisualizer>("Second").SetResult({"Lina", 12, 75});
    std::string row;
    for (const auto& cell : game["Second"].Children()) row += cell->Get<Engine::Label>()->text + " ";
    EXPECT_EQ(row, "2 Lina 12 75 ");
}

namespace {

constexpr auto feelers = R"({ "namespace": "ZudoZizo.Snake",
    "Near": { "at": [3, 0], "CircleCollider": { "radius": 1 } },
    "Aside": { "at": [5, 1.2], "CircleCollider": { "radius": 1 } },
    "Far": { "at": [8, 0], "CircleCollider": { "radius": 1 } },
    "Ray": { "turn": -90, "scale": 4, "Raycaster2D": { "m_settings": { "from": [0, 0.5, 0], "distance": 10, "maxHits": 4 } } },
    "Circle": { "Circlecaster2D": { "m_updateType": "Frame", "m_sortByDistance": true,
                                    "m_settings": { "direction": [2, 0], "distance": 10, "radius": 0.5, "maxHits": 2 } } },
    "Idle": { "Raycaster2D": { "m_updateType": "None", "m_settings": { "direction": [1, 0], "distance": 10 } } } })";

struct Check : IRaycast2DCheck {
    Check(int order, bool goesOn, std::string& heard) : order(order), goesOn(goesOn), heard(heard) {}
    int Order() const override { return order; }
    bool Execute(std::span<const Engine::RayHit>) override {
        heard += Text(order);
        return goesOn;
    }

    int order;
    bool goesOn;
    std::string& heard;
};

} // namespace

TEST(Casters, KeepWhatLiesOnTheirWay) {
    Engine::Play game(feelers);
    game.Run(0.1);
    const Caster2D& ray = game.Get<Caster2D>("Ray");
    EXPECT_EQ(ray.HitCount(), 2);
    EXPECT_NEAR(ray.GetHit(0).distance, 1.5, 0.02) << "its turn counts, its scale does not";
    EXPECT_FALSE(ray.GetHit(2).collider);
    EXPECT_FALSE(ray.GetHit(-1).collider);

    const Caster2D& circle = game.Get<Caster2D>("Circle");
    ASSERT_EQ(circle.HitCount(), 2);
    EXPECT_EQ(circle.GetHit(1).collider->object->name, "Aside");
    EXPECT_TRUE(circle.IsCastedThisFrame());
    EXPECT_EQ(game.Get<Caster2D>("Idle").HitCount(), 0);
    EXPECT_FALSE(game.Get<Caster2D>("Idle").IsCastedThisFrame());
}

TEST(Casters, AskTheirChecksInOrderUntilOneSaysNo) {
    std::string heard;
    Check last(3, true, heard), ending(2, false, heard), first(1, true, heard), twin(1, false, heard);
    Engine::Play game(feelers);
    Caster2D& caster = game.Get<Caster2D>("Circle");
    for (Check* check : {&last, &ending, &first, &twin}) caster.AddCheck(*check);
    game.Frame();
    caster.RemoveCheck(ending);
    game.Frame();
    EXPECT_EQ(heard, "1213");
}
