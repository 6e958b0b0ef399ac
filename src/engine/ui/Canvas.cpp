#include "engine/ui/Canvas.h"

#include "engine/device/Screen.h"
#include "engine/draw/Camera.h"
#include "engine/ui/Layout.h"

namespace Engine {

COMPONENT(Canvas, SortingGroup, SetMode, SetCamera)

namespace {

std::vector<Canvas*> canvases;

} // namespace

bool Canvas::IsOverlay() const {
    if (const Canvas* outer = Outer()) return outer->IsOverlay();
    return mode == Mode::Overlay || (mode == Mode::Camera && !camera);
}

/// A perspective camera sees nothing that stands too near.
static float Before(const Camera& camera, float distance) {
    return camera.IsPerspective() ? std::max(distance, 2 * camera.nearest) : distance;
}

void Canvas::SetMode(Mode to) {
    if (mode == to) return;
    mode = to;
    transform->MarkStale();
    OrderChanged();
}

void Canvas::SetCamera(Ref<Camera> to) {
    if (mode == Mode::Camera && camera == to) return;
    camera = to;
    mode = Mode::Camera;
    Follow();
    transform->MarkStale();
    OrderChanged();
}

void Canvas::Follow() {
    if (camera) camera->transform->AddFollower(*transform);
}

Ref<Camera> Canvas::ShownBy() const {
    if (const Canvas* outer = Outer()) return outer->ShownBy();
    if (IsOverlay()) return nullptr;
    return mode == Mode::Camera ? camera : Camera::Main();
}

bool Canvas::IsDrawnBy(const Engine::Camera& by) const {
    if (const Canvas* outer = Outer()) return outer->IsDrawnBy(by);
    return mode != Mode::Camera || camera == &by;
}

Vec2 Canvas::ViewPixels() const {
    if (mode == Mode::Camera && camera) return {camera->PixelWidth(), camera->PixelHeight()};
    return {float(Screen::width), float(Screen::height)};
}

bool Canvas::FillsView(Vec2& size) const {
    if (mode == Mode::World || Outer()) return false;
    const Vec2 pixels = ViewPixels();
    size = pixels /
           std::max(std::min(pixels.x / std::max(reference.x, 1.f), pixels.y / std::max(reference.y, 1.f)),
                    1e-4f);
    return true;
}

float Canvas::Scale() const {
    Vec2 size;
    if (!FillsView(size)) return transform->WorldScale().x;
    return (mode == Mode::Camera && camera ? camera->HalfHeightAt(Before(*camera, distance)) * 2
                                           : ViewPixels().y) /
           size.y;
}

bool Canvas::Place(Vec3& position, Quaternion& turn, Vec3& scale) const {
    Vec2 size;
    if (!FillsView(size)) return false;
    const float all = Scale();
    const Vec2 fromCenter = (Rectangle::Of(*object)->Pivot() - Vec2(0.5f, 0.5f)) * size * all;
    scale = {all, all, all};
    if (mode == Mode::Camera && camera) {
        turn = camera->transform->Turn();
        position = camera->transform->Position() + turn * Vec3(fromCenter, Before(*camera, distance));
    } else {
        turn = {};
        position = ViewPixels() / 2 + fromCenter;
    }
    return true;
}

void Canvas::UpdateAll() {
    for (Canvas* canvas : canvases) {
        const Vec2 pixels = canvas->ViewPixels();
        std::array<float, 8> now{pixels.x, pixels.y, canvas->reference.x, canvas->reference.y,
                                 canvas->distance};
        if (canvas->camera) now[5] = canvas->camera->HalfHeightAt(Before(*canvas->camera, canvas->distance));
        now[6] = float(bool(canvas->camera));
        if (now == canvas->seen) continue;
        if (now[6] != canvas->seen[6]) canvas->OrderChanged(); // its camera has gone
        canvas->seen = now;
        canvas->transform->MarkStale();
    }
    Layout::UpdateAll();
}

void Canvas::OnCreated() {
    SortingGroup::OnCreated();
    Rectangle::Relink();
}

void Canvas::OnShown() {
    SortingGroup::OnShown();
    canvases.push_back(this);
}

void Canvas::OnHidden() {
    std::erase(canvases, this);
    SortingGroup::OnHidden();
}

void Canvas::OnDestroyed() {
    Rectangle::Relink();
    SortingGroup::OnDestroyed();
}

void Canvas::OnFieldsSet() {
    SortingGroup::OnFieldsSet();
    Follow();
    transform->MarkStale();
}

} // namespace Engine
