#pragma once

#include "Diamonds.h"
#include "Hand.h"
#include "engine/physics/Physics.h"
#include "minigames/water/snake/game/SnakeGameController.h"

namespace ZudoZizo::Snake {

using Engine::Diamonds, Engine::diamondsKey;

/// Looks at the pool and holds the joystick.
class PoolPlayer {
public:
    explicit PoolPlayer(Engine::Play& game) : game(game) {}

    SnakeGameController& Controller() const { return game.Get<SnakeGameController>("/Game"); }
    PlayersSpawnerHandler& Spawner() const { return game.Get<PlayersSpawnerHandler>("/Snakes"); }
    ObjectSpawner& Rings() const { return game.Get<ObjectSpawner>("/Lifebuoys"); }
    Player& Me() const { return *me; }
    Vec2 Head() const { return me->transform->Position(); }
    bool IsOver() const { return Controller().IsOver(); }

    /// Taps a mode's button, and waits until she is in the water.
    void Choose(const std::string& mode) {
        game.Touch("/Modes/" + mode);
        WaitForLanding();
    }
    void WaitForLanding() {
        game.RunUntil([&] { return game["/Controls"].FindBelow("Stick")->IsActive(); });
        me = Spawner().GetPlayer()->Get<Player>();
    }
    /// Where a finger pushes the joystick fully that way.
    Engine::Spot Stick(Vec2 way) const { return Engine::Spot("Stick").screen + way.Normalized() * 120; }
    /// Holds the joystick where `way` says in each frame, until the game or the time is over.
    void Swim(Engine::Hand hand, const std::function<Vec2()>& way, double seconds = 130) {
        hand.Press(Stick(way()));
        for (const double end = game.Played() + seconds; !IsOver() && game.Played() < end;)
            hand.Steer(Stick(way()));
        hand.Release();
    }

    /// To the nearest lifebuoy, but round tails and away from the edge.
    Vec2 Gathering() {
        const Vec2 head = Head(), heading = (head - std::exchange(lastHead, head)).Normalized();
        const auto ring = Rings().GetNearestTransform(head + heading * 1.5f, 0);
        const Vec2 wanted = ring ? (Vec2(ring->transform->Position()) - head).Normalized() : heading;
        for (const float turn : {0.f, 35.f, -35.f, 70.f, -70.f, 105.f, -105.f, 140.f, -140.f})
            if (IsClear(Rotated(wanted, turn))) return Rotated(wanted, turn);
        return wanted;
    }

    /// A child who chases what she sees: straight to the nearest lifebuoy, whatever lies between.
    Vec2 Chasing() const {
        const auto ring = Rings().GetNearestTransform(Head(), 0);
        return ring ? Vec2(ring->transform->Position()) - Head() : Vec2{1, 0};
    }

private:
    bool IsClear(Vec2 way) const {
        std::array<Engine::RayHit, 12> hits;
        const int count = Engine::Physics::CastCircle(Head() + way * 0.6f, 0.5f, way, 1.6f, hits);
        return std::none_of(hits.begin(), hits.begin() + count, [&](const Engine::RayHit& hit) {
            const auto tail = hit.collider->Get<SnakeTail>();
            return tail ? tail->Cuts(*me) : hit.collider->object->tag == "Border";
        });
    }

    Ref<Player> me;
    Vec2 lastHead;
    Engine::Play& game;
};

/// The real scene, with its player.
class Pool : public Engine::Play, public PoolPlayer {
public:
    explicit Pool(Engine::Opening opening = {}, bool hasHadLesson = true)
        : Play(InSnake(std::move(opening), hasHadLesson)), PoolPlayer(static_cast<Play&>(*this)) {}

private:
    static Engine::Opening InSnake(Engine::Opening opening, bool hasHadLesson) {
        opening.scene = "Snake";
        opening.store.emplace_back(diamondsKey, 0);
        if (hasHadLesson) opening.store.emplace_back("SnakeTutorial", 1);
        return opening;
    }
};

} // namespace ZudoZizo::Snake
