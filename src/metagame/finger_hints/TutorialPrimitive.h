#pragma once

#include "metagame/finger_hints/Finger.h"

namespace KOZ_Tutorials {

enum class LoopType { Restart, Yoyo };

/// Calls that are made in the order in which they were added.
using Callbacks = std::vector<Callback<>>;

/// How a gesture runs, and who hears of it.
struct GestureSettings {
    Callbacks onStart, onComplete, onStepComplete, onPause, onUpdate, onWaypointChange;
    int loops = 1; ///< -1: for ever
    LoopType loopType = LoopType::Restart;
    float delay = 0; ///< s
    Engine::Ease ease = Engine::Ease::Linear;
    bool speedBased = false; ///< its duration is a speed, in units a second
    bool unscaledTime = false;
};

/// One gesture, as a `FingerTutorial` plays it.
class ITutorialPrimitive {
public:
    virtual ~ITutorialPrimitive() = default;
    /// From its beginning; the hand shows when the delay is over.
    virtual void Play() = 0;
    virtual void Kill() = 0;
    virtual void Pause() = 0;
    /// Ends it now, and tells those who wait for its completion.
    virtual void Complete() = 0;
    virtual void SetFinger(Ref<Finger> finger) = 0;
    /// Changes hold from the next `Play` on.
    virtual GestureSettings& Settings() = 0;
};

/// A point of the world, or where a transform stands at this moment.
struct Place {
    Vec3 point;
    Ref<Transform> thing; ///< that stands there; none for a mere point

    Place(float x, float y, float z = 0) : point(x, y, z) {}
    Place(Vec2 point) : point(point) {}
    Place(Vec3 point) : point(point) {}
    Place(const Transform* of) : point(of->Position()), thing(of->object->transform) {}
    Place(const Ref<Transform>& of) : Place(&*of) {} // throws when it is absent
};

/// What all gestures share. A move of the skeleton shows the gesture; one tween gives it its length, rounds
/// and calls, and ends with the hand.
class TutorialPrimitive : public ITutorialPrimitive, public Engine::Tracked {
public:
    void Play() override;
    void Kill() override;
    /// Freezes the hand only: the gesture still ends on time.
    void Pause() override;
    void Complete() override;
    void SetFinger(Ref<Finger> to) override { finger = std::move(to); }
    GestureSettings& Settings() override { return settings; }

protected:
    /// What `SetParent` does to the hand.
    struct Attachment {
        bool follows = false;      ///< it is put on the target at every update
        bool becomesChild = false; ///< of the target
    };

    virtual void DefineAnimation() = 0;
    /// Places the hand and starts `tween`.
    virtual void CreateTweens() = 0;

    /// Gives a tween all the settings and calls.
    Engine::Tween WithSettings(const Engine::Tween& made);
    /// Its rounds, its delay and the calls at their ends only.
    Engine::Tween WithRounds(const Engine::Tween& made);
    /// A tween that only takes time.
    Engine::Tween Wait(float seconds);
    /// Puts the hand on a point and lets its move play for so long.
    void StayAt(Vec3 point, float seconds);
    /// Repeats a move of the skeleton.
    void Repeat(std::string_view animation) { finger->SetAnimation(animation, "", true); }

    void Started();
    void Updated();
    /// Takes a copy, since a call may end the whole hint.
    static void StartCallbacks(Callbacks callbacks);

    GestureSettings settings;
    Attachment attachment;
    Ref<Transform> parent;
    Ref<Finger> finger;
    Engine::Tween tween;
};

/// A gesture whose settings can be chained; `T` is the gesture's own class.
///
///     DragNDrop(ball, doll, 2).SetDelay(1).SetLoops(-1)
template <class T> class TutorialPrimitiveBase : public TutorialPrimitive {
public:
    T& OnStart(Callback<> call) { return Add(settings.onStart, std::move(call)); }
    T& OnComplete(Callback<> call) { return Add(settings.onComplete, std::move(call)); }
    T& OnPause(Callback<> call) { return Add(settings.onPause, std::move(call)); }
    /// At the end of each round.
    T& OnStepComplete(Callback<> call) { return Add(settings.onStepComplete, std::move(call)); }
    T& OnUpdate(Callback<> call) { return Add(settings.onUpdate, std::move(call)); }
    T& OnWayPointChange(Callback<> call) { return Add(settings.onWaypointChange, std::move(call)); }

    T& SetDelay(float seconds) { return Set(settings.delay, seconds); }
    /// -1: for ever.
    T& SetLoops(int cycles, LoopType type = LoopType::Restart) {
        settings.loops = cycles;
        return Set(settings.loopType, type);
    }
    T& SetSpeedBase(bool on) { return Set(settings.speedBased, on); }
    T& SetEase(Engine::Ease ease) { return Set(settings.ease, ease); }
    T& SetUpdate(bool unscaledTime) { return Set(settings.unscaledTime, unscaledTime); }
    /// Keeps the hand on something that moves. Gestures that travel themselves, and circles, ignore it.
    T& SetParent(Ref<Transform> target) { return Set(parent, std::move(target)); }

protected:
    template <class Value> T& Set(Value& field, Value to) {
        field = std::move(to);
        return static_cast<T&>(*this);
    }

private:
    T& Add(Callbacks& list, Callback<> call) {
        list.push_back(std::move(call));
        return static_cast<T&>(*this);
    }
};

} // namespace KOZ_Tutorials
