#pragma once

#include "engine/Engine.h"

namespace Engine {

class Camera;
class Renderer;

/// What a finger meets in the UI.
struct UiHit {
    Ref<Object> object;
    Ref<Renderer> element; ///< compare `DrawOrder::PlaceOf(*element)` with that of a collider's object
    Ref<Camera> camera;    ///< none for canvases over all cameras
    explicit operator bool() const { return bool(object); }
};

/// The front-most UI element at a point of the screen (pixels, y up). Elements that are no ray targets, are
/// clipped away there, or stand in a group that lets rays through don't count; nor do canvases whose hit
/// testing is off.
UiHit HitTest(Vec2 screenPoint);
/// All of them there, the front-most first.
std::vector<UiHit> AllHits(Vec2 screenPoint);

} // namespace Engine
