#include "metagame/tutorials/TutorialBase.h"

#include "engine/device/Preferences.h"
#include "engine/draw/Renderer.h"
#include "framework/platform/AnalyticsManager.h"
#include "framework/services/CoroutineExtensions.h"
#include "framework/services/DelayedCallHandler.h"
#include "metagame/finger_hints/FingerManager.h"

namespace Game::Tutorial {

using Engine::Ease;
namespace Preferences = Engine::Preferences;

// By hand, since scene files mean the `NextStep` without an argument.
void RegisterTutorialBase() {
    constexpr auto nextStep = static_cast<void (TutorialBase::*)()>(&TutorialBase::NextStep);
    Engine::Class::Register<TutorialBase, Component>(
        {Engine::OperationOf<nextStep>("NextStep"),
         ENGINE_EACH_OF(ENGINE_OPERATION, TutorialBase, Init, ResetTutorial, Stop, Finish)});
}

static void Remember(const std::string& key) {
    Preferences::SetInt(key, 1);
    Preferences::Flush();
}

bool TutorialBase::IsComplete() const {
    if (!Preferences::Has(key)) return false;
    if (const std::optional<int> saved = Preferences::GetIntWithin(key, 0, 1)) return saved == 1;
    Remember(key); // damaged, but only a finished lesson writes its key
    return true;
}

bool TutorialBase::IsTutorialActive() const { return !Preferences::Has(key); }

Step TutorialBase::CreateClickStep(Ref<Transform> position, float time, bool needFade,
                                   FingerAnimations animation) {
    return {.Point = std::move(position), .Animation = animation, .TimeToStart = time, .NeedFade = needFade};
}

Step TutorialBase::CreateDragStep(Ref<Transform> position, Ref<Transform> second, float timeToStart,
                                  float moveTime, bool fade) {
    return {.Point = std::move(position),
            .Animation = FingerAnimations::Tap_Down_Idle,
            .TimeToStart = timeToStart,
            .MoveTo = true,
            .TimeToMove = moveTime,
            .MoveToPoint = std::move(second),
            .NeedFade = fade};
}

// ---- the course of a lesson ----

void TutorialBase::Init() {
    if (IsTutorialActive()) KOZ::AnalyticsManager::Log("Start_tutorial", key);
    ResetTutorial();
}

void TutorialBase::ResetTutorial() {
    isRunning = IsTutorialActive();
    if (!isRunning) return;
    if (!finger) finger = KOZ_Tutorials::FingerManager::GetAvaliableFinger();
    CloseOpenFade();
    TakeHintAway();
    currentStep.reset();
    currentStepIndex = 0;
    if (steps.empty()) return;

    for (size_t index = 0; index < steps.size(); ++index) steps[index].Key = Text(index);
    const auto open = std::ranges::find_if(
        steps, [&](const Step& step) { return restartIfNotFinished || !Preferences::Has(key + step.Key); });
    if (open == steps.end()) return Finish();
    currentStepIndex = int(open - steps.begin());
    Begin(*open);
    ShowStep();
}

void TutorialBase::Begin(Step& step) {
    step.Key = Text(currentStepIndex); // it may have been added after the start
    currentStep = step;
    line.Begin(*this, step.Line, !IsAllElseClosed());
}

void TutorialBase::NextStep() { NextStep(false); }

void TutorialBase::NextStep(bool inStop) {
    if (!isRunning) return;
    Stop();
    if (inStop) return;
    if (currentStepIndex < std::ssize(steps)) {
        const Callback<> passed = steps[size_t(currentStepIndex)].Finish; // it may add steps
        passed();
    }
    if (!isRunning) return; // one of the step's calls has finished the lesson
    if (++currentStepIndex >= std::ssize(steps)) return Finish();

    Step& next = steps[size_t(currentStepIndex)];
    Begin(next);
    if (!finger) return;
    if (!next.Point) return ShowStep();
    travel = finger->MoveTo(next.Point->Position(), next.TimeToStart, Ease::InCubic,
                            {this, &TutorialBase::ShowStep});
}

void TutorialBase::Stop() {
    SaveStepState();
    TakeHintAway();
}

void TutorialBase::Finish() {
    KOZ::AnalyticsManager::Log("Finish_tutorial", key);
    Remember(key);
    isRunning = false;
    CloseOpenFade();
    Stop();
}

// ---- one step ----

void TutorialBase::ShowStep() {
    inAnimate = true;
    stepRoutine = KOZ::DelayedCallHandler::DelayedCall({this, &TutorialBase::AnimateStep},
                                                       currentStep->TimeToStart, false);
}

void TutorialBase::AnimateStep() {
    const Step step = *currentStep;
    finger->SetScale(fingerScale);
    finger->SetFingerLayer(layerMask);
    finger->SetSortingOrder(fingerSortingOrder);
    finger->SetSortingLayer(fingerLayer);
    if (step.NeedFade && step.Point) StartStepAction(step.Point);
    step.OnStart.Raise();
    if (!inAnimate || !step.Point) return; // a call has ended the step, or there is nothing to point at

    finger->Show();
    finger->SetAnimation(step.Animation, FingerAnimations::None, step.Loop);
    finger->transform->SetPosition(step.Point->Position());
    if (step.MoveTo) DragOnce();
}

/// Each drag takes the two points where they stand then.
void TutorialBase::DragOnce() {
    const Step& step = *currentStep;
    if (!step.Point || !step.MoveToPoint) return;
    finger->transform->SetPosition(step.Point->Position());
    loop = finger->MoveTo(step.MoveToPoint->Position(), step.TimeToMove, Ease::InCirc,
                          {this, &TutorialBase::EndDrag});
}

void TutorialBase::EndDrag() {
    if (currentStep->TimeToRest == 0) return DragOnce();
    loop = finger->MoveTo(finger->transform->Position(), currentStep->TimeToRest, Ease::Linear,
                          {this, &TutorialBase::DragOnce});
}

void TutorialBase::OnLateFrame() {
    if (inAnimate && !currentStep->MoveTo && currentStep->Point && finger)
        finger->transform->SetPosition(currentStep->Point->Position());
    AnswerTouches();
}

void TutorialBase::HideHand(bool does) {
    finger->SetScale(does ? Vec3() : fingerScale);
    line.Wait(does);
}

void TutorialBase::AnswerTouches() {
    const bool hasTried = vainTouch.IsMadeIn(inAnimate ? currentStepIndex : -1);
    if (hasTried && inAnimate && IsAllElseClosed()) ShowAnew();
}

/// A bare point lies on what is wanted.
static Ref<Transform> ThingAt(const Transform& point) {
    const Object* thing = point.object;
    while (thing->Parent() && !thing->GetBelow<Engine::Renderer>()) thing = thing->Parent();
    return thing->transform;
}

void TutorialBase::ShowAnew() {
    const Step& step = *currentStep;
    if (!step.Point) return;
    Hop(ThingAt(*step.Point));
    line.Repeat();
    if (!finger->IsShown()) return;                  // it is about to come
    if (step.MoveTo && Time::Now() < wayEnd) return; // who taps on and on must see the whole way
    wayEnd = Time::Now() + step.TimeToMove + step.TimeToRest;
    finger->SetAnimation(step.Animation, FingerAnimations::None, step.Loop);
    loop.Kill();
    if (step.MoveTo) DragOnce();
}

void TutorialBase::SaveStepState() {
    if (!isRunning || !currentStep) return;
    const Step step = *currentStep;
    step.OnFinish.Raise();
    FinishState();
    if (step.NeedFade) EndStepAction();
    if (!restartIfNotFinished) Remember(key + step.Key);
}

/// For a step that is dropped without being saved: the screen must not stay dark and deaf.
void TutorialBase::CloseOpenFade() {
    if (inAnimate && currentStep->NeedFade) EndStepAction();
}

void TutorialBase::TakeHintAway() {
    inAnimate = false;
    line.End();
    if (currentStep && currentStep->HideAfterStep && finger) finger->Hide();
    loop.Kill();
    travel.Kill();
    KOZ::CoroutineExtensions::Kill(stepRoutine);
}

} // namespace Game::Tutorial
