#pragma once

#include "Diamonds.h"
#include "Hand.h"
#include "metagame/minigame_frame/panels/WinPanels.h"
#include "minigames/water/slide/race/Game.h"

namespace Game::WaterSlide {

using Engine::Diamonds, Engine::diamondsKey;

/// Looks at the track and holds the stick.
class RacePlayer {
public:
    static constexpr auto stick = "Joystick";
    static constexpr float fullPush = 70; // pixels

    explicit RacePlayer(Engine::Play& game) : game(game) {}

    void AwaitStart() {
        game.RunUntil([&] { return State() == GameState::InProcess; });
    }
    GameState State() const { return game.Get<Game>("/Race").State(); }
    Vec2 At(const char* name) const { return game[name].transform->Position(); }
    bool IsOverTheLine(const char* racer) const { return At(racer).x > At("Finish").x - 5.5f; }
    int Collected() const { return game.Get<Collector>("Player").TotalCount(); }
    static bool IsWon() { return bool(World::FindObject("WaterSlideWinPanel")); }
    static bool IsLost() { return bool(World::FindObject("WaterSlideLosePanel")); }

    /// Holds the stick towards the nearest thing ahead whose name begins with one of `wanted`, until the end
    /// panel is there. False when it does not come.
    bool Chase(Engine::Hand hand, const std::vector<std::string>& wanted) {
        std::vector<Ref<Object>> goals;
        for (const auto& part : game["Finish"].Parent()->GetAllBelow<Transform>())
            for (const std::string& name : wanted)
                if (part->object->name.starts_with(name)) goals.push_back(part->object);

        const auto& movement = game.Get<Rigidbody2DVelocityMovement>("Player");
        return Steer(std::move(hand), [&] { return PushTowards(goals, movement); });
    }
    /// Holds the stick where `way` says in each frame, for as long.
    bool Steer(Engine::Hand hand, const std::function<Vec2()>& way) {
        const Vec2 middle = Engine::Spot(stick).screen;
        hand.Press(middle);
        for (const double end = game.Played() + 180; !IsWon() && !IsLost() && game.Played() < end;)
            hand.Steer(middle + way() * fullPush);
        hand.Release();
        return IsWon() || IsLost();
    }

    /// A hasty child: pushes the stick about at random, and jumps as often as she likes.
    bool Fidget(int seed) {
        std::mt19937 chance{unsigned(seed)};
        double next = 0;
        Vec2 push;
        return Steer(Engine::Hand(game), [&] {
            if (game.Played() >= next) {
                next = game.Played() + 0.3 + double(chance() % 10) / 10;
                push = Engine::Rotated({1, 0}, float(chance() % 360));
                if (chance() % 3 == 0 && World::FindObject("Jump")) game.Tap("Jump", 2);
            }
            return push;
        });
    }

private:
    static Vec2 PushTowards(const std::vector<Ref<Object>>& goals, const Rigidbody2DVelocityMovement& racer) {
        const Vec2 along = racer.movementDirection, left{-along.y, along.x};
        Vec2 nearest{9, 0};
        for (const auto& goal : goals) {
            const Vec2 way = goal->transform->Position() - racer.transform->Position();
            const Vec2 seen{Dot(way, along), Dot(way, left)};
            if (goal->IsShown() && seen.x > 0.5f && seen.x < nearest.x && std::abs(seen.y) < 6)
                nearest = seen;
        }
        return left * std::clamp(nearest.y * 0.6f, -1.f, 1.f);
    }
    Engine::Play& game;
};

/// The real scene from the end of the countdown on, with its player.
class Race : public Engine::Play, public RacePlayer {
public:
    explicit Race(std::variant<int, std::string> track, int seed = 7, std::string character = "")
        : Play({.scene = "WaterSlide",
                .store = {{diamondsKey, 0}, {TracksProvider::trackIndexKey, track}},
                .seed = seed,
                .character = character}),
          RacePlayer(static_cast<Play&>(*this)) {
        AwaitStart();
    }
};

} // namespace Game::WaterSlide
