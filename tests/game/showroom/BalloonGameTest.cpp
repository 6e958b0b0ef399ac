#include "Play.h"
#include "engine/device/Preferences.h"
#include "metagame/tutorials/TutorialBase.h"

using namespace Engine;

TEST(BalloonGame, IsPlayedFromItsPreviewBackToTheClub) {
    constexpr auto diamonds = "ResourceCount-Diamonds";
    Play game({.scene = "ShowroomGame", .store = {{diamonds, 5}}, .character = "Lina", .club = "WATER_CLUB"});
    EXPECT_TRUE(game["Preview"].IsActive());

    const auto& lesson = game.Get<Game::Tutorial::TutorialBase>("Game");
    ASSERT_TRUE(game.RunUntil([&] { return lesson.InStep(); }, 8));
    game.Run(2);
    for (int tap = 0; tap < 3; ++tap) game.Touch("Balloon");
    EXPECT_TRUE(lesson.IsComplete());
    EXPECT_EQ(Preferences::GetInt(diamonds), 35);

    game.Touch("Treasure");
    game.Run(6);
    game.Touch("Continue");
    EXPECT_TRUE(game.RunUntilScene("WaterClubLocation"));
    EXPECT_EQ(Preferences::GetInt(diamonds), 65) << "the chest doubles it";
}
