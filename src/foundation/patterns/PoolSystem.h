#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::PoolModule {

/// Things that are used again and again instead of being made anew each time. They go with their scene. Its
/// owner says which are free, and how a new one is made.
///
///     PoolSystem<Particles> sparks;
///     sparks.GetObjectOrNull([](const Particles& it) { return !it.IsPlaying(); }, [this] { return
///     Copy(*spark); });
template <class T> class PoolSystem {
public:
    using Condition = std::function<bool(const T&)>;
    using Factory = std::function<Ref<T>()>;

    /// The first that passes the condition, or else a new one from the factory. Either may be none.
    Ref<T> GetObjectOrNull(const Condition& condition, const Factory& factory) {
        std::erase(objects, nullptr);
        for (const Ref<T>& it : objects)
            if (condition && condition(*it)) return it;
        const Ref<T> made = factory ? factory() : nullptr;
        if (made) objects.push_back(made);
        return made;
    }

private:
    std::vector<Ref<T>> objects;
};

/// Passes what is switched on itself, whatever its parents are.
inline bool ActiveSelfObjectCondition(const Component& it) { return it.object->IsActive(); }

} // namespace Game::Scripts::PoolModule
