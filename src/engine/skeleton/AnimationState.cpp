#include "engine/skeleton/AnimationState.h"

#include "engine/data/Text.h"
#include "engine/device/Log.h"

namespace Engine {
namespace {

constexpr float shortestLoop = 0.001f; // s; a shorter one stands still instead of turning round for ever

BonePose Between(const BonePose& from, const BonePose& to, float part) {
    float turn = std::remainder(to.turn - from.turn, 360.f); // the short way round
    return {Mix(from.at, to.at, part), from.turn + turn * part, Mix(from.scale, to.scale, part)};
}

/// The last of these moments that has come, or none.
template <class Moment> const Moment* Latest(const std::vector<Moment>& moments, float time) {
    const Moment* latest = nullptr;
    for (const Moment& moment : moments)
        if (moment.time <= time) latest = &moment;
    return latest;
}

} // namespace

const std::string& TrackEntry::Name() const {
    static const std::string empty;
    return animation ? animation->name : empty;
}

void TrackEntry::SetTime(float newTime) { time = std::clamp(newTime, 0.f, Duration()); }

Wait TrackEntry::Ended() const {
    const int endsBefore = loop && Duration() >= shortestLoop ? ends : 0;
    return Until(
        [self = Ref(this), endsBefore] { return !self || self->isRetired || self->ends > endsBefore; });
}

AnimationState::AnimationState(std::shared_ptr<const Rig> rig) : rig(std::move(rig)) {}
AnimationState::~AnimationState() = default;

void AnimationState::Restart(std::shared_ptr<const Rig> newRig) {
    Clear();
    rig = std::move(newRig);
}

Ref<TrackEntry> AnimationState::Set(int number, std::string_view animation, bool loop) {
    Track& track = tracks.at(number);
    Entry entry = Make(animation, loop);
    Ref<TrackEntry> made = entry.get();
    Retire(track.unknown);
    if (!entry->animation) {
        track.unknown = std::move(entry);
        return made;
    }
    for (Entry& waiting : track.queue) Retire(waiting);
    track.queue.clear();
    Play(track, std::move(entry));
    return made;
}

Ref<TrackEntry> AnimationState::Add(int number, std::string_view animation, bool loop, float delay) {
    Track& track = tracks.at(number);
    Entry entry = Make(animation, loop);
    Ref<TrackEntry> made = entry.get();
    if (!entry->animation) {
        Retire(track.unknown);
        track.unknown = std::move(entry);
        return made;
    }
    entry->delay = std::max(delay, 0.f);
    bool waitsForEnd =
        !track.queue.empty() || (track.current && (track.current->loop || track.current->ends == 0));
    if (!waitsForEnd) entry->startAt = track.clock + entry->delay;
    track.queue.push_back(std::move(entry));
    return made;
}

void AnimationState::FadeOut(int number, float mix) {
    Track& track = tracks.at(number);
    Retire(track.unknown);
    for (Entry& waiting : track.queue) Retire(waiting);
    track.queue.clear();
    auto nothing = std::make_unique<TrackEntry>();
    nothing->mix = std::max(mix, 0.f);
    Play(track, std::move(nothing));
}

void AnimationState::Clear(int number) {
    Track& track = tracks.at(number);
    Retire(track.current);
    Retire(track.unknown);
    for (Entry& waiting : track.queue) Retire(waiting);
    track.queue.clear();
    track.view = -1;
}

void AnimationState::Clear() {
    for (int i = 0; i < trackCount; ++i) Clear(i);
}

Ref<TrackEntry> AnimationState::Current(int number) const {
    const Entry& current = tracks.at(number).current;
    return current && current->animation ? current.get() : nullptr;
}

AnimationState::Entry AnimationState::Make(std::string_view name, bool loop) const {
    auto entry = std::make_unique<TrackEntry>();
    entry->animation = rig->FindAnimation(name);
    entry->loop = loop;
    entry->mix = rig->mix;
    if (!entry->animation) Log::Warning(Text("the skeleton has no animation \"", name, "\""));
    return entry;
}

void AnimationState::Play(Track& track, Entry entry) {
    Retire(track.current);
    track.current = std::move(entry);
    track.before.swap(track.shown);
    track.movedBefore.swap(track.moves);
    track.shown = track.before; // until the next `Apply`, also when that comes after another `Play`
    track.moves = track.movedBefore;
    track.mixTime = 0;
}

void AnimationState::Retire(Entry& entry) {
    if (!entry) return;
    entry->isRetired = true;
    retired.push_back(std::move(entry));
}

void AnimationState::Update(float seconds) {
    std::erase_if(retired, [](const Entry& entry) { return entry->RefCount() == 0; });
    for (Track& track : tracks) {
        if (TrackEntry* unknown = track.unknown.get()) {
            Retire(track.unknown);
            unknown->completed.Raise(*unknown);
            completed.Raise(*unknown);
        }
        if (track.current || !track.queue.empty()) Advance(track, seconds * timeScale);
    }
}

void AnimationState::Advance(Track& track, float seconds) {
    track.mixTime += seconds;
    double until = track.clock + std::max(seconds, 0.f);
    while (track.clock < until) {
        double nextStart = track.queue.empty() ? TrackEntry::never : track.queue.front()->startAt;
        if (nextStart <= track.clock) {
            Entry next = std::move(track.queue.front());
            track.queue.pop_front();
            Play(track, std::move(next));
        } else {
            Run(track, std::min(until, nextStart));
        }
    }
}

/// Plays the current entry until then, or until it ends or is replaced, whichever comes first.
void AnimationState::Run(Track& track, double until) {
    TrackEntry* entry = track.current.get();
    bool standsStill = !entry || entry->timeScale <= 0 ||
                       (entry->ends > 0 && (!entry->loop || entry->Duration() < shortestLoop));
    if (standsStill) {
        track.clock = until;
        return;
    }
    float length = entry->animation ? entry->Duration() : entry->mix;
    float from = entry->time;
    double endAt = track.clock + std::max(length - from, 0.f) / entry->timeScale;
    bool ends = endAt <= until;
    entry->time = ends ? length : std::min(length, from + float(until - track.clock) * entry->timeScale);
    track.clock = ends ? endAt : until;
    if (carriedBone >= 0) TellRootMotion(track, from, entry->time);
    if (entry->animation)
        for (const RigAnimation::Event& event : entry->animation->events) {
            bool due = event.time >= from && (event.time < entry->time || (ends && event.time <= length));
            if (!due) continue;
            eventCame.Raise(*entry, event.name);
            if (track.current.get() != entry) return;
        }
    if (ends) End(track);
}

const RigAnimation::Curve* AnimationState::RootCurve(const Track& track) const {
    if (!track.current || !track.current->animation) return nullptr;
    for (const RigAnimation::Curve& curve : track.current->animation->curves[0])
        if (curve.bone == carriedBone && curve.channel == RigAnimation::Channel::Move) return &curve;
    return nullptr;
}

void AnimationState::TellRootMotion(const Track& track, float from, float to) {
    for (const Track* above = &track + 1; above != tracks.data() + trackCount; ++above)
        if (RootCurve(*above)) return;
    if (const auto* curve = RootCurve(track)) rootMoved.Raise(curve->At(to).x - curve->At(from).x);
}

void AnimationState::End(Track& track) {
    TrackEntry* entry = track.current.get();
    ++entry->ends;
    if (!track.queue.empty()) {
        TrackEntry& next = *track.queue.front();
        next.startAt = std::min(next.startAt, track.clock + next.delay);
    }
    if (!entry->animation) { // faded out
        Retire(track.current);
        return;
    }
    entry->completed.Raise(*entry);
    if (track.current.get() == entry) completed.Raise(*entry);
    if (track.current.get() == entry && entry->loop && entry->Duration() >= shortestLoop) entry->time = 0;
}

void AnimationState::Apply(Skeleton& skeleton) {
    skeleton.ResetPose();
    for (int i = 0; i < trackCount; ++i)
        if (tracks[i].current) ApplyTrack(i, skeleton);
    skeleton.Place();
}

void AnimationState::ApplyTrack(int number, Skeleton& skeleton) {
    Track& track = tracks[number];
    TrackEntry& entry = *track.current;
    std::vector<BonePose>& pose = skeleton.pose;
    int view = skeleton.View();
    if (track.view != view || track.movedBefore.size() != pose.size()) { // nothing to mix with
        track.movedBefore.assign(pose.size(), false);
        if (number == 0) entry.mix = 0;
    }
    float part = entry.mix > track.mixTime ? track.mixTime / entry.mix : 1;
    if (part < 1) below = pose;
    track.moves.assign(pose.size(), false);

    if (entry.animation) {
        for (const RigAnimation::Curve& curve : entry.animation->curves[view]) {
            const BonePose& rest = rig->bones[curve.bone].rest[view];
            BonePose& bone = pose[curve.bone];
            Vec2 value = curve.At(entry.time);
            switch (curve.channel) {
            case RigAnimation::Channel::Turn:
                bone.turn = rest.turn + value.x;
                break;
            case RigAnimation::Channel::Move:
                if (curve.bone == carriedBone) value.x = 0;
                bone.at = rest.at + value;
                break;
            case RigAnimation::Channel::Scale:
                bone.scale = rest.scale * value;
                break;
            }
            track.moves[curve.bone] = true;
        }
        for (const RigAnimation::Show& show : entry.animation->shows)
            if (show.time <= entry.time) skeleton.PoseSlot(show);
        if (const auto* order = Latest(entry.animation->orders, entry.time)) skeleton.PoseOrder(order->order);
    }
    if (part < 1) {
        part = part * part * (3 - 2 * part);
        for (size_t i = 0; i < pose.size(); ++i) {
            if (!track.moves[i] && !track.movedBefore[i]) continue;
            pose[i] = Between(track.movedBefore[i] ? track.before[i] : below[i], pose[i], part);
            track.moves[i] = true;
        }
    }
    track.shown = pose;
    track.view = view;
}

} // namespace Engine
