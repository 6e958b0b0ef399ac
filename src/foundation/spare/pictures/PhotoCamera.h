#pragma once

#include "engine/draw/Camera.h"

/// Takes pictures that are not saved.
class PhotoCamera : public Component {
public:
    Ref<Engine::Texture> DoPhoto() const;
    FIELDS(camera, size)

private:
    Ref<Engine::Camera> camera;
    Vec2 size{512, 512}; // pixels
};
