#include "engine/device/Screen.h"
#include "engine/draw/Drawing.h"
#include "engine/skeleton/BoneFollower.h"
#include "engine/skeleton/UiSkeleton.h"
#include "engine/skeleton/WorldSkeleton.h"

#include "Play.h"
#include "TemporaryFolder.h"

#include <gmock/gmock.h>

using namespace Engine;

namespace {

constexpr const char* armText = R"(rig 1
views front
mix 0
bone body - 0 1 0 1 1
bone hand 0 2 0 90 1 1
slot glove 1 glove
slot shirt 0 shirt
picture dolls/gloves/mitten
picture dolls/shirts/plain
skin gloves -
entry 0 glove glove 0
skin all -
entry 0 glove glove 0
entry 1 shirt shirt 1
animation wave 1
key 0 1 turn 0 -90 0
animation rest 2
)";

/// The skeleton files "arm" and "broken".
class DollInScene : public testing::Test {
protected:
    DollInScene() {
        folder.Write("skeletons/arm.txt", armText);
        folder.Write("skeletons/broken.txt", "rig 1\nbone");
        Content::SetFolders({folder.path});
    }
    ~DollInScene() override { Content::SetFolders({"content", "build/content"}); }

    TemporaryFolder folder;
};

void ExpectNear(Vec3 is, Vec3 wanted) {
    EXPECT_LT(Distance(is, wanted), 1e-3) << is.x << " " << is.y << " " << is.z;
}

} // namespace

TEST_F(DollInScene, PlaysWhatTheSceneSays) {
    Play game(R"({ "Doll": { "WorldSkeleton": { "data": "arm", "skin": "gloves", "animation": "wave" } } })");
    auto& doll = game.Get<WorldSkeleton>("Doll");
    game.Run(0.5);
    EXPECT_EQ(doll.Playing(), "wave");
    EXPECT_NEAR(doll.GetAnimations().Current(0)->Time(), 0.5f, 0.02f);
    EXPECT_NEAR(doll.Posed().PlaceOf(1).Turn(), 0, 1e-3);
    EXPECT_EQ(doll.GetSkeleton().Shown(0)->attachment, "glove");
    doll.frozen = true;
    game.Run(0.3);
    EXPECT_NEAR(doll.GetAnimations().Current(0)->Time(), 0.5f, 0.02f);
    doll.SetSkin("no such skin");
    EXPECT_EQ(doll.GetSkeleton().Shown(0), nullptr);
}

TEST_F(DollInScene, StartsOverFromOtherData) {
    Play game(R"({ "Doll": { "WorldSkeleton": {} } })");
    auto& doll = game.Get<WorldSkeleton>("Doll");
    game.Run(0.1);
    doll.Play("wave", true); // no data yet: harmless
    doll.data = Resources::Load<SkeletonData>("arm");
    doll.Restart();
    doll.Play("wave", true);
    EXPECT_EQ(doll.Playing(), "wave");
    EXPECT_EQ(doll.data, Resources::Load<SkeletonData>("arm"));
    EXPECT_EQ(Log::Counted().errors, 0);

    for (const char* name : {"broken", "missing"}) {
        Log::ResetCounts();
        doll.data = Resources::Load<SkeletonData>(name);
        std::string source = doll.data->source;
        doll.Restart();
        doll.Play("wave", true);
        game.Run(0.1);
        EXPECT_GT(Log::Counted().errors + Log::Counted().warnings, 0) << name;
        EXPECT_EQ(Log::Counted().exceptions, 0);
        EXPECT_GT(doll.PosedBounds().width, 0) << "nothing stands in for what is " << name;
        EXPECT_EQ(doll.data->source, source);
    }
}

TEST_F(DollInScene, ACompletionMayStartOver) {
    Play game(R"({ "Doll": { "WorldSkeleton": { "data": "arm" } } })");
    auto& doll = game.Get<WorldSkeleton>("Doll");
    doll.Play("wave", false)->completed.Add(&doll, [&](TrackEntry&) {
        doll.Restart();
        doll.Play("rest", true);
    });
    game.Run(1.5);
    EXPECT_EQ(doll.Playing(), "rest");
    EXPECT_EQ(Log::Counted().exceptions, 0);
}

TEST_F(DollInScene, ThingsFollowBones) {
    Play game(R"({ "Doll": { "at": [10, 0, 5], "WorldSkeleton": { "data": "arm" }, "children": {
        "Cup": { "at": [0, 0, -1], "BoneFollower": { "bone": "hand" } } } } })");
    Transform &doll = *game["Doll"].transform, &cup = *game["Cup"].transform;
    auto& follower = game.Get<BoneFollower>("Cup");
    game.Run(0.1);
    ExpectNear(cup.Position(), {12, 1, 5});
    ExpectNear(cup.ToWorld({1, 0}), {12, 2, 5}); // the hand points up

    doll.SetAngles({0, 180, 0});
    follower.Follow();
    ExpectNear(cup.Position(), {8, 1, 5});
    game.Get<WorldSkeleton>("Doll").Play("wave", true);
    follower.Follow();
    ExpectNear(cup.ToWorld({1, 0}), {7, 1, 5}); // mirrored with the doll
    follower.followFlip = false;
    follower.Follow();
    ExpectNear(cup.ToWorld({1, 0}), {9, 1, 5});
    follower.bone = "no such bone";
    follower.Follow();
    ExpectNear(cup.Position(), {8, 1, 5});
}

