#pragma once

#include "engine/steps/Steps.h"

#include <vector>

namespace Engine {

class Component;

/// A sequence that the game drives. Keep `Running` handles; they read "none" once it has ended.
class Machine : public Tracked {
public:
    /// Ends it; a step that runs right now still finishes.
    void Stop() {
        stopped = true;
        EndLife();
    }
    std::string Describe() const override;

private:
    friend class Machines;

    /// Goes on until something has to be waited for. False once all has ended.
    bool Step();
    bool IsOver() const;

    Ref<Component> owner;
    std::vector<Steps> stack; ///< the innermost sequence last
    Wait wait;
    double since = 0; ///< on the wait's own clock
    int frame = 0;    ///< in which the wait began
    unsigned round = 0;
    bool stopped = false;
    bool stepping = false;
    bool awaited = false; ///< another machine waits for this one's end
};

using Running = Ref<Machine>;

inline void Stop(const Running& machine) {
    if (Machine* it = machine.Get()) it->Stop();
}

/// All running machines. The frame loop calls the `Go…` functions.
class Machines {
public:
    /// Runs the first step inside the call; `field` holds the handle before that. What still ran in it ends.
    static void Start(Running& field, Component& owner, Steps steps);
    static void StopOf(const Component& owner);
    static void StopAll();

    static void GoOnFrame();
    static void GoOnPhysicsStep();
    static void GoOnFrameEnd();
    static int Count();

private:
    static void GoOn(Wait::For from, Wait::For to);
    static void End(size_t index);
};

} // namespace Engine
