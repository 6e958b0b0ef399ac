/*
 * Runs several tweens as one. Building calls such as `Add` and `With` go to `Insert`, which takes
 * a tween out of the common list and files it by its start; from then on the timeline's `Show`
 * passes its own time to each part's `GoTo`. As a motion itself, a timeline gets its delay, rounds
 * and easing from `Motion`, with `length` as one round.
 */
#include "engine/tween/Timeline.h"

namespace Engine {

/// Drives its parts; they are in no list of their own.
class TimelineMotion final : public Motion {
public:
    void Insert(double at, const std::shared_ptr<Motion>& part) {
        Motions::Release(*part);
        // Fixes the duration of a part that goes by speed now, not when it begins. An endless part
        // counts as one round.
        double end = at + part->TotalLength();
        // Parts with the same start stay in the order in which they were added.
        auto next = std::upper_bound(parts.begin(), parts.end(), at,
                                     [](double t, const Part& p) { return t < p.start; });
        parts.insert(next, {at, part});
        length = std::max(length, end);
        lastStart = at;
    }

    bool Has(const Tracked* target) const override {
        return Motion::Has(target) || std::any_of(parts.begin(), parts.end(), [&](const Part& part) {
                   return part.motion->state != State::Dead && part.motion->Has(target);
               });
    }
    void KillOf(const Tracked* target) override {
        if (Motion::Has(target)) return Kill();
        for (Part& part : parts) {
            part.motion->KillOf(target);
            // `Kill` passes over a part that is complete already, so it is marked dead here, which
            // `Rewind` respects.
            if (part.motion->Motion::Has(target))
                part.motion->state = State::Dead; // not in a later round either
        }
    }

    double length = 0;
    double lastStart = 0; ///< of the part that was added last

private:
    struct Part {
        double start;
        std::shared_ptr<Motion> motion;
    };

    double Length() override { return length; }

    void Show(double part, int) override {
        double to = part == 1 ? length : part * length;
        if (to < at) return GoBack(to);
        for (size_t i = 0; i < parts.size(); ++i) { // a call may add more
            // Held by a pointer of its own, since a call may add parts and move the vector's
            // contents.
            std::shared_ptr<Motion> motion = parts[i].motion;
            motion->GoTo(to - parts[i].start);
            if (state != State::Running) return; // ended or begun anew by one of its own calls
        }
        at = to;
    }
    void BeginRound() override {
        // Last to first, so that the earliest start values win: with moves 0 to 5 and then 5 to 9,
        // the thing ends up at 0, not 5.
        for (size_t i = parts.size(); i-- > 0;) parts[i].motion->Rewind();
        at = 0;
    }
    void GoBack(double to) {
        // Backwards for the same reason: where parts change the same value, the earlier one shows
        // last.
        for (size_t i = parts.size(); i-- > 0;) parts[i].motion->GoTo(to - parts[i].start);
        at = to;
    }
    void RaiseEnded() override {
        // `GoTo` raises no Ended for a part that is complete; those calls come here, when the
        // whole timeline ends. Parts that have not begun are left out.
        for (size_t i = 0; i < parts.size(); ++i)
            if (parts[i].motion->begun && parts[i].motion->Lives()) parts[i].motion->RaiseEnded();
        Motion::RaiseEnded();
    }
    void Forget() override {
        Motion::Forget();
        for (Part& part : parts) part.motion->Forget();
        parts.clear();
    }

    std::vector<Part> parts; ///< in the order of their starts
    double at = 0;
};

Timeline::Timeline(Ref<const Tracked> target) : Tween(std::make_shared<TimelineMotion>()) {
    // Set only if there is one: a motion with a null target counts as gone and would not run.
    if (target) motion->SetTarget(target.Get());
    Motions::Start(motion);
}

TimelineMotion& Timeline::Parts() const { return static_cast<TimelineMotion&>(*motion); }

const Timeline& Timeline::At(float seconds, const Tween& tween) const {
    if (tween.IsActive()) Parts().Insert(seconds, tween.motion);
    return *this;
}
const Timeline& Timeline::Add(const Tween& next) const {
    if (next.IsActive()) Parts().Insert(Parts().length, next.motion);
    return *this;
}
const Timeline& Timeline::With(const Tween& other) const {
    // Starts with the latest added: after `Add` of a 1 s tween and `Add` of another, this one
    // starts at 1 too.
    if (other.IsActive()) Parts().Insert(Parts().lastStart, other.motion);
    return *this;
}

const Timeline& Timeline::Gap(float seconds) const {
    // Moves just the end: at length 2, a gap of 0.5 lets the next `Add` start at 2.5.
    Parts().length += seconds;
    return *this;
}

const Timeline& Timeline::CallAt(float seconds, Callback<> call) const {
    // A bare motion of no length: it completes as soon as the timeline reaches its start, and
    // again in each later round that begins anew.
    auto moment = std::make_shared<Motion>();
    moment->Add(Motion::Moment::Completed, std::move(call));
    Parts().Insert(seconds, moment);
    return *this;
}
const Timeline& Timeline::Call(Callback<> call) const {
    return CallAt(float(Parts().length), std::move(call));
}

} // namespace Engine
