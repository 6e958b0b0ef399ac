#pragma once

#include "engine/events/Callback.h"

namespace Engine {

class Component;

/// Calls that components asked for later, in game time. See Component::CallAfter.
class Calls {
public:
    /// `every` 0: once.
    static void Add(Component& owner, Callback<> call, float after, float every);
    static void CancelOf(const Component& owner);
    /// For the frame loop: makes all that are due, the earliest first. A call never comes in the frame that
    /// asked for it.
    static void Run();
    static void Clear();
};

} // namespace Engine
