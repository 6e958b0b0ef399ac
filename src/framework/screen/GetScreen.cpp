#include "framework/screen/GetScreen.h"

namespace KOZ {

Ref<Engine::Camera> GetScreen::FindCamera() {
    Ref<Engine::Camera> main = Engine::Camera::Main();
    if (main && main->object->tag == "MainCamera") return main;
    if (Ref<Engine::Camera> named = Engine::Camera::Find("Main Camera")) return named;
    return main;
}

static Vec3 ToCorner(const Engine::Camera& camera) { return {camera.Size().x / 2, camera.halfHeight, 0}; }

Vec3 GetScreen::MinWorld(const Engine::Camera& camera) {
    return camera.transform->Position() - ToCorner(camera);
}
Vec3 GetScreen::MaxWorld(const Engine::Camera& camera) {
    return camera.transform->Position() + ToCorner(camera);
}

} // namespace KOZ
