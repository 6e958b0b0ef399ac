#include "Play.h"

#include "game/AutoPlayer.h"

/// Half a minute of random taps and drags, with one finger and two, on everything that the engine can do.
TEST(Showroom, StandsAChildsTouch) {
    using namespace Engine;
    std::vector<std::string> complaints;
    int listener = Log::AddListener([&](const Log::Entry& entry) {
        if (entry.type != Log::Type::Message) complaints.push_back(entry.text);
    });
    Play game;
    Ref<SceneLoad> load = Scene::Load("Showroom");
    game.Run(0.5);
    ASSERT_TRUE(load->IsDone());
    ASSERT_TRUE(World::FindObject("/Dolls/Doll"));
    const int objects = World::ObjectCount();
    AutoPlayer child(3);
    for (int frame = 0; frame < 30 * 60; ++frame) {
        child.Play();
        game.Frame();
    }
    EXPECT_GT(World::ObjectCount(), objects) << "balls have fallen";
    EXPECT_LT(World::ObjectCount(), objects + 60) << "but not without end";
    Log::RemoveListener(listener);
    EXPECT_EQ(complaints, std::vector<std::string>());
}
