#pragma once

#include "Diamonds.h"
#include "Hand.h"
#include "minigames/sport/soccer/match/SceneInitializer.h"

namespace Game::SportClub::Soccer::Scripts {

using Engine::Diamonds, Engine::diamondsKey;

/// Looks at the ball and presses the buttons, in one of the ways in which children play.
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

    /// Runs after the ball, and shoots once it lies at her foot, with one finger.
    void PlayMatch(Engine::Hand hand) {
        constexpr float reach = 1.5f;
        for (const double end = LatestEnd(); !IsOver(end);) {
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

    /// Always runs to where the ball is now, and hammers on the kick with her other thumb.
    void Chase() {
        const char* held = nullptr;
        for (const double end = LatestEnd(); !IsOver(end);) {
            const char* way = At("/Ball").x > At("/Player").x ? "Right" : "Left";
            if (std::exchange(held, way) != way) {
                game.Release();
                game.Press(Button(way));
            }
            game.Tap(Button("Kick"), 2);
            game.Run(0.15);
        }
        game.Release();
    }

    /// Pushes any button, for as long as it pleases her.
    void PushAnything(int seed) {
        constexpr std::array buttons{"Left", "Right", "Jump", "Lob", "Kick"};
        std::mt19937 chance(seed);
        for (const double end = LatestEnd(); !IsOver(end);) {
            game.Press(Button(buttons[chance() % buttons.size()]));
            game.Run(0.1 * double(1 + chance() % 8));
            game.Release();
        }
    }

    void LookOn() {
        game.RunUntil([&] { return Is(GameStatus::Completed); }, longest);
    }

private:
    static constexpr double longest = 400; ///< s; a match that hangs is given up
    double LatestEnd() const { return game.Played() + longest; }
    bool IsOver(double latestEnd) const { return Is(GameStatus::Completed) || game.Played() > latestEnd; }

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
