#include "Play.h"
#include "foundation/patterns/BehaviorTree.h"
#include "foundation/patterns/CommandPattern.h"
#include "foundation/patterns/EnumerableExtensions.h"
#include "foundation/patterns/Observable.h"
#include "foundation/patterns/ParticlesPool.h"
#include "foundation/patterns/Transitions.h"
#include "foundation/spare/patterns/ComponentSingleton.h"
#include "foundation/widgets/pulses/PulseAnimationSequence.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Game::Scripts;
using testing::ElementsAre;
using testing::UnorderedElementsAre;

// ---- states ----

namespace {

using namespace StateMachineModule;

std::vector<std::string> happened;

template <int number> struct Numbered : IState {
    void Enter() override { happened.push_back(Text("in ", number)); }
    void Exit() override { happened.push_back(Text("out ", number)); }
};
using A = Numbered<1>;
using B = Numbered<2>;
using C = Numbered<3>;

} // namespace

TEST(StateMachine, LeavesOneStateForAnother) {
    happened.clear();
    StateMachine machine({std::make_shared<A>(), std::make_shared<B>()});
    EXPECT_FALSE(machine.CurrentState());
    machine.Enter<A>();
    machine.Enter<A>();
    machine.Enter<B>();
    EXPECT_THROW(machine.Enter<C>(), std::out_of_range);
    EXPECT_EQ(machine.CurrentState(), typeid(B));
    EXPECT_THAT(happened, ElementsAre("in 1", "out 1", "in 1", "out 1", "in 2", "out 2"));
    EXPECT_THROW(machine.SetStates({std::make_shared<A>(), std::make_shared<A>()}), std::invalid_argument);
}

TEST(StateMachine, TheFirstRuleThatKnowsAChangeDecides) {
    auto priorities = [](bool equalAllow) {
        return std::make_shared<PriorityTransition>(
            std::map<std::type_index, int>{{typeid(A), 1}, {typeid(B), 1}}, equalAllow);
    };
    const TransitionsHandler strict(true, {std::make_shared<SameTransition>(false),
                                           std::make_shared<BooleanTransition>(typeid(C), typeid(A), false),
                                           priorities(false)});
    const TransitionsHandler loose(false, {priorities(true)});
    EXPECT_FALSE(strict.IsCanTransit(typeid(A), typeid(A)));
    EXPECT_FALSE(strict.IsCanTransit(typeid(C), typeid(A)));
    EXPECT_FALSE(strict.IsCanTransit(typeid(A), typeid(B)));
    EXPECT_TRUE(strict.IsCanTransit(typeid(A), typeid(C)));
    EXPECT_TRUE(strict.IsCanTransit({}, typeid(A)));
    EXPECT_TRUE(loose.IsCanTransit(typeid(A), typeid(B)));
    EXPECT_FALSE(loose.IsCanTransit({}, typeid(A)));
}

// ---- behaviour trees ----

TEST(BehaviorTree, NodesDecideFromTheirChildren) {
    using namespace BehaviorTree;
    constexpr auto R = TaskStatus::Running, S = TaskStatus::Success, F = TaskStatus::Failure;
    int asked = 0;
    auto children = [&](std::vector<TaskStatus> results) {
        Nodes nodes;
        for (TaskStatus result : results)
            nodes.push_back(std::make_shared<FunctionalNode>([&asked, result] { return ++asked, result; }));
        return nodes;
    };
    struct Case {
        std::shared_ptr<Node> node;
        TaskStatus result;
        int asked;
    };
    const Case cases[] = {
        {std::make_shared<BehaviorTree::Sequence>(children({R, F, S})), F, 2},
        {std::make_shared<BehaviorTree::Sequence>(children({R, S})), R, 2},
        {std::make_shared<BehaviorTree::Sequence>(), S, 0},
        {std::make_shared<Selector>(children({F, R, S})), R, 2},
        {std::make_shared<Selector>(children({F, F})), F, 2},
        {std::make_shared<Parallel>(children({S, F, S}), 1, 2), F, 2},
        {std::make_shared<Parallel>(children({S, F, S}), 0, 5), F, 1},
        {std::make_shared<Parallel>(children({S, F, S}), -1, -1), R, 3},
        {std::make_shared<ConditionNode>([] { return false; }), F, 0},
    };
    for (const Case& test : cases) {
        asked = 0;
        EXPECT_EQ(test.node->Evaluate(), test.result) << &test - cases;
        EXPECT_EQ(asked, test.asked) << &test - cases;
    }
}

