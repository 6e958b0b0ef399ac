#pragma once

#include "engine/draw/Picture.h"

namespace Engine {

/// Decodes pictures before they come into view, on a thread of its own, so that no frame waits for them. It
/// works while there is a window; without one, pictures are decoded when somebody looks.
namespace LookAhead {

inline std::atomic<bool> isOn = false;
/// How far beyond the view things count as near, in parts of its width.
constexpr float reach = 0.5f;

void Start();
void Stop();
/// It will soon be seen.
void Want(Picture& picture);
/// They may be seen at some time: it comes to them when nothing else is wanted, and holds them until the next
/// call.
void Foresee(std::vector<std::shared_ptr<Picture>> pictures);
bool IsForeseen(const Picture& picture);

} // namespace LookAhead

} // namespace Engine
