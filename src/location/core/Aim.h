#pragma once

#include "location/core/ActivityTaker.h"

/// Where a finger has to go in a club, for whoever plays without eyes: the hand that shows what to do, the
/// automatic player and the tests. All points are pixels of the screen, y up, well inside what is meant and
/// clear of the UI. None: there is no such point in view now.
namespace Location::Aim {

/// Where it takes or taps that thing, and no other: as near as can be to its middle, or to `wanted` in the
/// world.
std::optional<Vec2> At(const Object& thing, std::optional<Vec2> wanted = {});
/// Where what it carries goes to that place when it is let go.
std::optional<Vec2> ToDrop(const Activity& carried, const ActivityTaker& place);
/// Where it touches nothing and so pulls the picture, as near to `wanted` as can be.
std::optional<Vec2> AtNothing(Vec2 wanted);

/// Where to hold what it carries so that the view goes towards this point of the world. None: the point is
/// well in view, or the view can go no further.
std::optional<Vec2> ToTravel(Vec2 point);

} // namespace Location::Aim
