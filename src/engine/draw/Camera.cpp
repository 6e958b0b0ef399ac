/*
 * Turns points between the world, a camera's viewport and the screen, and keeps the list of shown
 * cameras. Plain cameras are reckoned from position, turn and size; the others go through
 * `ViewMatrix` and `Projection`. Sizes rest on `PixelWidth` and `PixelHeight`, which `TakePicture`
 * overrides through `pictureSize` while it draws.
 */
#include "engine/draw/Camera.h"

#include "engine/device/Screen.h"
#include "engine/draw/CameraFilter.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/DrawnPlace.h"

namespace Engine {

COMPONENT(Camera, Component)
COMPONENT(CameraFilter, Component)

namespace {

// Bare pointers: `OnShown` adds and `OnHidden` removes them, so the lookups below find no hidden
// camera.
std::vector<Camera*> cameras;

} // namespace

float Camera::PixelWidth() const {
    if (pictureSize.x > 0) return pictureSize.x;
    // At least 1, as `ScreenToViewport` divides by it.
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

Matrix Camera::ViewMatrix() const {
    if (ownView) return *ownView;
    const Quaternion back = transform->Turn().Inverse();
    // The transform's scale is left out, so scaling the object does not change what is seen.
    return Matrix::Of(back * -transform->Position(), back, {1, 1, 1});
}

Matrix4 Camera::Projection() const {
    if (ownProjection) return *ownProjection;
    if (IsPerspective()) return Matrix4::Perspective(fieldOfView, Aspect(), nearest, farthest);
    // A flat view reaches as far behind the camera as before it; `nearest` does not count.
    const Vec3 half(Size() / 2, farthest);
    return Matrix4::Flat(-half, half);
}

float Camera::HalfHeightAt(float distance) const {
    return IsPerspective() ? distance * std::tan(Radians(fieldOfView) / 2) : halfHeight;
}

Vec3 Camera::ScreenToPlane(Vec2 screen, const Matrix& place) const {
    const Vec3 from = ScreenToWorld({screen, 0});
    if (IsPlain() && place.right.z == 0 && place.up.z == 0) return {Vec2(from), place.at.z};
    // Two points on the line of sight give its direction. The factor says how many times `along`
    // fits until the plane is met; at slope 0 the line runs beside the plane, and its start is
    // returned.
    const Vec3 along = ScreenToWorld({screen, 1}) - from, normal = Cross(place.right, place.up);
    const float slope = Dot(along, normal);
    return slope == 0 ? from : from + along * (Dot(place.at - from, normal) / slope);
}

Vec3 Camera::ViewportToWorld(Vec3 part) const {
    if (!IsPlain()) {
        const Matrix4 back = Projection().Inverse();
        const Vec2 seen{part.x * 2 - 1, part.y * 2 - 1};
        // The projection's depths 0 and -1 give two points on the line of sight in the camera's
        // own space; the line is followed to where z is the wanted distance.
        const Vec3 far = back * Vec3(seen, 0), along = far - back * Vec3(seen, -1);
        return Matrix4(ViewMatrix()).Inverse() * (far + along * ((part.z - far.z) / along.z));
    }
    const Vec2 size = Size();
    return transform->Position() +
           transform->Turn() * Vec3((part.x - 0.5f) * size.x, (part.y - 0.5f) * size.y, part.z);
}

Vec3 Camera::WorldToViewport(Vec3 world) const {
    if (!IsPlain()) {
        // z stays the distance before the camera, not the projected depth, so that
        // `ViewportToWorld` can take the result back.
        const Vec3 own = ViewMatrix() * world, seen = Projection() * own;
        return {seen.x / 2 + 0.5f, seen.y / 2 + 0.5f, own.z};
    }
    const Vec2 size = Size();
    const Vec3 local = transform->Turn().Inverse() * (world - transform->Position());
    return {local.x / size.x + 0.5f, local.y / size.y + 0.5f, local.z};
}

Vec3 Camera::ScreenToViewport(Vec3 screen) const {
    const float width = float(target ? target->Width() : Screen::width),
                height = float(target ? target->Height() : Screen::height);
    // On a screen 1000 wide, with a viewport that starts at 0.5 and is 0.5 wide, x = 750 gives
    // (750 - 500) / 500 = 0.5.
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
    // Has to be set before the layout is raised, and cleared before it is raised again, as the
    // camera's sizes follow it.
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
    // `depth` can change at any time, so the order is checked at each request. Equal depths keep
    // their order. The result is the live list: showing or hiding a camera while walking it
    // changes it.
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
