#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::PoolModule {

/// Things that are used again and again instead of being made anew each time. They go with their scene.
///
///     Pool<Particles> sparks{[this] { return Copy(*spark); },
///                            [](const Particles& it) { return !it.IsPlaying(); }};
///     sparks.GetObject()->Play();
template <std::derived_from<Component> T> class Pool {
public:
    using Create = std::function<Ref<T>()>;
    using IsFree = std::function<bool(const T&)>;

    explicit Pool(
        Create create, IsFree isFree = [](const T& it) { return !it.object->IsActive(); })
        : create(std::move(create)), isFree(std::move(isFree)) {}

    /// The first free one, or else a new one.
    Ref<T> GetObject() {
        std::erase(objects, nullptr);
        for (const Ref<T>& it : objects)
            if (isFree(*it)) return it;
        return objects.emplace_back(create());
    }

private:
    Create create;
    IsFree isFree;
    std::vector<Ref<T>> objects;
};

} // namespace Game::Scripts::PoolModule
