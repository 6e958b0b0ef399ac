#pragma once

#include "engine/Engine.h"

/// How opponents decide. Each frame the tree is asked from its root, and nothing is remembered from the frame
/// before: what needs a memory keeps it in a node of its own.
namespace Game::Scripts::BehaviorTree {

enum class TaskStatus : std::int32_t { Running = 1, Success = 2, Failure = 3 };

class Node;
using Nodes = std::vector<std::shared_ptr<Node>>;

class Node {
public:
    explicit Node(const Nodes& children = {});
    Node(const Node&) = delete;
    virtual ~Node();
    virtual TaskStatus Evaluate() = 0;

    /// As the last child. It may stay the child of another one as well.
    void AttachChild(std::shared_ptr<Node> node);
    /// The one that it was attached to last; none for a root.
    Node* Parent() const { return parent; }
    /// What a sequence, a selector or a parallel said last. Before that, and for leaves, 0.
    TaskStatus LastStatus() const { return taskStatus; }

protected:
    TaskStatus Store(TaskStatus status) { return taskStatus = status; }

    Nodes children;

private:
    Node* parent = nullptr;
    TaskStatus taskStatus{};
};

/// All, one after the other, until one fails. It is running when one of them is.
class Sequence : public Node {
public:
    using Node::Node;
    TaskStatus Evaluate() override;
};

/// The first that doesn't fail.
class Selector : public Node {
public:
    using Node::Node;
    TaskStatus Evaluate() override;
};

/// Asks them one after the other until exactly so many have failed or succeeded; else it is running. With -1
/// for both all are always asked.
class Parallel : public Node {
public:
    Parallel(const Nodes& children, int numRequiredToFail, int numRequiredToSucceed)
        : Node(children), numRequiredToFail(numRequiredToFail), numRequiredToSucceed(numRequiredToSucceed) {}
    TaskStatus Evaluate() override;

private:
    int numRequiredToFail, numRequiredToSucceed;
};

class ConditionNode : public Node {
public:
    explicit ConditionNode(std::function<bool()> condition) : condition(std::move(condition)) {}
    TaskStatus Evaluate() override { return condition() ? TaskStatus::Success : TaskStatus::Failure; }

private:
    std::function<bool()> condition;
};

/// Succeeds by chance, anew each time that it is asked.
class ProbabilityNode : public ConditionNode {
public:
    /// 0 is never, 1 all but always.
    explicit ProbabilityNode(float probability)
        : ConditionNode([probability] { return Random::Float(0, 1) < probability; }) {}
};

class FunctionalNode : public Node {
public:
    explicit FunctionalNode(std::function<TaskStatus()> function) : function(std::move(function)) {}
    TaskStatus Evaluate() override { return function(); }

private:
    std::function<TaskStatus()> function;
};

class LoggerNode : public Node {
public:
    LoggerNode(std::string message, TaskStatus result) : message(std::move(message)), result(result) {}
    TaskStatus Evaluate() override {
        Log::Message(message);
        return result;
    }

private:
    std::string message;
    TaskStatus result;
};

/// Asks its tree once a frame.
class Tree : public Component {
protected:
    /// Once, when it starts. No root: it does nothing.
    virtual std::shared_ptr<Node> SetupTree() = 0;

    void OnStarted() override { root = SetupTree(); }
    void OnFrame() override {
        if (root) root->Evaluate();
    }

private:
    std::shared_ptr<Node> root;
};

} // namespace Game::Scripts::BehaviorTree
