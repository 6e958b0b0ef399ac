#pragma once

#include "engine/physics/Collider.h"
#include "foundation/Interfaces.h"

// What the parts of a football match know of each other.
namespace Game::SportClub::Soccer::Scripts {

enum class GameStatus : std::int32_t { None = 0, Paused = 1, Running = 2, Completed = 3 };
/// As the owner of a gate: the side that defends it.
enum class Entities : std::int32_t { Ball = 0, Player = 1, Enemy = 2 };
enum class Direction : std::int32_t { Left = -1, Right = 1 };

using IEntity = ::Game::Scripts::Interfaces::IIdentifier<Entities>;
using ::Game::Scripts::Interfaces::IPositionGetter;

/// None for what is neither ball nor doll.
inline std::optional<Entities> EntityOf(const Object& object) {
    const auto entity = object.Get<IEntity>();
    return entity ? std::optional(entity->Identifier()) : std::nullopt;
}

class IGameStatusProvider {
public:
    virtual ~IGameStatusProvider() = default;
    virtual GameStatus Status() const = 0;

    Event<GameStatus> OnChanged;
};

class IDifficultyProvider {
public:
    virtual ~IDifficultyProvider() = default;
    /// 0 to 1.
    virtual float Difficulty() const = 0;
};
/// Up to this difficulty the opponent never attacks.
constexpr float highestEase = 0.33f;

class IScore {
public:
    virtual ~IScore() = default;
    virtual int PlayerScore() const = 0;
    virtual int EnemyScore() const = 0;
    virtual void SetPlayerScore(int goals) = 0;
    virtual void SetEnemyScore(int goals) = 0;
};

class IGoalRegistrator {
public:
    virtual ~IGoalRegistrator() = default;

    Event<Entities> OnGoalRegistered; ///< with the owner of the gate that the ball is in
};

class IKickable {
public:
    virtual ~IKickable() = default;
    /// The force acts for one physics step.
    virtual void Kick(Vec2 force) = 0;
    /// From rest, and past a doll who would be in its way: for a moment it doesn't touch her.
    virtual void KickOver(Ref<Engine::Collider> doll, Vec2 force) = 0;
};

} // namespace Game::SportClub::Soccer::Scripts
