#pragma once

#include "framework/scenes/LoadableObject.h"

namespace KOZ {

/// Lets a change of scenes wait for any steps.
///
///     std::make_shared<LoadableEnumerator>("Album", SortPhotos())->LoadForNextScene();
class LoadableEnumerator : public LoadableObject {
public:
    LoadableEnumerator(std::string identifier, Steps instruction)
        : LoadableObject(std::move(identifier)), instruction(std::move(instruction)) {}

    /// Nobody knows how far the steps are, so it grows and starts over.
    float Progress() const override;

protected:
    Steps GetInstruction() override { return instruction; }

private:
    Steps instruction;
};

/// Lets it wait for another scene that is on its way in or out.
class LoadableAsyncOperation : public ILoadable, public std::enable_shared_from_this<LoadableAsyncOperation> {
public:
    using Operation = Ref<Engine::SceneLoad>;

    /// None counts as done.
    explicit LoadableAsyncOperation(Operation operation);

    bool IsDone() const override { return disposed || !operation || operation->IsDone(); }
    float Progress() const override { return operation ? operation->Progress() : 1; }
    void Dispose() override { disposed = true; }
    /// Takes `Dispose` back.
    void Reset() { disposed = false; }

    /// Calls at its end, or at once when it counts as done. Throws when there is nothing to call.
    LoadableAsyncOperation& OnComplete(Callback<Operation> onComplete);
    LoadableAsyncOperation& LoadForNextScene();

private:
    Operation operation;
    bool disposed = false;
};

class LoadableExtensions {
public:
    static std::shared_ptr<LoadableAsyncOperation> OnComplete(Ref<Engine::SceneLoad> operation,
                                                              Callback<Ref<Engine::SceneLoad>> onComplete);
};

} // namespace KOZ
