#pragma once

#include "Diamonds.h"
#include "Hand.h"
#include "minigames/sport/bowling/match/BowlingManager.h"

namespace Game::Bowling {

using Engine::Diamonds, Engine::diamondsKey;

/// Looks at the lane and taps.
class AlleyPlayer {
public:
    static constexpr Vec2 onLane{700, 150};

    explicit AlleyPlayer(Engine::Play& game) : game(game) {}

    BowlingManager& Manager() const { return game.Get<BowlingManager>("/Match"); }
    bool IsOn() const { return game["/Game"].IsActive(); }
    int Lead() const {
        return Manager().GetScore(BowlerType::Player) - Manager().GetScore(BowlerType::Opponent);
    }
    float X(const char* path) const { return game[path].transform->Position().x; }

    bool IsPink(const char* path) const {
        const Color color = game.Get<Engine::MeshRenderer>(path).color;
        return color.r > color.b;
    }
    bool IsHerAim() const {
        return game.Get<Engine::MeshRenderer>("/Game/Lane/Arrow").IsShown() && IsPink("/Game/Lane/Arrow");
    }
    /// Where a finger should stop the arrow: before the middle of the pins that stand.
    float MiddleOfPins() const {
        float sum = 0, count = 0;
        for (const auto& pin : game["/Game/Lane/Pins"].GetAllBelow<Engine::MeshRenderer>()) {
            if (!pin->IsShown()) continue;
            sum += pin->transform->Position().x;
            ++count;
        }
        return sum / count;
    }
    void Throw(Engine::Hand& hand, float x) {
        game.RunUntil([&] { return std::abs(X("/Game/Lane/Arrow") - x) < 0.03f; }, 7);
        hand.Tap(onLane);
        game.Run(0.7);
        hand.Tap(onLane);
    }
    /// Until the lane is gone.
    void PlayMatch(Engine::Hand hand, const std::function<float()>& aim) {
        while (game.RunUntil([&] { return IsHerAim() || !IsOn(); }, 40) && IsOn()) Throw(hand, aim());
    }

private:
    Engine::Play& game;
};

/// The real scene from its first aim on, with its player.
class Alley : public Engine::Play, public AlleyPlayer {
public:
    explicit Alley(int seed = 7)
        : Play({.scene = "Bowling", .store = {{diamondsKey, 0}}, .seed = seed}),
          AlleyPlayer(static_cast<Play&>(*this)) {
        Get<SkittleSpawnController>("/Match").HittedSkittles.Add(&links, [this](int pins) { fallen = pins; });
        Get<BowlingBall>("/Game/Lane/Ball").InHole.Add(&links, [this] {
            balls[IsPink("/Game/Lane/Ball") ? 0 : 1].push_back(std::exchange(fallen, 0));
        });
        RunUntil([&] { return IsOn(); });
    }

    std::array<std::vector<int>, 2> balls; ///< pins of each, by bowler

private:
    Connections links;
    int fallen = 0;
};

} // namespace Game::Bowling
