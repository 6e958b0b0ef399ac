#pragma once

#include "Hand.h"
#include "minigames/dance_music/dance_battle/SceneInitializer.h"

// Plays by touches alone.
namespace Game::RurerEdar::DanceBattle::Scripts {

using Engine::Hand, Engine::Play, Engine::Spot;

inline UI& Ui() { return *World::Find<UI>(); }
inline bool HasBegun() { return bool(Ui().playerActionsViewContainer->CurrentActionView()); }
inline bool IsOver() { return !Ui().inputPanel->IsActive(); }
inline std::vector<int> Asked() {
    return Ui().playerActionsViewContainer->CurrentActionView()->Action()->IDs;
}
inline Spot Button(int id) { return *Ui().inputPanel->Children().at(id); }

/// Presses what the strip asks for, a pair with two fingers.
inline void Copy(Play& game, Hand& hand) {
    const std::vector<int> ids = Asked();
    hand.Press(Button(ids.front()));
    if (ids.size() == 2) game.Tap(Button(ids.back()), 2);
    game.Release();
}

/// One move a second, without a fault.
inline void DanceToTheEnd(Play& game) {
    ASSERT_TRUE(game.RunUntil(HasBegun));
    Hand hand(game);
    for (const double end = game.Played() + 400; !IsOver() && game.Played() < end; game.Run(1))
        Copy(game, hand);
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
