/*
 * Holds the steps of the lesson. Two do their work inside `Handle` and complete at once. The other
 * three tie a listener to `waiting`, show the hand, and complete when a number is chosen, a number
 * is fully coloured or the lamp is pressed. A step with an `Initialize` needs it before `Handle`,
 * which uses what was stored there.
 */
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
    boosterButtonsHolder = std::move(boosters);
    colorButtonsScrollRect = std::move(colorList);
    colorButtonsHandler = std::move(colors);
    this->scaleButton = std::move(scaleButton);
}

// Locks the controls, so that later steps can open just what they teach: `WaitForSelectColor` the
// first colour, `TapOnBooster` the lamp. Zoom and its button come back through `UnlockCamera`.
void InitializeSettings::Handle() {
    cameraTouchZoom->InputsEnabled = false;
    boosterButtonsHolder->DisablePanel();
    boosterButtonsHolder->DisableAllInteraction();
    colorButtonsScrollRect->SetEnabled(false);
    colorButtonsHandler->DisableInteractionForAllButtons();
    scaleButton->object->SetActive(false);
    Complete();
}

void InitializeSettings::UnlockCamera() {
    cameraTouchZoom->InputsEnabled = true;
    scaleButton->object->SetActive(true);
}

void EnableDisablePainter::Handle() {
    // `active` decides the direction, so one class serves for both switching on and switching off.
    tapPainter->SetEnabled(active);
    Complete();
}

void WaitForSelectColor::Initialize(Ref<IColorNumberChangerNotifier> notifier,
                                    Ref<ColorButtonsHandler> colors) {
    colorNumberChangerNotifier = std::move(notifier);
    colorButtonsHandler = std::move(colors);
}

void WaitForSelectColor::Handle() {
    VoicePlayer::PlayVoiceAsSolo(line = "variduv_59");
    // Tied to `waiting`, so `Complete` ends it and later changes of number don't complete the step
    // again.
    colorNumberChangerNotifier->OnNumberChanged.Add(&waiting, [this](int) { Complete(); });
    colorButtonsHandler->EnableInteractionForFirstButton();
    // Brings the layout up to date before the hand takes its place from a button.
    Engine::Canvas::UpdateAll();
    ShowTap(colorButtonsHandler->GetFirstActiveButtonTransform(), handOnButtons).SetEulerAngle(fromAbove);
}

void ColorCurrentNumber::Initialize(Ref<Puzzle> puzzle, Ref<IColorizeNotifier> notifier) {
    this->puzzle = std::move(puzzle);
    colorizeNotifier = std::move(notifier);
}

void ColorCurrentNumber::Handle() {
    // Set even when it is not spoken, since reminders and the idle hint use it.
    line = "variduv_60";
    // `exchange` gives false the first time and true from then on, so a step that is listed
    // several times speaks only once.
    if (!std::exchange(voiceWasPlayed, true)) VoicePlayer::PlayVoiceAsSolo(line);
    colorizeNotifier->OnNumberColored.Add(&waiting, [this](int) {
        VoicePlayer::PlayVoiceIfSoundsNotPlaying("variduv_20");
        Complete();
    });
    // Needs a chosen number with a white region left, so a step that has a colour chosen must come
    // before.
    ShowTap(puzzle->GetCurrentNumberLabel(), fingerScale);
}

void TapOnBooster::Handle() {
    VoicePlayer::PlayVoiceAsSolo(line = "variduv_61");
    boosterButtonsHolder->EnablePanel();
    const auto lamp = boosterButtonsHolder->GetButton(Booster::Lamp);
    // Only the lamp is opened; this step leaves the other boosters as they are.
    lamp->SetInteractable(true);
    lamp->onClick.Add(&waiting, [this] {
        // Closed before `Complete`, which may already begin the next step.
        boosterButtonsHolder->DisablePanel();
        Complete();
    });
    Engine::Canvas::UpdateAll();
    ShowTap(lamp->transform, handOnButtons);
}

} // namespace Game::DrawClub::NumbersPainting
