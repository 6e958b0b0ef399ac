#pragma once

#include "engine/tween/ScaleShake.h"
#include "metagame/finger_hints/Finger.h"
#include "metagame/tutorials/SpokenLine.h"
#include "metagame/tutorials/Step.h"
#include "metagame/tutorials/VainTouch.h"

namespace Game::Tutorial {

/// A lesson: the hand shows one step after the other, each until the game says that the child has done it. A
/// lesson that is finished is remembered under its key and never shown again.
///
/// Each step may have a line that is spoken. While only what the hand points at can be used, a touch that
/// does not end the step gets an answer: that thing hops, and the hand begins anew.
///
/// Fill `steps`, call `Init` once, then `NextStep` after each thing done.
class TutorialBase : public Component {
public:
    std::string key;
    bool restartIfNotFinished = true; ///< false: each step that has ended is remembered, under key and number
    Vec3 fingerScale{0.5f, 0.5f, 0.5f};
    int layerMask = 0; ///< the hand's object layer
    std::string fingerLayer = "UI";
    int fingerSortingOrder = 20;
    std::vector<Step> steps; ///< those still to come may be changed, and more added, while it runs

    /// Begins, unless the lesson has been finished before.
    virtual void Init();
    /// Shows the first step that is still open.
    void ResetTutorial();
    /// Ends this step and goes on; after the last one the lesson is finished. Does nothing before `Init` and
    /// after the end.
    void NextStep();
    /// `inStop`: only ends the step.
    void NextStep(bool inStop);
    /// Ends the step without going on; the hint is away until `NextStep` or `ResetTutorial`.
    void Stop();
    /// Ends the lesson for good, without the `OnFinish` of a step that is shown.
    void Finish();

    bool IsComplete() const;
    /// It has never been finished: also true before `Init` and after `Stop`.
    bool IsTutorialActive() const;
    bool CheckKey() const { return IsTutorialActive(); }
    int CurrentStepIndex() const { return currentStepIndex; }
    /// A step is shown, or waits for its `TimeToStart`.
    bool InStep() const { return inAnimate; }

    /// Before `Init`, for lessons that share one hand.
    void SetFinger(Ref<KOZ_Tutorials::Finger> to) { finger = std::move(to); }
    const Ref<KOZ_Tutorials::Finger>& GetFinger() const { return finger; }

    static Step CreateClickStep(Ref<Transform> position, float time, bool needFade = false,
                                FingerAnimations animation = FingerAnimations::Tap);
    static Step CreateDragStep(Ref<Transform> position, Ref<Transform> second, float timeToStart,
                               float moveTime, bool fade = false);

    void OnLateFrame() override;
    /// A step that is shown when the scene is left does not count as done.
    void OnDestroyed() override { TakeHintAway(); }

    FIELDS(key, restartIfNotFinished, fingerScale, layerMask, fingerLayer, fingerSortingOrder,
           Engine::As(steps, "Steps"))

protected:
    /// For each frame of a step: without its hand nobody says what that shows, either.
    void HideHand(bool does);
    /// A step ends; it is still the current one.
    virtual void FinishState() {}
    /// A step with `NeedFade` shows, and ends.
    virtual void StartStepAction(Vec3 position) {}
    virtual void StartStepAction(Ref<Transform> point) { StartStepAction(point->Position()); }
    virtual void EndStepAction() {}
    /// This step leaves the child nothing else to do: it lies in the dark, or is switched off.
    virtual bool IsAllElseClosed() const { return currentStep->NeedFade; }
    virtual void Hop(Ref<Transform> wanted) { hop.Play(std::move(wanted)); }

private:
    void Begin(Step& step);
    void ShowStep();
    void AnimateStep();
    void DragOnce();
    void EndDrag();
    void AnswerTouches();
    void ShowAnew();
    void SaveStepState();
    void CloseOpenFade();
    void TakeHintAway();

    Ref<KOZ_Tutorials::Finger> finger;
    std::optional<Step> currentStep; ///< a copy, since owners replace the list
    int currentStepIndex = 0;
    bool isRunning = false; ///< from `Init` to `Finish`
    bool inAnimate = false;
    SpokenLine line;
    Running stepRoutine;        ///< the wait before a step shows
    Engine::Tween travel, loop; ///< of the hand: to the next step, and in a drag
    VainTouch vainTouch;
    double wayEnd = 0; ///< of the last drag that began anew
    Engine::ScaleShake hop{{0.12f, 0.12f, 0}, 0.45f, 5};
};

} // namespace Game::Tutorial
