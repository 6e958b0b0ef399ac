#include "Play.h"

#include "game/AutoPlayer.h"

/// Half a minute of random taps and drags on each page, with one finger and two. The child may turn the page.
TEST(Showroom, StandsAChildsTouch) {
    using namespace Engine;
    std::vector<std::string> complaints;
    int listener = Log::AddListener([&](const Log::Entry& entry) {
        if (entry.type != Log::Type::Message) complaints.push_back(entry.text);
    });
    for (const char* page : {"Showroom", "Showroom2"}) {
        Play game;
        Ref<SceneLoad> load = Scene::Load(page);
        game.Run(0.5);
        ASSERT_TRUE(load->IsDone());
        const int objects = World::ObjectCount();
        int most = 0;
        AutoPlayer child(3);
        for (int frame = 0; frame < 30 * 60; ++frame) {
            child.Play();
            game.Frame();
            most = std::max(most, World::ObjectCount());
        }
        EXPECT_GT(most, objects) << "things come into being on " << page;
        EXPECT_LT(most, objects + 200) << "but not without end";
    }
    Log::RemoveListener(listener);
    EXPECT_EQ(complaints, std::vector<std::string>());
}
