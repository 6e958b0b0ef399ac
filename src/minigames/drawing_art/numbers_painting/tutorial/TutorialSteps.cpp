#include "minigames/drawing_art/numbers_painting/tutorial/TutorialSteps.h"

#include "foundation/sounds/VoicePlayer.h"

namespace Game::DrawClub::NumbersPainting {

using ::Game::Scripts::Services::VoicePlayer;

COMPONENT(InitializeSettings, TutorialStep, UnlockCamera)
COMPONENT(EnableDisablePainter, TutorialStep)
COMPONENT(WaitForSelectColor, TutorialStep)
COMPONENT(ColorCurrentNumber, TutorialStep)
COMPONENT(TapOnBooster, TutorialStep)

constexpr Vec3 handOnButtons{0.5f, 0.5f, 0.5f};
constexpr Vec3 fromAbove{0, 0, 180}; // the colours stand at the screen's lower edge

void InitializeSettings::Initialize(Ref<BoosterButtonsHolder> boosters, Ref<Engine::ScrollView> colorList,
                                    Ref<ColorButtonsHandler> colors, Ref<ScaleButton> scaleButton) {
    _boosterButtonsHolder = std::move(boosters);
    _colorButtonsScrollRect = std::move(colorList);
    _colorButtonsHandler = std::move(colors);
    _scaleButton = std::move(scaleButton);
}

void InitializeSettings::Handle() {
    _cameraTouchZoom->InputsEnabled = false;
    _boosterButtonsHolder->DisablePanel();
    _boosterButtonsHolder->DisableAllInteraction();
    _colorButtonsScrollRect->SetEnabled(false);
    _colorButtonsHandler->DisableInteractionForAllButtons();
    _scaleButton->object->SetActive(false);
    Complete();
}

void InitializeSettings::UnlockCamera() {
    _cameraTouchZoom->InputsEnabled = true;
    _scaleButton->object->SetActive(true);
}

void EnableDisablePainter::Handle() {
    _tapPainter->SetEnabled(_active);
    Complete();
}

void WaitForSelectColor::Initialize(Ref<IColorNumberChangerNotifier> notifier,
                                    Ref<ColorButtonsHandler> colors) {
    _colorNumberChangerNotifier = std::move(notifier);
    _colorButtonsHandler = std::move(colors);
}

void WaitForSelectColor::Handle() {
    VoicePlayer::PlayVoiceAsSolo("variduv_59");
    _colorNumberChangerNotifier->OnNumberChanged.Add(&waiting, [this](int) { Complete(); });
    _colorButtonsHandler->EnableInteractionForFirstButton();
    Engine::Canvas::UpdateAll();
    ShowTap(_colorButtonsHandler->GetFirstActiveButtonTransform(), handOnButtons).SetEulerAngle(fromAbove);
}

void ColorCurrentNumber::Initialize(Ref<Puzzle> puzzle, Ref<IColorizeNotifier> notifier) {
    _puzzle = std::move(puzzle);
    _colorizeNotifier = std::move(notifier);
}

void ColorCurrentNumber::Handle() {
    if (!std::exchange(_voiceWasPlayed, true)) VoicePlayer::PlayVoiceAsSolo("variduv_60");
    _colorizeNotifier->OnNumberColored.Add(&waiting, [this](int) {
        VoicePlayer::PlayVoiceIfSoundsNotPlaying("variduv_20");
        hand = nullptr;
        Complete();
    });
    hand = &ShowTap(_puzzle->GetCurrentNumberTextPosition(), _fingerScale);
}

/// From close by it would cover all that she sees.
void ColorCurrentNumber::OnLateFrame() {
    if (hand)
        hand->SetScale(_fingerScale * (_cameraTouchZoom->CurrentOrtho() / _cameraTouchZoom->MaxOrtho()));
}

void TapOnBooster::Handle() {
    VoicePlayer::PlayVoiceAsSolo("variduv_61");
    _boosterButtonsHolder->EnablePanel();
    const auto lamp = _boosterButtonsHolder->GetButton(Booster::Lamp);
    lamp->SetInteractable(true);
    lamp->onClick.Add(&waiting, [this] {
        _boosterButtonsHolder->DisablePanel();
        Complete();
    });
    Engine::Canvas::UpdateAll();
    ShowTap(lamp->transform, handOnButtons);
}

} // namespace Game::DrawClub::NumbersPainting
