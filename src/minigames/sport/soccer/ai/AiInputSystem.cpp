/*
 * Builds the opponent's behaviour tree and the levels of difficulty in it. A step first deals with
 * the way back to her start, then checks that the match is running, and only then clears her input
 * and picks what to do: guard the gate, or play at the level that fits. The nodes act through this
 * component, which holds the horizontal input and raises the jump and kick events. Changes of the
 * game status clear the input, and a start of play also restarts the gate guard's delay.
 */
#include "minigames/sport/soccer/ai/AiInputSystem.h"

namespace Game::SportClub::Soccer::Scripts::InputSystems {

using namespace AiModule;
using std::make_shared;

COMPONENT(AiInputSystem, Component)

namespace {

constexpr float groundYPosition = -1.068f;
constexpr float jumpProbability = 0.01f;            // in each physics step at the ball
constexpr float jumpCooldown = 3, kickCooldown = 2; // s
constexpr float gateDefenceDelay = 1;               // s after a kick-off, whose ball is high too
constexpr float ballOffset = 0.5f;                  // so near she goes
constexpr float farBall = 3;                        // beyond this she leaves it to the player
constexpr float minStay = 2, maxStay = 5;           // s at a spot in her half

/// The probabilities of a `KickBallNode`.
struct Shot {
    float forward = 0, up = 0;
};

std::shared_ptr<Node> InTurn(Nodes nodes) { return make_shared<Sequence>(std::move(nodes)); }
std::shared_ptr<Node> FirstOf(Nodes nodes) { return make_shared<Selector>(std::move(nodes)); }
std::shared_ptr<Node> Together(Nodes nodes) { return make_shared<Parallel>(std::move(nodes), -1, -1); }

} // namespace

struct AiInputSystem::Level {
    float threshold; ///< the highest difficulty that it is for
    Shot clearance;
    std::optional<float> attackDistance; ///< none: she never attacks
    Shot attack;
};

void AiInputSystem::Initialize(const AiTargets& aiTargets, Ref<IGameStatusProvider> gameStatusProvider,
                               Ref<PlayerPositionReset> playerPositionReset,
                               std::shared_ptr<IDifficultyProvider> difficulty) {
    // The levels are tried in this order and the first whose threshold isn't exceeded is played:
    // 0.5 fails at 0.33 and passes at 0.66. The last threshold lies above 1, so that the full
    // difficulty still finds a level. In a shot, {1, 0} means forward and {0, 1} means upward,
    // since no draw is below 0.
    constexpr Level ease{highestEase, {1, 1}, std::nullopt, {}};
    constexpr Level normal{0.66f, {0, 1}, 1, {1, 0}};
    constexpr Level hard{1.01f, {0, 1}, 2, {0, 1}};

    // Must be filled before the nodes are made, as they keep copies of it. The copies still see
    // the dolls and the ball move, because those are held by reference.
    now = {aiTargets, transform, groundYPosition};
    difficultyProvider = std::move(difficulty);
    timerConditionNode = make_shared<TimerConditionNode>(gateDefenceDelay, *this);

    const auto jump = InTurn(
        {make_shared<ProbabilityNode>(jumpProbability), make_shared<JumpNode>(*this, *this, jumpCooldown)});
    // Goes before the choice of action in each running step, so a direction from the step before
    // doesn't linger when the chosen node sets none.
    const auto standStill = make_shared<FunctionalNode>([this] {
        horizontalInput = 0;
        return TaskStatus::Success;
    });
    // The timer stands first, so its delay starts to count only when the tree gets here, which is
    // in a running match.
    const auto guardGate = InTurn({timerConditionNode, make_shared<DefenceGateUpConditionNode>(now),
                                   make_shared<DefenceGateUpNode>(now, *this, directionFlipper)});
    const auto play = FirstOf({ProvideDifficultyNode(ease, jump), ProvideDifficultyNode(normal, jump),
                               ProvideDifficultyNode(hard, jump)});
    // The way back reports Running until it is done, which keeps the sequence from reaching the
    // rest.
    rootBehaviourTree =
        InTurn({make_shared<BackToInitialPositionNode>(playerPositionReset, *gameStatusProvider),
                make_shared<RunningGamePredicate>(gameStatusProvider),
                Together({standStill, FirstOf({guardGate, play})})});

    gameStatusProvider->OnChanged.Add(this, [this](GameStatus status) {
        horizontalInput = 0;
        // Going on after a pause counts as a start too, so the guard waits again.
        if (status == GameStatus::Running) timerConditionNode->Reset();
    });
}

AiInputSystem::Branch AiInputSystem::ProvideDifficultyNode(const Level& level, const Branch& jump) {
    // Each call makes a node with a cooldown of its own: a kick in attack doesn't delay a
    // clearance.
    const auto kick = [this](Shot shot) {
        return make_shared<KickBallNode>(*this, kickCooldown, *this, shot.forward, shot.up);
    };

    // The order is the priority: attack, then hold her half, then fall back. At the lowest level
    // the first is left out.
    Nodes choices;
    if (level.attackDistance) {
        const auto attack =
            Together({make_shared<AttackNode>(now, *this, ballOffset), kick(level.attack), jump});
        choices.push_back(InTurn({make_shared<AttackConditionNode>(now, *level.attackDistance), attack}));
    }

    const auto clear = InTurn({make_shared<KickBallConditionNode>(now), kick(level.clearance)});
    const auto holdTerritory =
        Together({make_shared<DefenceTerritoryNode>(now, *this, ballOffset, ballOffset), clear, jump});
    choices.push_back(InTurn({make_shared<DefenceTerritoryConditionNode>(now), holdTerritory}));

    const auto fallBack = make_shared<DefenceNode>(now, *this, minStay, maxStay, *this, directionFlipper);
    choices.push_back(InTurn({make_shared<DefenceConditionNode>(now, farBall), fallBack}));

    // With nothing to do she stands; no higher level gets a turn.
    choices.push_back(make_shared<ConditionNode>([] { return true; }));
    return InTurn(
        {make_shared<DifficultyNode>(difficultyProvider, level.threshold), FirstOf(std::move(choices))});
}

} // namespace Game::SportClub::Soccer::Scripts::InputSystems
