/*
 * Opens the scene: it has a task drawn, then starts the camera, the paints' panel and the brush as
 * three sequences side by side. They don't wait for each other, as each counts real seconds from
 * the same start.
 */
#include "minigames/drawing_art/colour_mix/flow/SceneInitializer.h"

#include "metagame/Names.h"

namespace ColorMix {

COMPONENT(SceneInitializer, Component)

constexpr float lessonDelay = 0.5f; // s after the brush sets out
constexpr float plannedAspect = 16.f / 9;

void SceneInitializer::OnStarted() {
    colorVariantsGenerator->GenerateColorVariants();
    Start(MoveCamera());
    Start(ShowPanel(colorPanelMover, timeToShowColors));
    Start(ShowBrush());
}

Steps SceneInitializer::MoveCamera() {
    co_await RealSeconds(cameraMoveTime);
    // A screen narrower than 16:9 gets a larger final scale: 4:3 gives 1.78 / 1.33, about 1.33
    // times. Wider ones keep it unchanged.
    const float taller = std::max(1.f, plannedAspect / camera->Aspect());
    Tween::Move(camera->transform, endCameraPosition, cameraMoveTime);
    LookTween::Zoom(camera, finalCameraScale * taller, cameraMoveTime);
}

Steps SceneInitializer::ShowPanel(Ref<PanelMover> panel, float delay) {
    co_await RealSeconds(cameraMoveTime + delay);
    panel->ShowPanel();
    AudioController::PlaySound("SFX_panel_1_whoosh");
}

Steps SceneInitializer::ShowBrush() {
    // Waits until the panel has been told to appear, so the lesson can't begin before there is a
    // brush to point at.
    co_await ShowPanel(brushPanelMover, timeToShowBrush);
    co_await RealSeconds(lessonDelay);
    tutorialBase->Init();
    VoicePlayer::PlayVoiceAsSolo("variduv_64");
}

} // namespace ColorMix
