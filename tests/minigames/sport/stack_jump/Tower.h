#pragma once

#include "Diamonds.h"
#include "Hand.h"
#include "Play.h"
#include "minigames/sport/stack_jump/game/GameLogic.h"

namespace Game::StackJump {

using Engine::Diamonds, Engine::diamondsKey;

/// Only looks and taps.
class TowerPlayer {
public:
    static constexpr Vec2 anywhere{900, 250};

    explicit TowerPlayer(Engine::Play& game) : game(game) {}

    GameLogic& Logic() const { return game.Get<GameLogic>("/Game"); }
    Character& Doll() const { return game.Get<Character>("/Jumper"); }
    int Score() const { return game.Get<UI>("/Views").scoreView->Score(); }
    int Hearts() const { return game.Get<Health>("/Game").CurrentHealth(); }
    float Distance() const { return std::abs(Logic().CurrentTile()->transform->Position().x); }

    /// Jumps whenever a pillow comes closer than `near`, until she has that score or has lost.
    void Climb(Engine::Hand hand, int score, float near = 4) {
        const double end = game.Played() + 600;
        while (Logic().InGame() && Score() < score && game.Played() < end) {
            if (Logic().CurrentTile()->IsMoving() && Distance() < near && !Doll().IsInJump())
                hand.Tap(anywhere);
            else
                game.Frame();
        }
    }

    /// The hasty one: she doesn't look, and taps every now and then until she has lost.
    void TapAtRandom(int seed) {
        std::mt19937 chance{unsigned(seed)};
        std::uniform_real_distribution<double> pause(0.2, 1.5); // s
        for (const double end = game.Played() + 600; Logic().InGame() && game.Played() < end;
             game.Run(pause(chance)))
            game.Tap(anywhere);
    }

private:
    Engine::Play& game;
};

/// The real scene, with its player.
class Tower : public Engine::Play, public TowerPlayer {
public:
    using Store = decltype(Engine::Opening::store);

    explicit Tower(Store store = {{Tutorial::key, 1}}, int seed = 7)
        : Play({.scene = "StackJump", .store = WithoutDiamonds(std::move(store)), .seed = seed}),
          TowerPlayer(static_cast<Play&>(*this)) {
        RunUntil([this] { return Logic().InGame(); });
    }

private:
    static Store WithoutDiamonds(Store store) {
        store.emplace_back(diamondsKey, 0);
        return store;
    }
};

} // namespace Game::StackJump
