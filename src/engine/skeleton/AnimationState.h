#pragma once

#include "engine/events/Event.h"
#include "engine/objects/Ref.h"
#include "engine/skeleton/Skeleton.h"

#include <deque>

namespace Engine {

/// One playing of an animation. It can be asked and listened to for as long as somebody keeps a Ref to it;
/// once another animation has taken its place it reports nothing more.
class TrackEntry : public Tracked {
public:
    Event<TrackEntry&> completed; ///< when it has run to its end; a loop says so at each end

    float timeScale = 1;
    bool loop = false;
    float mix = 0; ///< seconds in which it takes over from what the track showed before

    const std::string& Name() const;
    /// Seconds of one run, at time scale 1.
    float Duration() const { return animation ? animation->length : 0; }
    /// From 0 to `Duration`; starts over with each loop.
    float Time() const { return time; }
    void SetTime(float newTime);
    /// For step machines: until it has run to its end, a loop to its next one, or until it is replaced.
    Wait Ended() const;

private:
    friend class AnimationState;

    const RigAnimation* animation = nullptr; // none: the track fades out
    float time = 0;
    int ends = 0; // how often it has come to its end
    bool isRetired = false;
    // For one that waits: how long after the end of the one before it starts, and when that is, once known.
    float delay = 0;
    double startAt = never;

    static constexpr double never = 1e30;
};

/// What a skeleton plays: up to three animations at once. A higher track moves the bones that it has keys
/// for, the others stay with the track below. Names that the rig lacks change nothing: the entry that comes
/// back for them completes in the next update, so that nobody waits for it in vain.
class AnimationState {
public:
    static constexpr int trackCount = 3;

    explicit AnimationState(std::shared_ptr<const Rig> rig);
    ~AnimationState();

    /// Forgets all that plays and goes on with another rig.
    void Restart(std::shared_ptr<const Rig> rig);

    /// Plays this now, from its start, and drops what played and waited on the track.
    Ref<TrackEntry> Set(int track, std::string_view animation, bool loop);
    /// Plays this `delay` seconds after what was set or added before has ended; a loop ends at its next end.
    Ref<TrackEntry> Add(int track, std::string_view animation, bool loop, float delay = 0);
    /// Lets the track fade out within `mix` seconds.
    void FadeOut(int track, float mix);
    void Clear(int track);
    void Clear();

    /// What plays on the track, or none.
    Ref<TrackEntry> Current(int track) const;

    /// Moves time on and tells who listens. Listeners may set, add and clear.
    void Update(float seconds);
    /// Puts the skeleton into the pose of this moment.
    void Apply(Skeleton& skeleton);

    float timeScale = 1;
    Event<TrackEntry&> completed;                     ///< any entry, each time it completes
    Event<TrackEntry&, const std::string&> eventCame; ///< an event that stands in an animation

    /// For `RootMotion`. What animations move this bone sideways is left out of the pose; `rootMoved` tells
    /// it instead, piece by piece, unmirrored, from the highest track that shifts the bone. -1: none.
    int carriedBone = -1;
    Event<float> rootMoved;

private:
    using Entry = std::unique_ptr<TrackEntry>;
    struct Track {
        Entry current, unknown;
        std::deque<Entry> queue;
        double clock = 0;
        // What the track shows and which bones it moves; the same from before its current entry, to mix with.
        std::vector<BonePose> shown, before;
        std::vector<char> moves, movedBefore;
        int view = -1; // of `shown`
        float mixTime = 0;
    };

    Entry Make(std::string_view animation, bool loop) const;
    void Play(Track& track, Entry entry);
    void Retire(Entry& entry);
    void Advance(Track& track, float seconds);
    void Run(Track& track, double until);
    void End(Track& track);
    const RigAnimation::Curve* RootCurve(const Track& track) const;
    void TellRootMotion(const Track& track, float from, float to);
    void ApplyTrack(int number, Skeleton& skeleton);

    std::shared_ptr<const Rig> rig;
    std::array<Track, trackCount> tracks;
    std::vector<Entry> retired; // replaced, but somebody may still hold a Ref, or stand in its event
    std::vector<BonePose> below;
};

} // namespace Engine
