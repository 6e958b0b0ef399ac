#include "engine/home/Loop.h"

#include <chrono>
#include <thread>

namespace Engine {

constexpr std::chrono::milliseconds restStep(100);

bool Loop::sharesWork = false;

int Loop::Run(std::unique_ptr<Loop> loop) {
    for (Next next; (next = loop->Turn()) != Next::End;)
        if (next == Next::Rest) std::this_thread::sleep_for(restStep);
    return loop->End();
}

void Loop::Wait(double seconds) {
    if (seconds > 0) std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
}

/// For tests that share work: each piece takes a frame.
bool Loop::IsFrameFull() { return sharesWork; }

} // namespace Engine
