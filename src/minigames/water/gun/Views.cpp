/*
 * Shows the state of the game: the bar, the score, the texts that rise from hits, and the waves.
 * The displays keep no score of their own; they draw what they are given.
 */
#include "minigames/water/gun/Views.h"

#include "engine/draw/Camera.h"
#include "engine/tween/LookTween.h"
#include "engine/tween/Timeline.h"

namespace Game::WaterClub::WaterGun::Scripts {

using Engine::LookTween, Engine::Tween;

COMPONENT(ProgressBar, Component)
COMPONENT(ScoreView, Component)
COMPONENT(ScoreEffectElement, Component)
COMPONENT(ScoreHitEffector, Component)
COMPONENT(UI, Component)
COMPONENT(WaveEnvironmentAnimation, Component)

constexpr float popTime = 0.3f, floatTime = 1; // s, one after the other
constexpr float fadeTime = 0.5f;               // s at the end

void ProgressBar::UpdateProgress(float part) {
    // With sizes from 20 to 220, a quarter gives 70. The clamp matters at the end, when the game
    // passes a value just below 0.
    filler->SetSizeDelta(minSize + (maxSize - minSize) * std::clamp(part, 0.f, 1.f));
}

void ScoreEffectElement::Play(bool isCorrect, Vec3 position) {
    label->style.color = isCorrect ? correctColor : wrongColor;
    label->SetText(isCorrect ? correctText : wrongText);
    transform->SetPosition(position);
    // A text that is used again was left faded and at full size, so scale and opacity start
    // afresh.
    transform->SetScale(0);
    canvasGroup->SetOpacity(1);
    isReady = false;
    // Pops up until 0.3 s and rises until 1.3 s. The fade starts at 0.3 + 1 - 0.5 = 0.8 s, so it
    // ends with the rise, and then the text is free again.
    Engine::Timeline(this)
        .Add(Tween::Scale(transform, 1, popTime))
        .Add(LookTween::MoveAnchoredY(rectangle, rectangle->AnchoredPosition().y + yAdditionalPos, floatTime))
        .At(popTime + floatTime - fadeTime, LookTween::Fade(canvasGroup, 0, fadeTime))
        .Then(this, [this] { isReady = true; });
}

ScoreEffectElement& ScoreHitEffector::FreeElement() {
    for (const auto& element : scoreEffectElements)
        if (element->IsReadyForUsage()) return *element;
    // Reached when all texts are still in use, as on a third hit within 1.3 s when there are two.
    return *scoreEffectElements.emplace_back(Engine::Copy(*effectPrefab, parent.Get()));
}

void UI::Initialize(Ref<Engine::Camera> camera) {
    for (const auto& canvas : canvasArray) canvas->SetCamera(camera);
}

void WaveEnvironmentAnimation::OnCreated() {
    // From 0 to -8 at 2 units/s, one round takes 4 s.
    Tween::MoveLocalX(transform, xTargetLocalPosition, speed).BySpeed().Ease(Engine::Ease::Linear).Loop();
}

} // namespace Game::WaterClub::WaterGun::Scripts
