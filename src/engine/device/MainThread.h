#pragma once

#include <functional>

/// The way from any other thread into the game, which runs on the thread that started the program.
namespace Engine::MainThread {

bool IsCurrent();

/// Runs `call` on the main thread in its next frame; may be called from any thread, the main one included.
void Post(std::function<void()> call);

/// Once a frame: runs what was posted, in order. What is posted meanwhile waits for the next frame. A call
/// that throws is logged and the others still run.
void RunPosted();

} // namespace Engine::MainThread
