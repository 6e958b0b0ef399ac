#pragma once

#include "framework/services/AgentObject.h"

namespace KOZ {

/// Runs steps that belong to no component of the scene: for the whole game, or as long as the current scene
/// lasts.
class CoroutineHandler : public AgentObject<CoroutineHandler> {
public:
    /// The first step runs inside the call.
    static Running Start(Steps steps, bool bindOnScene = false);
    /// Calls after a wait, once or again and again.
    static Running Start(Engine::Wait wait, Callback<> call, bool bindOnScene = true, bool repeating = false);
    static Running StartOnScene(Steps steps) { return Start(std::move(steps), true); }
    /// Such a wait and its call, as steps that are not started yet.
    static Steps InstructionCallback(Engine::Wait wait, Callback<> call, bool repeating = false);

    /// None is ignored, and so is what has ended.
    static void Stop(const Running& running) { Engine::Stop(running); }
    /// Steps that were started here.
    static void Stop(const Steps& steps);
    static void StopAllOnScene();
};

} // namespace KOZ
