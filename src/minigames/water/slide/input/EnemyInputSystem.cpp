/*
 * Steers a rival through a behaviour tree that is evaluated in each frame. While the race is on,
 * one branch may raise OnJump and the other sets a new direction; both act through
 * IInputSystemCaller, and Direction() returns the last one set.
 */
#include "minigames/water/slide/input/EnemyInputSystem.h"

namespace Game::WaterSlide {

using namespace Scripts::BehaviorTree;
using namespace Scripts::Interfaces;

COMPONENT(EnemyInputSystem, Component)

namespace {

constexpr float jumpChance = 0.05f; // in each frame
constexpr float jumpPause = 5;      // s
constexpr float steerPause = 1;     // s

/// Succeeds once, and then not for `time` seconds.
class CooldownNode : public Node, public Engine::Tracked {
public:
    CooldownNode(float time, ICoroutineRunner& coroutineRunner, bool isReady)
        : time(time), coroutineRunner(coroutineRunner), isReady(isReady) {}

    TaskStatus Evaluate() override {
        if (!isReady) return TaskStatus::Failure;
        isReady = false;
        // Only this delayed call makes the node ready again, so the runner has to live as long as
        // the tree does.
        CoroutineRunnerExtensions::DelayedCall(coroutineRunner, time, {this, [this] { isReady = true; }});
        return TaskStatus::Success;
    }

private:
    float time;
    ICoroutineRunner& coroutineRunner;
    bool isReady;
};

class JumpNode : public Node {
public:
    explicit JumpNode(IInputSystemCaller& caller) : caller(caller) {}

    TaskStatus Evaluate() override {
        caller.Jump();
        return TaskStatus::Success;
    }

private:
    IInputSystemCaller& caller;
};

/// One of the four diagonals.
class RandomDirectionNode : public Node {
public:
    explicit RandomDirectionNode(IInputSystemCaller& caller) : caller(caller) {}

    TaskStatus Evaluate() override {
        caller.SetDirection({RandomSign(), RandomSign()});
        return TaskStatus::Success;
    }

private:
    // A drawn 0 counts as 1, so neither axis is ever without a push.
    static float RandomSign() { return Random::Int(-1, 1) < 0 ? -1 : 1; }

    IInputSystemCaller& caller;
};

} // namespace

void EnemyInputSystem::Initialize(Ref<IGameStateProvider> gameStateProvider) {
    using std::make_shared;
    // The provider is captured by value because the tree outlives this call.
    const auto isRacing = make_shared<ConditionNode>(
        [gameStateProvider] { return gameStateProvider->State() == GameState::InProcess; });
    // The order matters: a sequence stops at the first node that fails, so the cooldown is spent
    // only in a frame whose draw succeeds. At 60 frames/s a chance of 0.05 takes about 20 frames,
    // or 0.33 s, on average, which puts jumps roughly 5.3 s apart.
    const auto jumping = make_shared<Sequence>(Nodes{make_shared<ProbabilityNode>(jumpChance),
                                                     make_shared<CooldownNode>(jumpPause, *this, true),
                                                     make_shared<JumpNode>(*this)});
    const auto steering = make_shared<Sequence>(
        Nodes{make_shared<CooldownNode>(steerPause, *this, true), make_shared<RandomDirectionNode>(*this)});
    // The state check stands first, so outside of InProcess neither branch is evaluated and no
    // cooldown is spent.
    rootNode =
        make_shared<Sequence>(Nodes{isRacing, make_shared<Parallel>(Nodes{jumping, steering}, -1, -1)});
}

void EnemyInputSystem::OnFrame() {
    // Until Initialize has built the tree, frames pass without any input.
    if (rootNode) rootNode->Evaluate();
}

} // namespace Game::WaterSlide
