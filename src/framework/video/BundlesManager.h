#pragma once

#include "engine/video/VideoPlayer.h"

namespace KOZ::AssetBundles {

/// A pack of content that was downloaded.
class IContentBundle {
public:
    virtual ~IContentBundle() = default;
    /// None when it has no video of that name.
    virtual Ref<Engine::VideoClip> LoadVideo(const std::string& name) = 0;
};

/// Whoever brings such packs. The game itself has none: it carries all its content.
class BundlesManager : public Engine::Tracked {
public:
    static inline Ref<BundlesManager> instance;

    virtual int CountBundles() const = 0;
    /// Calls before the next change of scenes ends; with none when the pack can't be had.
    virtual void LoadForNextScene(int index, std::function<void(IContentBundle*)> onReady) = 0;
};

} // namespace KOZ::AssetBundles