// ---- small patterns ----

TEST(Observable, TellsOfChangesOnly) {
    Tracked listener;
    std::vector<float> told;
    Observable::FloatClamped01ObservableValue value(2);
    value.OnChanged.Add(&listener, [&](float to) {
        EXPECT_EQ(value.Value(), to);
        told.push_back(to);
    });
    for (float to : {1.5f, -0.5f, 0.f, 0.25f}) value.SetValue(to);
    EXPECT_THAT(told, ElementsAre(0, 0.25f));
}

TEST(CommandPattern, TakesBackWhatCanBeTakenBack) {
    struct Plain : CommandPattern::ICommand {
        explicit Plain(int& number) : number(number) {}
        void Execute() override { number += 1; }
        int& number;
    };
    struct Undoable : CommandPattern::IUndoableCommand {
        explicit Undoable(int& number) : number(number) {}
        void Execute() override { number += 10; }
        void Undo() override { number -= 10; }
        int& number;
    };
    int number = 0;
    CommandPattern::Invoker invoker;
    invoker.ExecuteCommand(std::make_shared<Undoable>(number));
    invoker.ExecuteCommand(std::make_shared<Plain>(number));
    invoker.Undo();
    invoker.Undo();
    EXPECT_EQ(number, 1);
}

namespace {
struct Choir : Additions::Extensions::ComponentSingleton<Choir> {
    int voices = 0;
    void Init() override { voices = 4; }
};
} // namespace

TEST(ComponentSingleton, IsMadeAnewInEachScene) {
    Play game;
    Choir::Instance().voices = 5;
    EXPECT_EQ(Choir::Instance().voices, 5);
    Scene::FromText("Next", "{}");
    EXPECT_EQ(Choir::Instance().voices, 4);
}

TEST(PulseAnimationSequence, SwellsTwiceAndRests) {
    Play game(R"({ "Bell": {} })");
    Transform& bell = *game["Bell"].transform;
    PulseAnimationSequence pulse(&bell, {2, 2, 1}, 0.2f, 1);
    pulse.CreateSequence();
    pulse.CreateSequence();
    auto highest = [&](double seconds) {
        float scale = 0;
        for (double time = 0; time < seconds; time += 1 / 60.0) {
            game.Frame();
            scale = std::max(scale, bell.Scale().x);
        }
        return scale;
    };
    EXPECT_NEAR(highest(0.35), 2.4, 0.02);
    EXPECT_NEAR(highest(0.1), 2.1, 0.1);
    EXPECT_NEAR(highest(0.3), 2.2, 0.02);
    game.Run(0.1);
    EXPECT_NEAR(highest(0.9), 2, 0.001);
    EXPECT_NEAR(highest(0.4), 2.4, 0.02);
    pulse.KillSequence();
    EXPECT_EQ(bell.Scale(), (Vec3{2, 2, 1}));
    EXPECT_FALSE(Tween::Has(&bell));
}

TEST(PulsingEffect, RestsFirstEachTimeItIsShown) {
    Play game(R"({ "Bell": { "scale": 2, "PulsingEffect": { "interval": 1 } } })");
    Object& bell = game["Bell"];
    for (int shown = 0; shown < 2; ++shown) {
        game.Run(0.9);
        EXPECT_EQ(bell.transform->Scale().x, 2);
        game.Run(0.3);
        EXPECT_NEAR(bell.transform->Scale().x, 2.4, 0.05);
        bell.SetActive(false);
        EXPECT_EQ(bell.transform->Scale().x, 2);
        bell.SetActive(true);
    }
}

