#pragma once

#include "engine/maths/Curve.h"
#include "engine/objects/Transform.h"
#include "engine/steps/Steps.h"
#include "engine/tween/Ease.h"
#include "engine/tween/Motion.h"
#include "engine/tween/Path.h"

namespace Engine {

/// Changes something bit by bit, by itself. It begins in the next tween step of the frame loop, never inside
/// the call.
///
///     Tween::Move(transform, gate, 0.5f).Ease(Ease::OutBack).Then(this, &Bike::Arrive);
///     sliding = Tween::MoveX(panel, 3, 0.2f);      // `Tween sliding;` a handle, to end it early
///     co_await Tween::Scale(transform, 0, 0.3f);
///
/// Its start value is taken when it begins, its end value is met exactly. When its target goes, it ends
/// without a word. Several may change the same thing; the one that was started last wins while it runs. A
/// handle that is none, or whose tween has ended, is harmless.
class Tween {
public:
    Tween() = default;

    // ---- what changes ----

    static Tween Move(Ref<Transform> what, Vec3 to, float seconds);
    static Tween MoveX(Ref<Transform> what, float to, float seconds);
    static Tween MoveY(Ref<Transform> what, float to, float seconds);
    static Tween MoveZ(Ref<Transform> what, float to, float seconds);
    static Tween MoveLocal(Ref<Transform> what, Vec3 to, float seconds);
    static Tween MoveLocalX(Ref<Transform> what, float to, float seconds);
    static Tween MoveLocalY(Ref<Transform> what, float to, float seconds);
    static Tween Scale(Ref<Transform> what, Vec3 to, float seconds);
    static Tween Scale(Ref<Transform> what, float all, float seconds);
    static Tween ScaleX(Ref<Transform> what, float to, float seconds);
    static Tween ScaleY(Ref<Transform> what, float to, float seconds);
    /// To local angles, the shortest way round.
    static Tween Turn(Ref<Transform> what, Vec3 to, float seconds);
    /// By angles, so that 360 is one full turn.
    static Tween Spin(Ref<Transform> what, Vec3 by, float seconds);
    /// In one or more leaps of that height.
    static Tween Jump(Ref<Transform> what, Vec3 to, float height, int jumps, float seconds);
    static Tween Follow(Ref<Transform> what, Path path, float seconds);
    /// Grows by `by` and swings back to its size, `swings` times there and back, less each time.
    static Tween Wobble(Ref<Transform> what, Vec3 by, float seconds, int swings = 1);

    /// Any value of a thing, by its getter and setter: members, or functions with or without the thing.
    ///     Tween::To(this, &Bar::Fill, &Bar::SetFill, 1, 0.5f)
    template <class P, class Get, class Set, class V>
    static Tween To(const P& thing, Get get, Set set, const V& to, float seconds);
    /// A public field: Tween::To(lamp, &Lamp::glow, 0, 0.5f)
    template <class P, class T, class Field, class V>
    static Tween To(const P& thing, Field T::* field, const V& to, float seconds);
    /// Just a number: `call` gets it in every frame.
    template <class P, class Set>
    static Tween Count(const P& owner, float from, float to, float seconds, Set call);

    // ---- how; these can be chained ----

    const Tween& Ease(Engine::Ease ease) const; ///< OutQuad unless said; leaps and wobbles are linear
    const Tween& Ease(const Curve& curve) const;
    /// Goes there and back so often; an odd number ends there.
    const Tween& Flash(int times) const;
    const Tween& Delay(float seconds) const;
    /// From the start again each time. For ever, unless `times` is given.
    const Tween& Loop(int times = forever) const;
    /// There and back; each way counts as one.
    const Tween& BackAndForth(int times = forever) const;
    /// Each time on from where it came to.
    const Tween& Onward(int times = forever) const;
    /// The end value is counted from the start value.
    const Tween& Relative() const;
    /// The seconds given are a speed instead, in units per second.
    const Tween& BySpeed() const;
    /// Runs on while the game is paused.
    const Tween& RealTime() const;
    /// Moves just before each physics step, for what others bump into.
    const Tween& PhysicsTime() const;
    /// Ends without a word when this thing is destroyed.
    const Tween& LinkTo(Ref<const Tracked> thing) const;

    // ---- calls: an object and its operation, or an owner and a lambda ----

