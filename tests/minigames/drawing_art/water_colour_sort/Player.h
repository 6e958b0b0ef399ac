#pragma once

#include "Hand.h"
#include "Solver.h"
#include "minigames/drawing_art/water_colour_sort/GameLogic.h"

// Plays by touches alone.
namespace Game::DrawClub::WaterColorSort {

using Engine::Hand, Engine::Play;

/// From left to right.
inline std::vector<Ref<Flask>> Flasks() {
    auto flasks = World::FindAll<Flask>();
    std::ranges::sort(flasks, {}, [](const Ref<Flask>& flask) { return flask->Place().x; });
    return flasks;
}

inline bool IsLifted(size_t index) { return Flasks().at(index)->transform->Position().y > 0.01f; }

inline bool IsCorked(size_t index) { return Flasks().at(index)->object->Find("Glass/Body/Cork")->IsActive(); }

/// The layers as they are drawn; -1 for one that is not upright and whole.
inline Filling Seen() {
    const auto& colors = World::FindAll<ColorsData>().at(0)->colors;
    Filling seen;
    for (const auto& flask : Flasks()) {
        Liquids& liquids = seen.emplace_back();
        for (int place = 1; place <= maxLiquidsCount; ++place) {
            const auto layer = flask->object->Find(Text("Glass/Body/Layers/", place));
            const float height = layer->transform->Scale().y;
            if (height == 0) continue;
            const auto color = std::ranges::find(colors, layer->GetBelow<Engine::SpriteRenderer>()->color);
            const bool isWhole = height == 1 && layer->transform->Up().y > 0.999f;
            liquids.push_back(isWhole ? int(color - colors.begin()) : -1);
        }
    }
    return seen;
}

inline void Tap(Hand& hand, size_t flask) { hand.Tap(*Flasks().at(flask)->object); }

/// Until the flask stands at its place again.
inline void PourOver(Play& game, Hand& hand, Move move) {
    Tap(hand, move.from);
    Tap(hand, move.to);
    game.Run(0.3);
    ASSERT_TRUE(game.RunUntil([&] { return !IsLifted(move.from); }, 5));
}

inline void PlayTo(bool (*isGoal)(const Filling&), Play& game) {
    Hand hand(game);
    const auto way = WayTo(isGoal, Seen()).value();
    for (const Move move : way) PourOver(game, hand, move);
    EXPECT_TRUE(isGoal(Seen()));
}

} // namespace Game::DrawClub::WaterColorSort
