#include "bake/Moves.h"

#include "TemporaryFolder.h"
#include "bake/Work.h"
#include "engine/skeleton/AnimationState.h"

#include <gmock/gmock.h>

using namespace Engine;
using testing::ElementsAre;

namespace {

/// A body with two arms that hang from its sides, and the moves of a text.
class Dancer {
public:
    explicit Dancer(const std::string& moves, const std::string& poses = "{}") {
        rig->views = {"front", "3_4"};
        for (const char* name : {"body", "arm_l", "arm_r"}) {
            rig->bones.push_back({name, rig->bones.empty() ? -1 : 0});
            rig->slots.push_back({name, int(rig->slots.size()), name});
        }
        for (auto& orders : rig->orders)
            for (int arms = 0; arms < Bake::armOrders; ++arms) orders.push_back({0, 1, 2});
        TemporaryFolder folder;
        folder.Write("moves.json", moves);
        folder.Write("poses.json", poses);
        Bake::AddMoves(*rig, Bake::FilesIn(folder.path, ".json"), Bake::Facing::Mirrored, false);
        rig->Finish();
    }

    /// Where a bone stands and how it is turned, from the front (0) or the side (1).
    BonePose At(const char* bone, float time, int view = 0, const char* move = "move") const {
        BonePose pose;
        const RigAnimation* animation = rig->FindAnimation(move);
        if (!animation) return {{-1000, -1000}};
        for (const auto& curve : animation->curves[view]) {
            if (curve.bone != rig->FindBone(bone)) continue;
            Vec2 value = curve.At(time);
            if (curve.channel == RigAnimation::Channel::Turn)
                pose.turn = value.x;
            else if (curve.channel == RigAnimation::Channel::Move)
                pose.at = value;
            else
                pose.scale = value;
        }
        return pose;
    }

    std::shared_ptr<Rig> rig = std::make_shared<Rig>();
};

} // namespace

TEST(DollMoves, EasesLeadFromKeyToKey) {
    struct Case {
        const char* ease;
        float quarter, half;
    } cases[] = {
        {"linear", 25, 50},      {"in", 6.25f, 25}, {"out", 43.75f, 75},
        {"smooth", 15.625f, 50}, {"hold", 0, 0},    {"back", 81.74f, 108.77f},
    };
    for (const Case& c : cases) {
        Dancer dancer(Text(R"({ "move": { "length": 2, "keys": { "0.5": { "body": 0, "ease": ")", c.ease,
                           R"(" }, "1.5": { "body": 100 } } } })"));
        EXPECT_NEAR(dancer.At("body", 0.2f).turn, 0, 1e-3) << c.ease;
        EXPECT_NEAR(dancer.At("body", 0.75f).turn, c.quarter, 0.05) << c.ease;
        EXPECT_NEAR(dancer.At("body", 1).turn, c.half, 0.05) << c.ease;
        EXPECT_NEAR(dancer.At("body", 1.9f).turn, 100, 1e-3) << c.ease;
    }
}

TEST(DollMoves, ALoopRunsOnOverItsSeam) {
    Dancer dancer(R"({ "move": { "length": 2, "loop": true, "keys": {
        "0.5": { "body": 0, "ease": "linear" }, "1.5": { "body": 100, "ease": "linear" } } } })");
    EXPECT_NEAR(dancer.At("body", 0).turn, 50, 1e-3);
    EXPECT_NEAR(dancer.At("body", 2).turn, 50, 1e-3);
    EXPECT_NEAR(dancer.At("body", 1).turn, 50, 1e-3);
    EXPECT_NEAR(dancer.At("body", 1.75f).turn, 75, 1e-3);
}

TEST(DollMoves, TurnsWithTheDollToItsLeft) {
    Dancer dancer(R"({ "move": { "length": 1, "keys": { "0": { "pose": "reach", "arm_l.x": 50 } } } })",
                  R"({ "reach": { "arm_l": [30, 60], "arm_l.x": 7, "arm_l.y": -20, "body.sy": 1.5 } })");
    EXPECT_EQ(dancer.At("arm_l", 0).turn, 30);
    EXPECT_EQ(dancer.At("arm_l", 0, 1).turn, 60);
    EXPECT_NEAR(dancer.At("arm_l", 0).at.x, -0.5f, 1e-5);
    EXPECT_NEAR(dancer.At("arm_l", 0).at.y, 0.2f, 1e-5);
    EXPECT_EQ(dancer.At("body", 0).scale, (Vec2{1, 1.5f}));
}

