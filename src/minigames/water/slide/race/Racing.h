#pragma once

// What all parts of the race speak of.

namespace Game::WaterSlide {

enum class Entity { Player = 0, Enemy = 1 };

enum class GameState { NotStarted = 0, InProcess = 1, Completed = 2 };

class IGameStateProvider {
public:
    virtual ~IGameStateProvider() = default;
    virtual GameState State() const = 0;
};

/// The race's object layers. Walls and the triggers that lead the way are on none of them, so no jump clears
/// those.
struct Layers {
    static int Player() { return Engine::Layers::Find("WaterSlide_Player"); }
    static int Enemy() { return Engine::Layers::Find("WaterSlide_Enemy"); }
    static int Bonus() { return Engine::Layers::Find("WaterSlide_Bonus"); }
    static int Obstacle() { return Engine::Layers::Find("WaterSlide_Obstacle"); }
};

} // namespace Game::WaterSlide
