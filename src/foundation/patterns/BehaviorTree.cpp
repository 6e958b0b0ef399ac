#include "foundation/patterns/BehaviorTree.h"

namespace Game::Scripts::BehaviorTree {

TaskStatus Sequence::Evaluate() {
    TaskStatus result = TaskStatus::Success;
    for (const auto& child : children) {
        TaskStatus status = child->Evaluate();
        if (status == TaskStatus::Failure) return status;
        if (status == TaskStatus::Running) result = status;
    }
    return result;
}

TaskStatus Selector::Evaluate() {
    for (const auto& child : children) {
        TaskStatus status = child->Evaluate();
        if (status != TaskStatus::Failure) return status;
    }
    return TaskStatus::Failure;
}

TaskStatus Parallel::Evaluate() {
    int failed = 0, succeeded = 0;
    for (const auto& child : children) {
        TaskStatus status = child->Evaluate();
        failed += status == TaskStatus::Failure;
        succeeded += status == TaskStatus::Success;
        if (failed == numRequiredToFail) return TaskStatus::Failure;
        if (succeeded == numRequiredToSucceed) return TaskStatus::Success;
    }
    return TaskStatus::Running;
}

COMPONENT(Tree, Component)

} // namespace Game::Scripts::BehaviorTree
