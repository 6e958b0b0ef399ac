#include "metagame/minigame_frame/frame/AnimatedSpeaker.h"

#include "Play.h"

namespace Game::MiniGames {

TEST(AnimatedSpeaker, ThumpsOverAndOverAsStronglyAsItWasLastTold) {
    Engine::Play game(R"({ "Speaker": { "AnimatedSpeaker": { "root": "Body", "circle": "Cone" },
                                        "children": { "Body": {}, "Cone": {} } } })");
    const struct {
        double time; // s
        float swing;
    } beats[] = {{0.1, 0.1f}, {0.4, 0}, {0.65, 0.05f}, {0.75, 0}, {0.85, 0.05f}, {1.05, 0.1f}};

    for (const float amplitude : {1.f, 0.5f, 0.f}) { // each breaks into the strong beat of the one before
        game.Get<AnimatedSpeaker>("Speaker").ApplyAnimationAmplitude(amplitude);
        const double start = game.Played();
        for (const auto& [time, fullSwing] : beats) {
            while (game.Played() < start + time - 0.001) game.Frame();
            const float swing = fullSwing * amplitude;
            EXPECT_LT(Distance(Vec2(game["Body"].transform->Scale()), Vec2{1 - swing, 1 + swing}), 0.005f)
                << time;
            EXPECT_LT(Distance(Vec2(game["Cone"].transform->Scale()), Vec2{1 + swing, 1 + swing}), 0.005f)
                << time;
        }
    }
}

} // namespace Game::MiniGames
