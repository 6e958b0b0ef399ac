#pragma once

#include "foundation/patterns/BehaviorTree.h"
#include "foundation/time/CoroutineExtensions.h"
#include "minigames/water/slide/input/InputSystems.h"
#include "minigames/water/slide/race/Racing.h"

namespace Game::WaterSlide {

/// What the nodes of the rival's tree can do.
class IInputSystemCaller {
public:
    virtual ~IInputSystemCaller() = default;
    virtual Vec2 Direction() const = 0;
    virtual void SetDirection(Vec2 to) = 0;
    virtual void Jump() = 0;
};

/// The rival: she steers at random and jumps now and then, while nobody has finished. Then her last direction
/// stays.
class EnemyInputSystem : public Component,
                         public IInputSystem,
                         public IInputSystemCaller,
                         public Scripts::Interfaces::ICoroutineRunner {
public:
    void Initialize(Ref<IGameStateProvider> gameStateProvider);

    Vec2 Direction() const override { return direction; }
    void SetDirection(Vec2 to) override { direction = to; }
    void Jump() override { OnJump.Raise(); }
    Running RunCoroutine(Steps routine) override { return Start(std::move(routine)); }

    void OnFrame() override;

private:
    Vec2 direction;
    std::shared_ptr<Scripts::BehaviorTree::Node> rootNode;
};

} // namespace Game::WaterSlide
