#include "metagame/finger_hints/TutorialPrimitive.h"

#include "metagame/finger_hints/FingerUtils.h"

namespace KOZ_Tutorials {

using Engine::Tween;

void TutorialPrimitive::Play() {
    FingerUtils::KillAndClear(tween);
    if (attachment.becomesChild && parent) finger->SetParent(parent);
    DefineAnimation();
    CreateTweens();
}

void TutorialPrimitive::Kill() { FingerUtils::KillAndClear(tween); }

void TutorialPrimitive::Pause() { finger->Pause(); }

void TutorialPrimitive::Complete() {
    FingerUtils::KillAndClear(tween); // first, or a gesture that completes when killed would do so twice
    Kill();
    StartCallbacks(settings.onComplete);
}

Tween TutorialPrimitive::WithSettings(const Tween& made) {
    made.OnStart(this, &TutorialPrimitive::Started)
        .OnUpdate(this, &TutorialPrimitive::Updated)
        .Ease(settings.ease);
    if (settings.unscaledTime) made.RealTime();
    if (settings.speedBased) made.BySpeed();
    return WithRounds(made);
}

Tween TutorialPrimitive::WithRounds(const Tween& made) {
    if (settings.loopType == LoopType::Yoyo)
        made.BackAndForth(settings.loops);
    else
        made.Loop(settings.loops);
    return made.Delay(settings.delay)
        .LinkTo(this)
        .OnLoop(this, [this] { StartCallbacks(settings.onStepComplete); })
        .Then(this, [this] { StartCallbacks(settings.onComplete); });
}

Tween TutorialPrimitive::Wait(float seconds) {
    return Tween::Count(finger, 0, 1, seconds, [](float) {});
}

void TutorialPrimitive::StayAt(Vec3 point, float seconds) {
    finger->transform->SetPosition(point);
    tween = WithSettings(Wait(seconds));
}

void TutorialPrimitive::Started() {
    finger->Show(); // first: a call may stop the hint, and then the hand must stay hidden
    StartCallbacks(settings.onStart);
}

void TutorialPrimitive::Updated() {
    if (attachment.follows && parent) finger->transform->SetPosition(parent->Position());
    if (!settings.onUpdate.empty()) StartCallbacks(settings.onUpdate);
}

void TutorialPrimitive::StartCallbacks(Callbacks callbacks) {
    for (const Callback<>& call : callbacks) call();
}

} // namespace KOZ_Tutorials
