#pragma once

#include "Hand.h"
#include "minigames/drawing_art/colours_in_order/grid/FieldController.h"

// Solves the grid by touches alone.
namespace ColorsInOrder {

using Engine::Hand, Engine::Play;

constexpr int side = 6, borderTiles = 20;
constexpr double untilMixed = 3.6; // s
inline FieldController& Controller() { return *World::FindObject("/Field")->Get<FieldController>(); }
inline FieldController::Tiles AllTiles() { return Controller().object->GetAllBelow<Puzzle>(true); }
inline Ref<Puzzle> Tile(int number) { return AllTiles()[number - 1]; }
inline bool IsAtRest() { return bool(Controller().NextMove().point); }

/// The tile that stands where this one belongs.
inline Ref<Puzzle> InPlaceOf(int number) {
    for (const auto& row : Controller().Field())
        if (row.front()->Line() == Tile(number)->Line()) return row[(number - 1) % side];
    return Tile(number);
}

inline void SwapTiles(Play& game, Hand& hand, Ref<Puzzle> first, Ref<Puzzle> second) {
    hand.Tap(*first->object);
    hand.Tap(*second->object);
    ASSERT_TRUE(game.RunUntil([] { return IsAtRest() || Controller().IsFinished(); }));
}

inline void Solve(Play& game, Hand& hand) {
    for (int number = 1; number <= side * side; ++number)
        if (InPlaceOf(number) != Tile(number)) SwapTiles(game, hand, Tile(number), InPlaceOf(number));
}

} // namespace ColorsInOrder
