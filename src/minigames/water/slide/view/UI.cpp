#include "minigames/water/slide/view/UI.h"

#include "engine/draw/Camera.h"
#include "engine/tween/LookTween.h"

namespace Game::WaterSlide {

COMPONENT(MagnetUIProgress, Component)
COMPONENT(UI, Component)

constexpr float fadeTime = 0.3f; // s

void MagnetUIProgress::Initialize(Magnet& magnet) {
    duration = magnet.Duration();
    magnet.OnActivate.Add(this, &MagnetUIProgress::Drain);
}

void MagnetUIProgress::Drain() {
    object->SetActive(true);
    draining.Kill();
    filler->SetFillAmount(1);
    draining = Engine::LookTween::Fill(filler, 0, duration).Ease(Engine::Ease::Linear);
    draining.Then(this, [this] { object->SetActive(false); });
}

void UI::Initialize(Ref<Engine::Camera> uiCamera, Ref<Engine::Camera> worldCamera,
                    Ref<Scripts::Interfaces::ICollector<>> collector, Progress playerProgress,
                    Progress enemyProgress, Magnet& magnet) {
    for (const auto& canvas : canvasArray) canvas->SetCamera(uiCamera);
    collectorToViewMediator->SetCollector(collector);
    betweenCamerasPositionCalculation->From = worldCamera;
    betweenCamerasPositionCalculation->To = uiCamera;
    progressIndicationSystem->Initialize(std::move(playerProgress), std::move(enemyProgress));
    magnetUIProgress->Initialize(magnet);
}

void UI::Attend(Ref<Rigidbody2DVelocityMovement> racer) {
    countdown->OnComplete.Add(this, [this, racer] { guide->Guide(racer); });
}

void UI::FadeControls() {
    for (const auto& control : controls) {
        control->SetInteractable(false);
        Engine::LookTween::Fade(control, 0, fadeTime).Then(this, [control] {
            control->object->SetActive(false);
        });
    }
}

} // namespace Game::WaterSlide
