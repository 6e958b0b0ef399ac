/*
 * Gives each throw at most one reaction. Watch stores the thrower; then either the first falling
 * pin, seen in OnFrame, or SeeTheEnd triggers the moves and clears her, so the other finds nothing
 * left to do.
 */
#include "minigames/sport/bowling/show/Onlookers.h"

namespace Game::Bowling {

COMPONENT(Onlookers, Component)

void Onlookers::OnFrame() {
    if (!thrower || !pins->IsAnyFalling()) return;
    const bool isPlayer = *thrower == BowlerType::Player;
    Show(*thrower, joy);
    Show(isPlayer ? BowlerType::Opponent : BowlerType::Player, applause);
    monster->Play("Cheer");
    thrower.reset();
}

void Onlookers::SeeTheEnd() {
    if (thrower) Show(*thrower, sorrow);
    thrower.reset();
}

void Onlookers::Show(BowlerType doll, std::string_view move) const {
    auto& animations = dolls.at(size_t(doll))->GetAnimations();
    // The idle move is queued behind the single one and then repeats.
    animations.Set(0, move, false);
    animations.Add(0, idle, true);
}

} // namespace Game::Bowling
