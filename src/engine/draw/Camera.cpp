#include "engine/draw/Camera.h"

#include "engine/device/Screen.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/DrawnPlace.h"

namespace Engine {

COMPONENT(Camera, Component)

namespace {

std::vector<Camera*> cameras;

} // namespace

float Camera::PixelWidth() const {
    if (pictureSize.x > 0) return pictureSize.x;
    return std::max(1.f, viewport.width * float(target ? target->Width() : Screen::width));
}

float Camera::PixelHeight() const {
    if (pictureSize.y > 0) return pictureSize.y;
    return std::max(1.f, viewport.height * float(target ? target->Height() : Screen::height));
}

Rect Camera::View() const {
    const Vec2 at = transform->Position(), size = Size();
    return {at.x - size.x / 2, at.y - size.y / 2, size.x, size.y};
}

bool Camera::Covers(Vec2 screen) const {
    const Vec2 part = ScreenToViewport(screen);
    return !target && part.x >= 0 && part.y >= 0 && part.x <= 1 && part.y <= 1;
}

Vec3 Camera::ViewportToWorld(Vec3 part) const {
    const Vec2 size = Size();
    return transform->Position() +
           transform->Turn() * Vec3((part.x - 0.5f) * size.x, (part.y - 0.5f) * size.y, part.z);
}

Vec3 Camera::WorldToViewport(Vec3 world) const {
    const Vec2 size = Size();
    const Vec3 local = transform->Turn().Inverse() * (world - transform->Position());
    return {local.x / size.x + 0.5f, local.y / size.y + 0.5f, local.z};
}

Vec3 Camera::ScreenToViewport(Vec3 screen) const {
    const float width = float(target ? target->Width() : Screen::width),
                height = float(target ? target->Height() : Screen::height);
    return {(screen.x - viewport.x * width) / PixelWidth(), (screen.y - viewport.y * height) / PixelHeight(),
            screen.z};
}

Vec3 Camera::ViewportToScreen(Vec3 part) const {
    const float width = float(target ? target->Width() : Screen::width),
                height = float(target ? target->Height() : Screen::height);
    return {part.x * PixelWidth() + viewport.x * width, part.y * PixelHeight() + viewport.y * height, part.z};
}

Ref<Texture> Camera::TakePicture(int width, int height, bool transparent) {
    Ref<Texture> picture = Texture::New(width, height);
    pictureSize = {float(picture->Width()), float(picture->Height())};
    const Color former = clearColor;
    const bool cleared = std::exchange(clears, true);
    if (transparent) clearColor = {0, 0, 0, 0};
    World::onLayout.Raise(); // the UI before this camera takes the picture's shape
    Drawing::TakePicture(*this, *picture);
    clears = cleared;
    clearColor = former;
    pictureSize = {};
    World::onLayout.Raise();
    return picture;
}

Ref<Camera> Camera::Main() {
    for (Camera* camera : cameras)
        if (camera->object->tag == "MainCamera") return camera;
    return cameras.empty() ? nullptr : cameras.front();
}

const std::vector<Camera*>& Camera::All() {
    auto isLower = [](const Camera* a, const Camera* b) { return a->depth < b->depth; };
    if (!std::is_sorted(cameras.begin(), cameras.end(), isLower))
        std::stable_sort(cameras.begin(), cameras.end(), isLower);
    return cameras;
}

Ref<Camera> Camera::Find(std::string_view objectName) {
    for (Camera* camera : cameras)
        if (camera->object->name == objectName) return camera;
    return nullptr;
}

void Camera::OnShown() { cameras.push_back(this); }
void Camera::OnHidden() { std::erase(cameras, this); }

} // namespace Engine
