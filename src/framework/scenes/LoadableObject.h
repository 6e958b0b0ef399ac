#pragma once

#include "framework/scenes/ILoadable.h"
#include "framework/scenes/SceneOffer.h"

namespace KOZ {

/// Work that a change of scenes can wait for behind the dark screen, such as a table of texts or a download.
/// It lives at least until it is done.
///
///     class Table : public LoadableObject {
///         float Progress() const override;
///         Steps GetInstruction() override; // the work itself
///     };
///     std::make_shared<Table>("Words")->LoadForNextScene();
class LoadableObject : public ILoadable,
                       public ISceneOffer,
                       public std::enable_shared_from_this<LoadableObject> {
public:
    explicit LoadableObject(std::string identifier) : ILoadable(std::move(identifier)) {}

    /// Also when it failed.
    bool IsDone() const override { return isDone; }
    std::string GetProgressBytesString() const override;
    /// Whether its identifier is a whole https address.
    bool IsValidURL() const;
    /// Begins unless it has begun, and ends when it is done.
    Steps GetEnumerator() override;

    /// Begins now, unless it has begun before.
    LoadableObject& LoadAsync();
    /// The next change of scenes does it, or waits for its end.
    LoadableObject& LoadForNextScene();
    LoadableObject& Preload() { return LoadForNextScene(); }
    LoadableObject& SetNecessaryAll() { return LoadForNextScene(); }
    /// In the start scene: the first change of scenes does it. Elsewhere: now, and the next change waits for
    /// it.
    LoadableObject& LoadOnZeroScene();
    /// Changes to one of these scenes wait for it; none: all changes.
    LoadableObject& SetNecessaryFor(std::vector<std::string> scenes);
    /// Nobody waits for it any more.
    LoadableObject& ClearNecessaryAll();
    void Dispose() override { isDone = true; }

    /// "1.5/3.2 Mb"
    static std::string BytesToString(std::int64_t current, std::int64_t total);

    // ---- as an offer, which only sees to it that the right changes wait ----

    int Priority() const override { return 40; }
    bool IsValid() const override { return !isDone && dependentScenes; }
    OfferReply TryShow(const std::string& current, const std::string& target) override;
    const std::vector<std::string>& ScenesList() const override {
        return dependentScenes ? *dependentScenes : ISceneOffer::ScenesList();
    }

protected:
    virtual Steps GetInstruction() = 0;

    std::int64_t contentLength = 0; ///< of a download, in bytes

private:
    Steps Work(std::shared_ptr<LoadableObject> self);
    bool IsNecessaryFor(const std::string& scene) const;

    bool isStarted = false, isDone = false;
    std::optional<std::vector<std::string>> dependentScenes;
};

} // namespace KOZ