TEST_F(DollInScene, IsDrawnAsOneThing) {
    Play game(
        R"({ "Camera": { "Camera": {} }, "Doll": { "at": [3, 0], "WorldSkeleton": { "data": "arm", "skin": "all" } } })");
    auto& doll = game.Get<WorldSkeleton>("Doll");
    auto batches = [&] {
        game.Run(0.1);
        return Drawing::Passes()[0]->list.Batches();
    };
    EXPECT_EQ(batches().size(), 1u);
    EXPECT_TRUE(doll.IsVisible());
    EXPECT_TRUE(doll.Bounds().Contains({5, 1})); // the glove

    Ref<Material> shirts = doll.data->FindMaterial("shirts"), glitter = shirts->Copy();
    EXPECT_FALSE(doll.data->FindMaterial("trousers"));
    doll.Override(shirts, glitter);
    ASSERT_EQ(batches().size(), 2u);
    EXPECT_FALSE(batches()[0].material);
    EXPECT_EQ(batches()[1].material, glitter);
    doll.ClearOverrides();
    EXPECT_EQ(batches().size(), 1u);

    doll.transform->SetPosition({100, 0});
    game.Run(0.1);
    EXPECT_FALSE(doll.IsVisible());
}

TEST_F(DollInScene, StandsInTheUi) {
    Play game(R"({ "Camera": { "Camera": {} }, "Panel": { "Canvas": { "mode": "Overlay" }, "children": {
        "Doll": { "anchors": "Bottom", "pivot": [0.5, 0], "size": [200, 300],
            "UiSkeleton": { "data": "arm", "skin": "all", "animation": "rest", "color": "#FF0000" } } } } })");
    auto& doll = game.Get<UiSkeleton>("Doll");
    doll.frozen = true;
    game.Run(0.2);
    EXPECT_EQ(doll.GetAnimations().Current(0)->Time(), 0);
    EXPECT_TRUE(doll.IsVisible());
    const DrawList& list = Drawing::Passes().back()->list;
    ASSERT_GE(list.Vertices().size(), 8u);
    EXPECT_EQ(list.Vertices()[0].color, 0xff0000ffu);
    // The screen shows 700 units in its height, and the hand is 2 world units beside the body.
    float pixels = float(Screen::height) / 700;
    EXPECT_NEAR(doll.ToWorld().Direction({1, 0}).Length(), 100 * pixels, 0.1f);
}

TEST_F(DollInScene, EndsWhereAClipAreaEnds) {
    Play game(
        R"({ "Camera": { "Camera": {} }, "Panel": { "Canvas": {}, "children": { "Window": { "size": [200, 200], "ClipArea": {},
        "children": { "Doll": { "UiSkeleton": { "data": "arm", "skin": "gloves" } } } } } } })");
    auto& doll = game.Get<UiSkeleton>("Doll");
    game.Run(0.1);
    EXPECT_FALSE(doll.IsVisible()) << "the glove lies 200 units beside the doll's place";
    game["Window"].Get<Rectangle>()->SetWidth(600);
    game.Run(0.1);
    EXPECT_TRUE(doll.IsVisible());
}

static Steps WaitFor(Ref<TrackEntry> entry, bool* isOver) {
    co_await entry->Ended();
    *isOver = true;
}

TEST_F(DollInScene, StepsWaitForTheEndOfAnEntryOrForItsReplacement) {
    Play game(R"({ "Doll": { "WorldSkeleton": { "data": "arm" } } })");
    SkeletonPlayer& doll = game.Get<SkeletonPlayer>("Doll");
    const struct {
        const char* animation;
        bool loop, isReplaced;
        float lasts;
    } cases[] = {{"wave", false, false, 1}, {"wave", true, false, 1}, {"rest", false, true, 0.5f}};
    for (const auto& one : cases) {
        bool isOver = false;
        game["Doll"].transform->Start(WaitFor(doll.GetAnimations().Set(0, one.animation, one.loop), &isOver));
        game.Run(one.lasts - 0.05);
        EXPECT_FALSE(isOver) << one.animation;
        if (one.isReplaced) doll.GetAnimations().Set(0, "wave", true);
        game.Run(0.1);
        EXPECT_TRUE(isOver) << one.animation;
    }
}
