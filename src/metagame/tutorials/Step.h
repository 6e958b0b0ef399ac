#pragma once

#include "engine/Engine.h"
#include "metagame/finger_hints/FingerAnimations.h"

namespace Game::Tutorial {

using KOZ_Tutorials::FingerAnimations;

/// The calls that a scene file binds to a moment of a step. Unlike an `Event` they can be copied with it.
struct StepEvent {
    std::vector<Engine::BoundCall> calls;

    void Raise() const;
};

} // namespace Game::Tutorial

template <> struct Engine::FieldTraits<Game::Tutorial::StepEvent> {
    using StepEvent = Game::Tutorial::StepEvent;
    static void Read(StepEvent& field, const Value& from, Reading& reading) {
        ReadCalls(field.calls, from, reading);
    }
    static void Write(const StepEvent&, std::string& to) { to += "null"; }
    static void Copy(StepEvent& to, const StepEvent& from, Copying& copying) {
        CopyCalls(to.calls, from.calls, copying);
    }
};

namespace Game::Tutorial {

/// One thing that a lesson shows: a tap on a point, or a drag from there to another one.
struct Step {
    Ref<Transform> Point;
    FingerAnimations Animation = FingerAnimations::Tap;
    bool HideAfterStep = true; ///< false: the hand is seen on its way to the next step
    bool Loop = true;
    float TimeToStart = 0; ///< s that the hand takes to get here, and then once more before it shows the step
    bool MoveTo = false;
    float TimeToMove = 1; ///< s of one drag
    Ref<Transform> MoveToPoint = {};
    float TimeToRest = 0; ///< s there, before it drags again: it arrives so fast that the goal is hardly seen
    bool NeedFade = false; ///< the lesson's `StartStepAction` and `EndStepAction` are called
    /// What is said while it lasts, a line of content/voices: as soon as it begins and nobody else speaks,
    /// and again from time to time.
    std::string Line = {};

    StepEvent OnStart = {};  ///< it shows
    StepEvent OnFinish = {}; ///< it ends, also by `Stop`
    Callback<> Finish = {};  ///< the lesson moves past it
    std::string Key = {};    ///< its number in the lesson, which sets it

    /// The same with that line.
    Step Saying(std::string line) && {
        Line = std::move(line);
        return std::move(*this);
    }

    FIELDS(Point, Animation, HideAfterStep, NeedFade, Loop, TimeToStart, MoveTo, TimeToMove, MoveToPoint,
           TimeToRest, Line, OnStart, OnFinish)
};

/// Steps that stand with what they point at, in a template, for a lesson that stands elsewhere.
class TutorialSteps : public Component {
public:
    std::vector<Step> steps;

    FIELDS(steps)
};

} // namespace Game::Tutorial
