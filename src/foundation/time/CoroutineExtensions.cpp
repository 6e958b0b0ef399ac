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

Steps Lerp(float duration, Callback<float> onUpdate, std::function<float(float)> ease,
           Callback<> onComplete) {
    for (float part = 0; part < 1; part += Time::Delta() / duration) {
        if (onUpdate) onUpdate(ease(part));
        co_await FrameEnd();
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

Running CoroutineExtensions::LerpUpdate(Component& owner, float duration, Callback<float> onUpdate,
                                        std::function<float(float)> ease, Callback<> onComplete) {
    return owner.Start(Lerp(duration, std::move(onUpdate), std::move(ease), std::move(onComplete)));
}

} // namespace Game::Scripts::Extensions

namespace Game::Scripts::Interfaces {

Running CoroutineRunnerExtensions::DelayedCall(ICoroutineRunner& runner, float delay, Callback<> call) {
    return runner.RunCoroutine(CallAfter(Seconds(delay), std::move(call)));
}

} // namespace Game::Scripts::Interfaces
