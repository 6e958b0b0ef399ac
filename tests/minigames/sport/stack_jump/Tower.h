#pragma once

#include "Hand.h"
#include "Play.h"
#include "engine/device/Preferences.h"
#include "minigames/sport/stack_jump/game/GameLogic.h"

namespace Game::StackJump {

/// The real scene, and a player who only looks and taps.
class Tower : public Engine::Play {
public:
    using Store = decltype(Engine::Opening::store);
    static constexpr auto diamondsKey = "ResourceCount-Diamonds";
    static constexpr Vec2 anywhere{900, 250};

    explicit Tower(Store store = {{Tutorial::key, 1}}, int seed = 7)
        : Play({.scene = "StackJump", .store = WithoutDiamonds(std::move(store)), .seed = seed}) {
        RunUntil([this] { return Logic().InGame(); });
    }

    GameLogic& Logic() const { return Get<GameLogic>("/Game"); }
    Character& Doll() const { return Get<Character>("/Jumper"); }
    int Score() const { return Get<UI>("/Views").scoreView->Score(); }
    int Hearts() const { return Get<Health>("/Game").CurrentHealth(); }
    int Diamonds() const { return Engine::Preferences::GetInt(diamondsKey); }
    float Distance() const { return std::abs(Logic().CurrentTile()->transform->Position().x); }

    /// Jumps whenever a pillow comes closer than `near`, until she has that score or has lost.
    void Climb(Engine::Hand hand, int score, float near = 4) {
        const double end = Played() + 600;
        while (Logic().InGame() && Score() < score && Played() < end) {
            if (Logic().CurrentTile()->IsMoving() && Distance() < near && !Doll().IsInJump())
                hand.Tap(anywhere);
            else
                Frame();
        }
    }

private:
    static Store WithoutDiamonds(Store store) {
        store.emplace_back(diamondsKey, 0);
        return store;
    }
};

} // namespace Game::StackJump