    /// When it has come to its end by itself, or by `Complete`.
    const Tween& Then(Callback<> call) const { return Add(Motion::Moment::Completed, std::move(call)); }
    const Tween& OnStart(Callback<> call) const { return Add(Motion::Moment::Started, std::move(call)); }
    const Tween& OnUpdate(Callback<> call) const { return Add(Motion::Moment::Updated, std::move(call)); }
    /// At the end of each round.
    const Tween& OnLoop(Callback<> call) const { return Add(Motion::Moment::Looped, std::move(call)); }
    const Tween& OnPause(Callback<> call) const { return Add(Motion::Moment::Paused, std::move(call)); }
    /// After `Kill` and after its end, but not when its target has gone.
    const Tween& OnEnd(Callback<> call) const { return Add(Motion::Moment::Ended, std::move(call)); }
    template <class O, class F> const Tween& Then(O* owner, F call) const {
        return Then(Callback<>(owner, std::move(call)));
    }
    template <class O, class F> const Tween& OnStart(O* owner, F call) const {
        return OnStart(Callback<>(owner, std::move(call)));
    }
    template <class O, class F> const Tween& OnUpdate(O* owner, F call) const {
        return OnUpdate(Callback<>(owner, std::move(call)));
    }
    template <class O, class F> const Tween& OnLoop(O* owner, F call) const {
        return OnLoop(Callback<>(owner, std::move(call)));
    }
    template <class O, class F> const Tween& OnPause(O* owner, F call) const {
        return OnPause(Callback<>(owner, std::move(call)));
    }
    template <class O, class F> const Tween& OnEnd(O* owner, F call) const {
        return OnEnd(Callback<>(owner, std::move(call)));
    }

    // ---- while it runs ----

    /// True until it has ended; also while it is delayed or paused.
    bool IsActive() const { return motion && motion->IsActive(); }
    explicit operator bool() const { return IsActive(); }
    /// True once it has come to its end, not when it was killed.
    bool IsComplete() const { return motion && motion->state == Motion::State::Complete; }
    bool IsPaused() const { return IsActive() && motion->paused; }
    /// Ends it where it is; `Then` is not called.
    void Kill() const;
    /// Ends it at its end value, with all calls that lie before. An endless one is just killed.
    void Complete() const;
    void Pause() const;
    void Play() const;
    /// Starts over from the first start value, delay included. Also from inside its own `Then`, but not
    /// later: make a new one then.
    void Restart() const;
    /// To wait for its end: co_await tween
    operator Wait() const;
    bool operator==(const Tween&) const = default;

    // ---- all of one target; a transform and a camera of the same object are two ----

    static bool Has(Ref<const Tracked> target);
    static void KillAll(Ref<const Tracked> target);
    static void PauseAll(Ref<const Tracked> target);
    static void PlayAll(Ref<const Tracked> target);

    // ---- all there are ----

    /// How many it has paused; those that stood already are not counted.
    static int PauseAll();
    static std::vector<Tween> AllPaused();

    static constexpr int forever = -1;

protected:
    friend class Timeline;
    explicit Tween(std::shared_ptr<Motion> motion) : motion(std::move(motion)) {}
    template <class M, class... A> static Tween Start(float seconds, const Tracked* target, A&&... arguments);
    const Tween& Add(Motion::Moment moment, Callback<> call) const;
    const Tween& SetLoops(int times, Motion::Loops loops) const;
    const Tween& SetClock(Motion::Clock clock) const;

    std::shared_ptr<Motion> motion;
};

// ---- implementation ----

template <class M, class... A> Tween Tween::Start(float seconds, const Tracked* target, A&&... arguments) {
    auto made = std::make_shared<M>(std::forward<A>(arguments)...);
    made->seconds = seconds;
    made->SetTarget(target);
    Motions::Start(made);
    return Tween(std::move(made)).Ease(Engine::Ease::OutQuad);
}

template <class P, class Get, class Set, class V>
Tween Tween::To(const P& thing, Get get, Set set, const V& to, float seconds) {
    Ref target(thing);
    using T = std::remove_reference_t<decltype(*target)>;
    using Value = std::decay_t<decltype(Access(get, *target))>;
    return Start<ValueMotion<T, Get, Set, Value>>(seconds, target.Get(), target, std::move(get),
                                                  std::move(set), Value(to));
}

template <class P, class T, class Field, class V>
Tween Tween::To(const P& thing, Field T::* field, const V& to, float seconds) {
    return To(thing, field, [field](T& it, const Field& value) { it.*field = value; }, to, seconds);
}

template <class P, class Set>
Tween Tween::Count(const P& owner, float from, float to, float seconds, Set call) {
    return To(owner, [from] { return from; }, std::move(call), to, seconds);
}

} // namespace Engine
