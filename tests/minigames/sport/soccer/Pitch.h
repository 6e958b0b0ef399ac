#pragma once

#include "Diamonds.h"
#include "Hand.h"
#include "minigames/sport/soccer/match/SceneInitializer.h"

namespace Game::SportClub::Soccer::Scripts {

using Engine::Diamonds, Engine::diamondsKey;

/// Looks at the ball and presses the buttons.
class PitchPlayer {
public:
    explicit PitchPlayer(Engine::Play& game) : game(game) {}

    bool Is(GameStatus status) const { return game.Get<GameLogic>("/Match").Status() == status; }
    bool RunUntilIs(GameStatus status) {
        return game.RunUntil([&] { return Is(status); });
    }
    UiScore& Score() const { return game.Get<UiScore>("/UI/Score/Board"); }
    FixedUpdateTimer& Clock() const { return game.Get<FixedUpdateTimer>("/Match"); }
    Vec3 At(const char* thing) const { return game[thing].transform->Position(); }
    Object& Button(const std::string& name) const { return game["/UI/Controls/Safe/" + name]; }

    /// Runs after the ball and shoots, with one finger.
    void PlayMatch(Engine::Hand hand) {
        constexpr float reach = 1.5f;
        for (const double end = game.Played() + 400; !Is(GameStatus::Completed) && game.Played() < end;) {
            const auto ahead = [&] { return At("/Ball").x - At("/Player").x; };
            const auto isAtFoot = [&] {
                const float before =
                    ahead() * float(game.Get<DirectionFlipper>("/Player/Doll").GetDirection());
                return before > 0 && before < reach;
            };
            if (!Is(GameStatus::Running)) {
                game.Frame();
            } else if (isAtFoot()) {
                hand.Tap(Button(++shots % 2 ? "Kick" : "Lob"));
                game.Run(0.3);
            } else {
                const float way = ahead();
                hand.Press(Button(way > 0 ? "Right" : "Left"));
                game.RunUntil([&] { return isAtFoot() || ahead() * way < 0; }, 1.5);
                hand.Release();
            }
        }
    }

private:
    int shots = 0;
    Engine::Play& game;
};

/// The real match from its first kick-off on, with its player.
class Pitch : public Engine::Play, public PitchPlayer {
public:
    static constexpr auto difficultyKey = "Soccer_Difficulty";

    explicit Pitch(int seed = 7, const std::string& difficulty = "0")
        : Play({.scene = "Soccer", .store = {{diamondsKey, 0}, {difficultyKey, difficulty}}, .seed = seed}),
          PitchPlayer(static_cast<Play&>(*this)) {
        RunUntilIs(GameStatus::Running);
    }

    void PutBall(Vec3 at) { Get<Ball>("/Ball").RespawnAt(at); }
};

} // namespace Game::SportClub::Soccer::Scripts
