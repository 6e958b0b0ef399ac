#pragma once

#include "Hand.h"
#include "minigames/drawing_art/colours_in_order/bottles/BottlesLiningUpController.h"

// Sorts the bottles by touches alone.
namespace ColorsInOrder {

using Engine::Hand, Engine::Play, Engine::Spot;

constexpr double untilRest = 2.6; // s for the camera, and for a bottle's longest way
inline Object& Shelf(int floor) { return *World::FindObject(Text("/Shelf", floor)); }
inline const Object& Slot(int floor, int slot) { return *Shelf(floor).Find("Slots")->Children()[slot]; }
inline const Bottles& BottlesOn(int floor) {
    return Shelf(floor).Get<BottlesLiningUpController>()->ListBottles();
}

inline std::vector<int> Numbers(int floor) {
    std::vector<int> numbers;
    for (const auto& bottle : BottlesOn(floor)) numbers.push_back(bottle->Get<BottleController>()->Index());
    return numbers;
}

inline void Sort(Play& game, Hand& hand, int floor, bool rising) {
    game.Run(untilRest);
    const int count = int(BottlesOn(floor).size());
    if (BottlesOrderChecker::CheckList(BottlesOn(floor)))
        return hand.Drag(Slot(floor, 0), Spot(Slot(floor, 0)).screen + Vec2(0, 60));
    for (int slot = 0; !BottlesOrderChecker::CheckList(BottlesOn(floor)) && slot < count; ++slot) {
        const std::vector<int> numbers = Numbers(floor);
        const int from = int(std::ranges::find(numbers, rising ? slot + 1 : count - slot) - numbers.begin());
        if (from == slot) continue;
        hand.Drag(Slot(floor, from), Slot(floor, slot));
        game.Run(0.6);
    }
}

} // namespace ColorsInOrder
