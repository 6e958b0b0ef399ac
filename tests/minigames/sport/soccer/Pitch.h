#pragma once

#include "Hand.h"
#include "engine/device/Preferences.h"
#include "minigames/sport/soccer/match/SceneInitializer.h"

namespace Game::SportClub::Soccer::Scripts {

/// The real match, from its first kick-off on.
class Pitch : public Engine::Play {
public:
    static constexpr auto diamondsKey = "ResourceCount-Diamonds", difficultyKey = "Soccer_Difficulty";

    explicit Pitch(int seed = 7, const std::string& difficulty = "0")
        : Play({.scene = "Soccer", .store = {{diamondsKey, 0}, {difficultyKey, difficulty}}, .seed = seed}) {
        RunUntilIs(GameStatus::Running);
    }

    bool Is(GameStatus status) const { return Get<GameLogic>("/Match").Status() == status; }
    bool RunUntilIs(GameStatus status) {
        return RunUntil([&] { return Is(status); });
    }
    UiScore& Score() const { return Get<UiScore>("/UI/Score/Board"); }
    FixedUpdateTimer& Clock() const { return Get<FixedUpdateTimer>("/Match"); }
    int Diamonds() const { return Engine::Preferences::GetInt(diamondsKey); }
    Vec3 At(const char* thing) const { return (*this)[thing].transform->Position(); }
    Object& Button(const std::string& name) const { return (*this)["/UI/Controls/Safe/" + name]; }
    void PutBall(Vec3 at) { Get<Ball>("/Ball").RespawnAt(at); }

    /// Runs after the ball and shoots, with one finger.
    void PlayMatch(Engine::Hand hand) {
        constexpr float reach = 1.5f;
        while (!Is(GameStatus::Completed) && Played() < 400) {
            const auto ahead = [&] { return At("/Ball").x - At("/Player").x; };
            const auto isAtFoot = [&] {
                const float before = ahead() * float(Get<DirectionFlipper>("/Player/Doll").GetDirection());
                return before > 0 && before < reach;
            };
            if (!Is(GameStatus::Running)) {
                Frame();
            } else if (isAtFoot()) {
                hand.Tap(Button(++shots % 2 ? "Kick" : "Lob"));
                Run(0.3);
            } else {
                const float way = ahead();
                hand.Press(Button(way > 0 ? "Right" : "Left"));
                RunUntil([&] { return isAtFoot() || ahead() * way < 0; }, 1.5);
                hand.Release();
            }
        }
    }

private:
    int shots = 0;
};

} // namespace Game::SportClub::Soccer::Scripts
