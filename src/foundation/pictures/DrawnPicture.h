#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/Texture.h"

/// What a camera with a solid background sees now, in so many pixels. None where nothing can be drawn, as
/// without OpenGL: so no blank picture is kept in place of a child's work.
inline Ref<Engine::Texture> TakeDrawnPicture(Engine::Camera& camera, Vec2 size) {
    const Ref<Engine::Texture> picture = camera.TakePicture(int(size.x), int(size.y));
    if (picture->Get(0, 0).a > 0) return picture;
    picture->Release();
    return nullptr;
}
