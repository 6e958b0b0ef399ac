#include "minigames/sport/soccer/match/UI.h"

#include "engine/draw/Camera.h"
#include "engine/tween/LookTween.h"
#include "foundation/time/ClockText.h"

namespace Game::SportClub::Soccer::Scripts {

COMPONENT(UiScore, Component)
COMPONENT(ButtonHighlight, Component)
COMPONENT(ButtonsHighlighter, Component)
COMPONENT(UI, Component)

constexpr float flashTime = 0.25f; // s up, and as long down

void UiScore::SetPlayerScore(int goals) {
    playerScore = goals;
    playerScoreText->SetText(Text(goals));
}

void UiScore::SetEnemyScore(int goals) {
    enemyScore = goals;
    enemyScoreText->SetText(Text(goals));
}

void UiScore::OnFrame() {
    const float left = timerInfoProvider->CurrentTime();
    timerText->SetText(ClockText(int(left)));

    const float part = Engine::InverseLerp(0, timerInfoProvider->MaxTime(), left);
    arrow->SetAngles(Engine::Mix(minRotation, maxRotation, part));
    filler->SetFillAmount(part);
}

void ButtonHighlight::Activate() { Engine::LookTween::Fade(highlight, 1, flashTime).BackAndForth(2); }

void ButtonsHighlighter::HighlightLeftButtons() {
    for (const auto& button : leftButtons) button->Activate();
}

void ButtonsHighlighter::HighlightRightButtons() {
    for (const auto& button : rightButtons) button->Activate();
}

void UI::Initialize(Ref<Engine::Camera> camera, Ref<FixedUpdateTimer> timerInfoProvider) {
    for (const auto& canvas : canvases) canvas->SetCamera(camera);
    uiScore->Initialize(timerInfoProvider);
}

} // namespace Game::SportClub::Soccer::Scripts
