#include "Play.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

#include <gmock/gmock.h>

using namespace Engine;

TEST(ShowroomLists, AnswersAndBeginsAnew) {
    Play game({.scene = "ShowroomLists"});
    Log::ResetCounts();
    game.Tap(*game["/Column/Panel/List/Content"].Children()[1]);
    EXPECT_EQ(game.Get<Image>("/Stage/Toy/Picture").sprite->Describe(), "props/ice_cream");
    game.Tap("/Photo/Panel/Shoot");
    EXPECT_EQ(game.Get<RawImage>("/Photo/Panel/Print/Picture").GetTexture()->Height(), 220);

    game.Tap("/Counters/Panel/Switch");
    game.Frame();
    const auto isMemory = [](const Ref<Label>& label) {
        return testing::Value(label->text, testing::MatchesRegex("[0-9]+\\.[0-9]{2}\n[0-9]+\\.[0-9]{2}"));
    };
    EXPECT_TRUE(std::ranges::any_of(World::FindAll<Label>(), isMemory));

    game.Tap("/Counters/Panel/Again");
    game.Run(4);
    EXPECT_EQ(game.Get<Image>("/Stage/Toy/Picture").sprite->Describe(), "props/teddy");
    EXPECT_FALSE(std::ranges::any_of(World::FindAll<Label>(), isMemory));
    EXPECT_EQ(Log::Counted().errors, 0);
}
