#pragma once

#include "engine/draw/Picture.h"

namespace Engine {

/// Decodes pictures that will soon come into view, on a thread of its own, so that a scrolling room never
/// stutters. It works while there is a window; without one, pictures are decoded when somebody looks.
namespace LookAhead {

inline std::atomic<bool> isOn = false;
/// How far beyond the view things count as near, in parts of its width.
constexpr float reach = 0.5f;

void Start();
void Stop();
void Want(Picture& picture);

} // namespace LookAhead

} // namespace Engine
