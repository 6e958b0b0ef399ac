#pragma once

#include "engine/Engine.h"

namespace Game::Scripts::Extensions {

/// Calls that come later, in game time. They belong to a component, which is where the wait ends when its
/// object is switched off or goes.
///
///     CoroutineExtensions::DelayedCall(*this, 2, {this, &Door::Close});
class CoroutineExtensions {
public:
    /// `Stop` the handle to call it off.
    static Running DelayedCall(Component& owner, float delay, Callback<> call);
    /// In the physics step by which `delay` has passed.
    static Running DelayedCallFixedUpdate(Component& owner, float delay, Callback<> call);
    /// As soon as this frame has been drawn.
    static Running NextFrameCall(Component& owner, Callback<> call);
    /// For ever, after each `interval`; the first one begins when `delay` has passed. 0: once a frame.
    static Running RepeatingCall(Component& owner, float delay, float interval, Callback<> call);

    /// Tells `onUpdate` how far it has come: 0 at once, then once a frame, and exactly 1 at the end, each put
    /// through `ease`.
    static Running LerpUpdate(Component& owner, float duration, Callback<float> onUpdate,
                              std::function<float(float)> ease, Callback<> onComplete = {});
    /// The same once in each physics step.
    static Running LerpFixedUpdate(Component& owner, float duration, Callback<float> onUpdate,
                                   std::function<float(float)> ease, Callback<> onComplete = {});

    /// To wait for: ends when so many frames have been drawn.
    static Running WaitForEndOfFrames(Component& owner, int numberOfFrames);
    /// To wait for, or to start: ends when all of them have.
    static Steps WaitAll(std::vector<Running> handles);
    static void StopCoroutineIfNotNull(const Running& handle) { Engine::Stop(handle); }
};

} // namespace Game::Scripts::Extensions

namespace Game::Scripts::Interfaces {

/// Lends its steps to those that have none of their own, such as the nodes of a behaviour tree.
class ICoroutineRunner {
public:
    virtual ~ICoroutineRunner() = default;
    virtual Running RunCoroutine(Steps routine) = 0;
};

class CoroutineRunnerExtensions {
public:
    static Running DelayedCall(ICoroutineRunner& runner, float delay, Callback<> call);
};

} // namespace Game::Scripts::Interfaces
