#include "minigames/dance_music/connect_pair/remote/Selectables.h"

#include "Play.h"

namespace Game::RurerEdar::ConnectPair {

TEST(Selectables, ACompositeSwitchesAllItsParts) {
    Engine::Play game(R"({ "namespace": "Game.RurerEdar.ConnectPair",
        "Pad": { "picture": "ui/white", "ColorChangeSelectable": { "spriteRenderer": "." } },
        "Sign": { "picture": "ui/white", "SpriteRenderer": { "enabled": false }, "SpriteSelectable": {} },
        "Both": { "CompositeSelectable": { "selectableComponents": ["/Pad", "/Sign"] } } })");
    const auto& pad = game.Get<Engine::SpriteRenderer>("Pad");
    const auto& sign = game.Get<Engine::SpriteRenderer>("Sign");

    game.Get<CompositeSelectable>("Both").Select();
    EXPECT_EQ(pad.color, (Color{0.5f, 0.5f, 0.5f, 1}));
    EXPECT_TRUE(sign.IsEnabled());

    game.Get<CompositeSelectable>("Both").DeSelect();
    EXPECT_EQ(pad.color, (Color{1, 1, 1, 1}));
    EXPECT_FALSE(sign.IsEnabled());
}

} // namespace Game::RurerEdar::ConnectPair
