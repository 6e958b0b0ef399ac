#include "location/core/LocationController.h"

#include "engine/draw/Camera.h"

namespace Location {

COMPONENT(LocationController, Component, ChangeXMaxCamera, ChangeXMaxTutorial, ChangeYMinTutorial)

/// The middle, where there is no room between the ends.
static float Hold(float value, float min, float max) {
    return min < max ? std::clamp(value, min, max) : (min + max) / 2;
}

Vec3 Area::Clamp(Vec3 point) const { return {Hold(point.x, xMIN, xMAX), Hold(point.y, yMIN, yMAX), point.z}; }

Vec3 Area::RandomPoint() const { return {Random::Float(xMIN, xMAX), Random::Float(yMIN, yMAX)}; }

Area LocationController::CameraArea() {
    if (!current) return {};
    const Ref<Engine::Camera> camera = Engine::Camera::Main();
    const float half = camera ? camera->Size().x / 2 : 0;
    return {current->xCameraMIN + half, current->xCameraMAX - half, current->yCameraMIN, current->yCameraMAX};
}

Area LocationController::ActivityArea() {
    if (!current) return {};
    return {current->xActivityMIN, current->xActivityMAX, current->yActivityMIN, current->yActivityMAX};
}

Area LocationController::PersonageArea() {
    if (!current) return {};
    return {current->xActivityMIN, current->xActivityMAX, current->yPersonageMIN, current->yPersonageMAX};
}

} // namespace Location
