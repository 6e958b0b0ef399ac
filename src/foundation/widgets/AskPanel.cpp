#include "foundation/widgets/AskPanel.h"

#include "engine/tween/LookTween.h"
#include "foundation/sounds/VoicePlayer.h"
#include "framework/localization/LocalizationManager.h"

using Engine::Button, Engine::Ease, Engine::LookTween, Engine::Tween;

namespace RurerEdar::MusicVideo {

COMPONENT(AskPanel, Component, Hide)

constexpr float moveTime = 0.5f; // s, to open and to close
constexpr float dimming = 0.4f;  // of what lies behind

void AskPanel::OnStarted() {
    canvas->SetEnabled(false);
    backgroundImage->SetColor(backgroundImage->color.WithAlpha(0));
    panelImage->transform->SetScale(0);
}

void AskPanel::Ask(const std::string& question, Callback<> confirm, const std::string& fallback) {
    if (!IsFree()) return;
    Show(KOZ::LocalizationManager::GetString(question, fallback), std::move(confirm));
    ::Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo(question);
}

void AskPanel::Show(const std::string& title, Callback<> confirm, Callback<> cancel) {
    if (!IsFree()) return;
    isQuestion = !cancel.IsNone();
    showing = true;
    last = this;
    canvas->SetEnabled(true);
    titleText->SetText(title);
    cancelButton->object->SetActive(isQuestion);
    Answer(*confirmButton, confirm, isQuestion ? -xOffset : 0);
    Answer(*cancelButton, cancel, xOffset);
    Animate(1, Ease::OutCubic, dimming, Ease::OutCirc);
}

void AskPanel::Answer(Button& button, const Callback<>& answer, float x) {
    button.onClick.Add(this, &AskPanel::Hide);
    button.onClick.Add(answer);
    Engine::Rectangle::Of(*button.object)->SetAnchoredPosition({x, 0});
}

void AskPanel::Hide() {
    if (!showing) return;
    showing = false;
    confirmButton->onClick.RemoveAll(); // a click that is being told still reaches the answer
    cancelButton->onClick.RemoveAll();
    KOZ::AudioController::PlaySound("SFX_club_button_click");
    Animate(0, Ease::InCubic, 0, Ease::InCirc);
    toggleTween.Then(this, [this] { canvas->SetEnabled(false); });
}

void AskPanel::Animate(float scale, Ease scaleEase, float shade, Ease shadeEase) {
    toggleTween.Kill();
    fadeTween.Kill();
    toggleTween = Tween::Scale(panelImage->transform, scale, moveTime).Ease(scaleEase);
    fadeTween = LookTween::Fade(backgroundImage, shade, moveTime).Ease(shadeEase);
}

} // namespace RurerEdar::MusicVideo
