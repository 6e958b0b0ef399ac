#pragma once

#include "engine/draw/Camera.h"

namespace Game::Scripts::Interfaces {

class IUICameraProvider {
public:
    virtual ~IUICameraProvider() = default;
    virtual Ref<Engine::Camera> Camera() const = 0;
};

class IWorldCameraProvider {
public:
    virtual ~IWorldCameraProvider() = default;
    virtual Ref<Engine::Camera> Camera() const = 0;
};

} // namespace Game::Scripts::Interfaces

namespace Game::Scripts::Common {

/// One camera, for whoever asks for that of the UI or that of the world.
class WrappedCamera : public Interfaces::IUICameraProvider, public Interfaces::IWorldCameraProvider {
public:
    explicit WrappedCamera(Ref<Engine::Camera> camera) : camera(std::move(camera)) {}
    Ref<Engine::Camera> Camera() const override { return camera; }

private:
    Ref<Engine::Camera> camera;
};

} // namespace Game::Scripts::Common
