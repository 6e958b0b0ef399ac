#pragma once

#include "engine/Engine.h"

namespace Engine {

/// Physics steps come 50 times a second, pictures more often. So what a step moved is drawn between its last
/// two places, while all code reads the stepped one.
namespace Smoothing {
/// Draws a transform, with all below, `shift` away from where it stands and `turn` degrees turned about that
/// place.
void Set(Transform& body, Vec2 shift, float turn);
void Set(Transform& body, Vec3 shift, const Quaternion& turn);
/// Physics answers with `Set` for each body that moves.
extern Event<> onRenew;
/// Before each drawing: forgets them all, and asks anew.
void Renew();
} // namespace Smoothing

/// Where a transform is to be drawn. All renderers use this in place of `World()`.
Matrix DrawnPlace(const Transform& transform);

} // namespace Engine
