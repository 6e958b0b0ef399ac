#include "engine/skeleton/RootMotion.h"

#include "Play.h"
#include "TemporaryFolder.h"

using namespace Engine;

namespace {

/// "run" goes 2 units in a second, "leap" 5; "wave" has no keys for the root.
constexpr const char* runnerText = R"(rig 1
views front
mix 0
bone root - 0 0 0 1 1
slot body 0 body
animation run 1
key 0 0 move 0 0 0 2 0 1 2 0 2 0
animation leap 1
key 0 0 move 0 0 0 5 0 1 5 0 5 0
animation wave 1
)";

TEST(RootMotion, CarriesTheDollInsteadOfHerRoot) {
    TemporaryFolder folder;
    folder.Write("skeletons/runner.txt", runnerText);
    Content::SetFolders({folder.path});
    const struct {
        bool mirrored;
        float scale, share;
        const char* above;
        float x;
    } cases[] = {
        {false, 1, 1, "", 5},
        {true, 1, 1, "", -5},
        {false, -0.5f, 1, "", -2.5f},
        {true, -1, 0.5f, "", 2.5f},
        {false, 1, 0, "", 0},
        {false, 1, 1, "wave", 5},
        {false, 1, 0.5f, "leap", 6.25f},
    };
    for (const auto& each : cases) {
        Play game(R"({ "Ana": { "WorldSkeleton": { "data": "runner" }, "RootMotion": {} } })");
        auto& doll = game.Get<SkeletonPlayer>("Ana");
        doll.GetSkeleton().mirrored = each.mirrored;
        game["Ana"].transform->SetScale({each.scale, 1, 1});
        game.Get<RootMotion>("Ana").horizontalScale = each.share;
        doll.Play("run", true);
        if (*each.above) doll.GetAnimations().Set(1, each.above, true);
        game.Run(2.5);
        EXPECT_NEAR(game["Ana"].transform->Position().x, each.x, 0.01) << "case " << &each - cases;
        EXPECT_EQ(doll.Posed().PlaceOf(0).at.x, 0);
    }
    Content::SetFolders({"content", "build/content"});
}

} // namespace
