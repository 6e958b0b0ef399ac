#include "foundation/time/CoroutineExtensions.h"

namespace {

Steps CallAfter(Engine::Wait wait, Callback<> call) {
    co_await wait;
    call();
}

Steps CallInPhysicsStep(float delay, Callback<> call) {
    const double due = Time::Physics() + delay - 1e-6; // the clock adds steps up
    while (Time::Physics() < due) co_await Engine::PhysicsStep();
    call();
}

Steps Repeat(float delay, float interval, Callback<> call) {
    co_await Seconds(delay);
    while (true) {
        co_await Seconds(interval);
        call();
    }
}

Steps FrameEnds(int number) {
    for (; number > 0; --number) co_await FrameEnd();
}

Steps Lerp(Engine::Wait step, float duration, Callback<float> onUpdate, std::function<float(float)> ease,
           Callback<> onComplete) {
    const bool isPhysics = step.what == Engine::Wait::For::PhysicsStep;
    for (float part = 0; part < 1; part += (isPhysics ? Time::stepLength : Time::Delta()) / duration) {
        if (onUpdate) onUpdate(ease(part));
        co_await step;
    }
    if (onUpdate) onUpdate(ease(1));
    onComplete();
}

} // namespace

namespace Game::Scripts::Extensions {

Running CoroutineExtensions::DelayedCall(Component& owner, float delay, Callback<> call) {
    return owner.Start(CallAfter(Seconds(delay), std::move(call)));
}

Running CoroutineExtensions::DelayedCallFixedUpdate(Component& owner, float delay, Callback<> call) {
    return owner.Start(CallInPhysicsStep(delay, std::move(call)));
}

Running CoroutineExtensions::NextFrameCall(Component& owner, Callback<> call) {
    return owner.Start(CallAfter(FrameEnd(), std::move(call)));
}

Running CoroutineExtensions::RepeatingCall(Component& owner, float delay, float interval, Callback<> call) {
    return owner.Start(Repeat(delay, interval, std::move(call)));
}

Running CoroutineExtensions::LerpUpdate(Component& owner, float duration, Callback<float> onUpdate,
                                        std::function<float(float)> ease, Callback<> onComplete) {
    return owner.Start(
        Lerp(FrameEnd(), duration, std::move(onUpdate), std::move(ease), std::move(onComplete)));
}

Running CoroutineExtensions::LerpFixedUpdate(Component& owner, float duration, Callback<float> onUpdate,
                                             std::function<float(float)> ease, Callback<> onComplete) {
    return owner.Start(
        Lerp(Engine::PhysicsStep(), duration, std::move(onUpdate), std::move(ease), std::move(onComplete)));
}

Running CoroutineExtensions::WaitForEndOfFrames(Component& owner, int numberOfFrames) {
    return owner.Start(FrameEnds(numberOfFrames));
}

Steps CoroutineExtensions::WaitAll(std::vector<Running> handles) {
    for (const Running& handle : handles)
        if (handle) co_await handle;
}

} // namespace Game::Scripts::Extensions

namespace Game::Scripts::Interfaces {

Running CoroutineRunnerExtensions::DelayedCall(ICoroutineRunner& runner, float delay, Callback<> call) {
    return runner.RunCoroutine(CallAfter(Seconds(delay), std::move(call)));
}

} // namespace Game::Scripts::Interfaces
