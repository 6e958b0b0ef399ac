#include "metagame/tutorials/FadeTutorial.h"

#include "engine/draw/Camera.h"
#include "engine/tween/LookTween.h"

namespace Game::Tutorial {

COMPONENT(FadeTutorial, Component, Hide)

void FadeTutorial::Show() {
    SetOpen(true);
    fading = Engine::LookTween::Fade(fade, finalFade, fadeTime);
}

void FadeTutorial::Show(Vec3 position) {
    Show(); // first, since the canvas may come to stand before a camera only now
    circlePosition->SetPosition(position);
}

void FadeTutorial::Show(Ref<Transform> point, float depth) {
    followPoint = point;
    Show(point->Position());
    if (depth != 1) fading = Engine::LookTween::Fade(fade, finalFade * depth, fadeTime);
}

void FadeTutorial::Hide() {
    followPoint = nullptr;
    SetOpen(false);
}

void FadeTutorial::OnLateFrame() {
    if (followPoint && IsOpen()) circlePosition->SetPosition(followPoint->Position());
}

void FadeTutorial::SetOpen(bool open) {
    if (!canvas) canvas = Get<Engine::Canvas>();
    if (open && canvas->GetMode() == Engine::Canvas::Mode::Camera && !canvas->GetCamera())
        canvas->SetCamera(Engine::Camera::Main());
    canvas->SetEnabled(open);
    fading.Kill();
    fade->SetColor({0, 0, 0, startFade});
    for (const Ref<Engine::Graphic>& block : blocks) block->isTouched = open;
}

} // namespace Game::Tutorial