TEST(ParticlesPool, GivesOutWhatHasEnded) {
    Play game(
        R"({ "Spark": { "Particles": { "duration": 0.1, "life": [0.1, 0.1] }, "ParticlesPool": { "particleTemplate": "." } } })");
    auto& pool = game.Get<PoolModule::ParticlesPool>("Spark");
    const Ref<Particles> first = pool.GetObject(), second = pool.GetObject();
    EXPECT_NE(first, second);
    EXPECT_EQ(first->object->Parent()->name, "[Particles]");
    game.Run(0.5);
    EXPECT_EQ(pool.GetObject(), first);
    DestroyNow(first->object);
    EXPECT_EQ(pool.GetObject(), second);
}

// ---- lists ----

TEST(EnumerableExtensions, DrawsElements) {
    using E = EnumerableExtensions;
    Random::Seed(3);
    std::vector<int> list{1, 2, 3, 4, 5, 6, 7, 8};
    auto read = [](auto&& drawn) { return std::vector<int>(drawn.begin(), drawn.end()); };

    auto shuffled = E::Randomize(list);
    auto once = read(shuffled), again = read(shuffled);
    EXPECT_NE(once, again);
    EXPECT_THAT(again, testing::UnorderedElementsAreArray(list));
    EXPECT_THAT(read(E::GetRandom(std::vector{1, 2, 3}, 3)), UnorderedElementsAre(1, 2, 3));
    EXPECT_EQ(read(E::GetRandom(list, 2)).size(), 2u);
    EXPECT_THROW(read(E::GetRandom(list, 9)), std::logic_error);
    EXPECT_EQ(E::GetRandomElement(std::vector<float>()), 0);
    EXPECT_EQ(E::GetRandomElement(std::vector<Ref<Object>>()), nullptr);

    // Weights 1, 1/2, 1/4: of 700 draws about 400, 200 and 100.
    std::map<char, int> counts;
    for (int i = 0; i < 700; ++i) ++counts[E::GetRandomWithReduceFactor(std::string("ABC"), 0.5f)];
    EXPECT_NEAR(counts['A'], 400, 60);
    EXPECT_NEAR(counts['B'], 200, 50);
    EXPECT_NEAR(counts['C'], 100, 40);
}

TEST(EnumerableExtensions, GoesRoundAndTakesTheLast) {
    using E = EnumerableExtensions;
    const std::vector list{1, 2, 3};
    int index = -1;
    std::vector<int> turns;
    for (int i = 0; i < 4; ++i) turns.push_back(E::GetNext(list, index));
    EXPECT_THAT(turns, ElementsAre(1, 2, 3, 1));
    EXPECT_THAT(E::TakeLast(list, 2), ElementsAre(2, 3));
    EXPECT_THAT(E::TakeLast(list, 5), ElementsAre(1, 2, 3));
    EXPECT_THAT(E::TakeLast(list, -1), ElementsAre());
}

TEST(BehaviorTree, AProbabilityNodeSucceedsAsOftenAsItSays) {
    using namespace BehaviorTree;
    Random::Seed(1);
    for (float probability : {0.f, 0.05f, 1.f}) {
        ProbabilityNode node(probability);
        int successes = 0;
        for (int i = 0; i < 2000; ++i) successes += node.Evaluate() == TaskStatus::Success;
        EXPECT_NEAR(successes, 2000 * probability, 30);
    }
}

TEST(BehaviorTree, NodesKnowTheirParentAndTheirLastAnswer) {
    using namespace BehaviorTree;
    TaskStatus answer = TaskStatus::Running;
    const auto leaf = std::make_shared<FunctionalNode>([&] { return answer; });
    BehaviorTree::Sequence first(Nodes{leaf});
    EXPECT_EQ(leaf->Parent(), &first);
    {
        Selector second;
        second.AttachChild(leaf);
        EXPECT_EQ(leaf->Parent(), &second);
        second.Evaluate();
        EXPECT_EQ(second.LastStatus(), TaskStatus::Running);
        answer = {};
        EXPECT_EQ(second.Evaluate(), TaskStatus::Failure);
    }
    EXPECT_EQ(leaf->Parent(), nullptr);
    first.AttachChild(std::make_shared<ConditionNode>([] { return false; }));
    EXPECT_EQ(first.Evaluate(), TaskStatus::Success);
    answer = TaskStatus::Success;
    first.Evaluate();
    EXPECT_EQ(first.LastStatus(), TaskStatus::Failure);
}
