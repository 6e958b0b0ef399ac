#pragma once

#include "engine/objects/Transform.h"

namespace Engine {

/// What hops is larger for a moment only. What is hung on it or taken off meanwhile keeps the size that it
/// has while all stand still.
namespace Swell {
/// Call it after each `SetScale` of the hop. It holds until the scale is set once more.
void Note(const Transform& what, Vec3 scaleAtRest);
/// How large its axes are in the world once nothing hops.
Vec3 WorldScaleAtRest(const Transform& what);
} // namespace Swell

} // namespace Engine
