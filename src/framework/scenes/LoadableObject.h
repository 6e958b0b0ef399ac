#pragma once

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
class LoadableObject : public Engine::Tracked,
                       public ISceneOffer,
                       public std::enable_shared_from_this<LoadableObject> {
public:
    explicit LoadableObject(std::string identifier) : identifier(std::move(identifier)) {}

    const std::string identifier;

    /// Also when it failed.
    bool IsDone() const { return isDone; }
    /// 0 to 1.
    virtual float Progress() const = 0;
    /// How much has been downloaded, such as "1.5/3.2 Mb"; empty when nobody needs to know.
    virtual std::string GetProgressBytesString() const;

    /// Begins now, unless it has begun before.
    LoadableObject& LoadAsync();
    /// The next change of scenes does it, or waits for its end.
    LoadableObject& LoadForNextScene();
    /// In the start scene: the first change of scenes does it. Elsewhere: now, and the next change waits for
    /// it.
    LoadableObject& LoadOnZeroScene();
    /// Changes to one of these scenes wait for it; none: all changes.
    LoadableObject& SetNecessaryFor(std::vector<std::string> scenes);
    /// Nobody waits for it any more.
    LoadableObject& ClearNecessaryAll();
    /// Counts as done.
    virtual void Dispose() { isDone = true; }

    /// "1.5/3.2 Mb"
    static std::string BytesToString(std::int64_t current, std::int64_t total);

    // ---- as an offer, which only sees to it that the right changes wait ----

    int Priority() const override { return 40; }
    bool IsValid() const override { return !isDone && dependentScenes; }
    OfferReply TryShow(const std::string& current, const std::string& target) override;

protected:
    virtual Steps GetInstruction() = 0;

    std::int64_t contentLength = 0; ///< of a download, in bytes

private:
    Steps Work(std::shared_ptr<LoadableObject> self);
    void Queue();
    bool IsNecessaryFor(const std::string& scene) const;

    bool isStarted = false, isDone = false;
    std::optional<std::vector<std::string>> dependentScenes;
};

} // namespace KOZ
