/*
 * Each composite asks its children in order, folds their answers into one and stores it as its
 * last status. Children are shared between owners, while the parent is a plain pointer back that
 * doesn't keep anything alive.
 */
#include "foundation/patterns/BehaviorTree.h"

namespace Game::Scripts::BehaviorTree {

Node::Node(const Nodes& given) {
    for (const auto& child : given) AttachChild(child);
}

Node::~Node() {
    // A shared child may have been attached to another node since; that parent must stay.
    for (const auto& child : children)
        if (child->parent == this) child->parent = nullptr;
}

void Node::AttachChild(std::shared_ptr<Node> node) {
    node->parent = this;
    children.push_back(std::move(node));
}

TaskStatus Sequence::Evaluate() {
    TaskStatus result = TaskStatus::Success;
    for (const auto& child : children) {
        TaskStatus status = child->Evaluate();
        if (status == TaskStatus::Failure) return Store(status);
        // A running child doesn't stop the pass: the later ones are still asked, and a failure
        // among them wins.
        if (status == TaskStatus::Running)
            result = status;
        else if (status != TaskStatus::Success)
            return Store(TaskStatus::Success); // a child that gives no answer ends the pass
    }
    return Store(result);
}

TaskStatus Selector::Evaluate() {
    for (const auto& child : children) {
        TaskStatus status = child->Evaluate();
        if (status == TaskStatus::Running || status == TaskStatus::Success) return Store(status);
    }
    return Store(TaskStatus::Failure);
}

TaskStatus Parallel::Evaluate() {
    int failed = 0, succeeded = 0;
    for (const auto& child : children) {
        TaskStatus status = child->Evaluate();
        failed += status == TaskStatus::Failure;
        succeeded += status == TaskStatus::Success;
        // With 2 to fail and 1 to succeed, the answers Failure, Running, Success give Success, and
        // a fourth child isn't asked.
        if (failed == numRequiredToFail) return Store(TaskStatus::Failure);
        if (succeeded == numRequiredToSucceed) return Store(TaskStatus::Success);
    }
    return Store(TaskStatus::Running);
}

COMPONENT(Tree, Component)

} // namespace Game::Scripts::BehaviorTree
