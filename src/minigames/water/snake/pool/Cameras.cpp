/*
 * Moves two kinds of camera and feeds the map's picture. One glides toward its target within
 * limits and rests without one, while the other is set straight over its target. The map's camera
 * draws into a texture that an image then shows.
 */
#include "minigames/water/snake/pool/Cameras.h"

#include "engine/draw/Display.h"
#include "engine/draw/Texture.h"
#include "engine/tween/LookTween.h"
#include "minigames/water/snake/pool/Pace.h"

namespace ZudoZizo::Snake {

COMPONENT(ObserverCamera, Component)
COMPONENT(MiniMap, Component)
COMPONENT(MiniMapView, Component)

constexpr float cameraZ = -10;
constexpr float zoomTime = 5; // s

void ObserverCamera::ChangeMinY() {
    Engine::LookTween::Zoom(camera, offsetInPlay, zoomTime);
    // the limits are made for this height, so it holds against the camera's own fitting
    Engine::Display::onResized.Add(this, [this](int, int) { camera->halfHeight = offsetInPlay; });
}

void ObserverCamera::SetPosition(Vec3 position) {
    // At a `smoothing` of 0.85, a frame of 1/60 s covers about 16% of the way and one of 1/30 s
    // about 30%, which is the same pace.
    transform->SetPosition(Mix(transform->Position(), position, FollowShare(smoothing)));
}

void ObserverCamera::OnFrame() {
    if (!target) return;
    // Taken as `Vec2`, because the camera's depth of -10 would otherwise count in the distance.
    const Vec2 own = transform->Position(), followed = target->Position();
    const Vec2 aim = Distance(own, followed) > offset ? followed : own;
    SetPosition({std::clamp(aim.x, minX, maxX), std::clamp(aim.y, minY, maxY), cameraZ});
}

void MiniMap::OnLateFrame() {
    const Vec3 at = target->Position();
    transform->SetPosition(
        {std::clamp(at.x, -borderX, borderX), std::clamp(at.y, -borderY, borderY), cameraZ});
}

void MiniMapView::OnCreated() {
    camera->target = Engine::Texture::NewTarget(int(pixels.x), int(pixels.y));
    // Comes after the texture is set, so that this does not start the camera without it.
    camera->SetEnabled(true);
    Get<Engine::RawImage>()->SetTexture(camera->target);
}

} // namespace ZudoZizo::Snake
