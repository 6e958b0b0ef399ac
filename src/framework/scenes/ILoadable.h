#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// What a change of scenes can wait for; see `SceneLoaderBase::AddLoadable`. Most such work is a
/// `LoadableObject`.
class ILoadable : public Engine::Tracked {
public:
    explicit ILoadable(std::string identifier) : identifier(std::move(identifier)) {}

    const std::string identifier;

    virtual bool IsDone() const = 0;
    /// 0 to 1.
    virtual float Progress() const = 0;
    /// How much has been downloaded, such as "1.5/3.2 Mb"; empty when nobody needs to know.
    virtual std::string GetProgressBytesString() const { return {}; }
    /// What the change runs when its turn comes. When these steps fail or end before it is done, it is given
    /// up. Without any, the change only waits.
    virtual Steps GetEnumerator() { return {}; }
    /// Counts as done from now on.
    virtual void Dispose() = 0;
};

} // namespace KOZ
