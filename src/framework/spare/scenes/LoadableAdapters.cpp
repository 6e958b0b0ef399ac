#include "framework/spare/scenes/LoadableAdapters.h"

#include "framework/scenes/SceneLoaderBase.h"

namespace KOZ {

constexpr double unknownProgressSpeed = 0.3; // of the whole, in a second

float LoadableEnumerator::Progress() const { return float(std::fmod(Time::Now() * unknownProgressSpeed, 1)); }

LoadableAsyncOperation::LoadableAsyncOperation(Operation operation)
    : ILoadable(operation ? Text(std::hash<Operation>()(operation)) : ""), operation(std::move(operation)) {}

LoadableAsyncOperation& LoadableAsyncOperation::OnComplete(Callback<Operation> onComplete) {
    if (onComplete.IsNone()) throw std::invalid_argument("onComplete");
    if (IsDone())
        onComplete(operation);
    else
        operation->WhenDone(std::move(onComplete));
    return *this;
}

LoadableAsyncOperation& LoadableAsyncOperation::LoadForNextScene() {
    SceneLoaderBase::AddLoadable(shared_from_this());
    return *this;
}

std::shared_ptr<LoadableAsyncOperation>
LoadableExtensions::OnComplete(Ref<Engine::SceneLoad> operation,
                               Callback<Ref<Engine::SceneLoad>> onComplete) {
    auto loadable = std::make_shared<LoadableAsyncOperation>(std::move(operation));
    loadable->OnComplete(std::move(onComplete));
    return loadable;
}

} // namespace KOZ
