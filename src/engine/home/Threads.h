#pragma once

#include <functional>

/// A desktop has several threads, a browser's page only one.
namespace Engine::Threads {

/// Whoever is in one lane waits only for those in it.
enum class Lane { Texts, Pictures };
/// Calls `step` until it returns false, in turn with others of its lane: on a thread of the lane's own, or
/// else between frames. A step must not throw, and a short one holds up no frame.
void GoOnLater(Lane lane, std::function<bool()> step);
/// For the frame loop: the time between two frames.
void BetweenFrames();

/// Calls `work` with each number from 0 to `count` - 1, side by side where that can be, and waits for all.
void SideBySide(int count, const std::function<void(int)>& work);

} // namespace Engine::Threads
