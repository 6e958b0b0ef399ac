#include "engine/home/Loop.h"

#include <emscripten.h>
#include <emscripten/html5.h>

namespace Engine {

constexpr double fullFrame = 25; // ms; what follows in the frame takes some, too

bool Loop::sharesWork = true;

namespace {

std::unique_ptr<Loop> running;
double begin = 0; // of this frame, ms

void End() {
    emscripten_cancel_main_loop();
    const int status = running->End();
    running = nullptr; // saves all
    EM_ASM({ Page.end($0); }, status);
}

void TakeTurn() {
    begin = emscripten_get_now();
    if (running && running->Turn() == Loop::Next::End) End();
}

/// A hidden page gets no frames, in which the game would hear that it is hidden.
EM_BOOL OnVisibility(int, const EmscriptenVisibilityChangeEvent*, void*) {
    TakeTurn();
    return EM_FALSE;
}

} // namespace

/// For the page, when the game begins in another one.
extern "C" EMSCRIPTEN_KEEPALIVE void EndLoop() {
    if (running) End();
}

int Loop::Run(std::unique_ptr<Loop> loop) {
    running = std::move(loop);
    emscripten_set_visibilitychange_callback(nullptr, false, OnVisibility);
    emscripten_set_main_loop(TakeTurn, 0, false);
    return 0;
}

void Loop::Wait(double) {}

bool Loop::IsFrameFull() { return emscripten_get_now() - begin >= fullFrame; }

} // namespace Engine