TEST(DollMoves, MovesPlayAlong) {
    Dancer dancer(R"({
        "sway": { "length": 1.1, "loop": true, "part": true, "keys": {
            "0": { "arm_l": 10, "body.sx": 1.2, "show": { "arm_l": "open" }, "ease": "linear" }, "0.55": { "arm_l": 30, "ease": "linear" } } },
        "move": { "length": 2, "loop": true, "with": [ "sway", { "move": "sway", "at": 0.5, "amount": 0.5, "swap": true } ],
            "keys": { "0": { "arm_l": 100 }, "0.1": { "over": ["r"], "event": "clap" } } } })");
    EXPECT_EQ(dancer.rig->FindAnimation("sway"), nullptr);
    // Two runs of 1 s each, on top of the own 100 degrees.
    EXPECT_NEAR(dancer.At("arm_l", 0.5f).turn, 130, 1e-3);
    EXPECT_NEAR(dancer.At("arm_l", 1.25f).turn, 120, 1e-3);
    // The other arm is a mirror image from the front only, half as strong and half a second later.
    EXPECT_NEAR(dancer.At("arm_r", 1).turn, -15, 1e-3);
    EXPECT_NEAR(dancer.At("arm_r", 1, 1).turn, 15, 1e-3);
    EXPECT_NEAR(dancer.At("body", 1).scale.x, 1.2f * 1.1f, 1e-3);

    const RigAnimation& move = *dancer.rig->FindAnimation("move");
    std::vector<std::string> shows;
    for (const auto& show : move.shows) shows.push_back(Text(show.time, " ", show.placeholder));
    EXPECT_THAT(shows, ElementsAre("0 arm_r.open", "0 arm_l.open", "0.5 arm_r.open", "1 arm_l.open",
                                   "1.5 arm_r.open"));
    ASSERT_EQ(move.orders.size(), 2u);
    EXPECT_EQ(move.orders[0].order, Bake::RightOver);
    EXPECT_EQ(move.events[0].name, "clap");
}

TEST(DollMoves, AFaultCostsOneMove) {
    Dancer dancer(R"({
        "move": { "length": 1, "keys": { "0": { "body": 5 } } },
        "typo": { "length": 1, "keys": { "0": { "boddy": 5 } } },
        "late": { "length": 1, "keys": { "2": { "body": 5 } } },
        "silent": { "length": 1, "keys": { "0": { "over": ["left"] } } },
        "circle": { "length": 1, "with": ["circle"] },
        "endless": { "length": -1 } })");
    EXPECT_EQ(dancer.rig->animations.size(), 1u);
    EXPECT_EQ(dancer.At("body", 0.5f).turn, 5);
}

TEST(DollMoves, AFaultIsToldOnceAndNotByEachMoveThatUsesIt) {
    const char* moves = R"({ "a": { "length": 1, "keys": { "0": { "pose": "up" } } },
        "b": { "length": 1, "keys": { "0": { "pose": "up" } } } })";
    for (const char* poses : {R"({ "up": { "boddy": 5 } })", R"({ "up": { "body": ["5", 6] } })",
                              R"({ "up": { "pose": "up" } })", R"({ "up": )"}) {
        const int before = Bake::Warnings();
        Dancer dancer(moves, poses);
        EXPECT_EQ(Bake::Warnings() - before, 1) << poses;
    }
    const int before = Bake::Warnings();
    Dancer dancer(
        R"({ "a": { "length": 1, "with": "c" }, "b": { "length": 1, "with": "c" }, "c": { "length": -1 } })");
    EXPECT_EQ(Bake::Warnings() - before, 1);
    EXPECT_EQ(dancer.rig->animations.size(), 2u);
}
