/*
 * Plays the loading scene on files given by the test and follows the progress bar, the resource
 * store and the scene that is asked for next. The content is declared before the game, so it is
 * there when loading starts and outlives the game. Time moves only through Run, so each
 * expectation belongs to one moment of loading.
 */
#include "OwnContent.h"
#include "Play.h"
#include "characters/dolls/CharacterConfig.h"
#include "engine/ui/Rectangle.h"
#include "framework/scenes/SceneLoader.h"

using namespace Engine;

namespace {

constexpr const char* oneBone =
    "rig 1\nviews front\nmix 0\nbone body - 0 1 0 1 1\nslot body 0 -\nskin default -\n";

} // namespace

// Two skeletons for three dolls; one of them is broken, and must not stop the rest.
TEST(Loading, ReadsEachSkeletonOnceAndOpensTheMenu) {
    OwnContent content{{"skeletons/doll.txt", oneBone},
                       {"skeletons/broken.txt", "no rig"},
                       {"settings/Characters/CompositeConfig.json",
                        R"({ "CompositeConfig": { "CharacterConfigs": [{ "SkeletonDataAssetPath": "broken" },
                            { "Character": "Mira", "SkeletonDataAssetPath": "doll" }, { "Character": "Timo", "SkeletonDataAssetPath": "doll" }] } })"},
                       {"scenes/MainMenu.json", "{}"},
                       {"scenes/Loading.json", "{}"}};
    Play game(
        R"({ "UI": { "Canvas": {}, "Loading": { "progressBar": "Bar", "sizeMin": [10, 20], "sizeMax": [110, 20] },
        "children": { "Bar": { "size": [10, 20] } } } })");
    const auto width = [&] { return game.Get<Rectangle>("Bar").Size().x; };
    game.Run(0.35);
    // One of two skeletons is done: 10 + 100 / 2 = 60. Counting the shared one once per doll would
    // give thirds, about 43 after the first.
    EXPECT_EQ(width(), 60);
    EXPECT_GT(Log::Counted().errors, 0);
    game.Run(0.3);
    EXPECT_EQ(width(), 110);
    EXPECT_EQ(Resources::Load<SkeletonData>("broken")->source, "no rig");
    EXPECT_EQ(Resources::Load<SkeletonData>("doll")->source, "");
    EXPECT_TRUE(Resources::Load<SkeletonData>("doll")->IsReadable());
    game.Run(2.8);
    // At 0.35 + 0.3 + 2.8 = 3.45 seconds the full bar is still waiting; by 3.75 the menu must have
    // been asked for.
    EXPECT_FALSE(KOZ::SceneLoader::IsLoadingLevel());
    game.Run(0.3);
    EXPECT_EQ(KOZ::SceneLoader::GetTargetSceneName(), "MainMenu");
}
