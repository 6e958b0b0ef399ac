#pragma once

#include "metagame/finger_hints/Drags.h"
#include "metagame/finger_hints/Gestures.h"

namespace KOZ_Tutorials {

/// A hint: one gesture, or several one after the other, shown by a hand that it borrows from the pool.
///
///     hint.emplace(Tap(button).SetLoops(-1));      // `std::optional<FingerTutorial> hint;`
///     hint->GetFinger()->SetScale(0.5f);
///     hint->Play();
///     ...
///     hint->Stop();                                // the child has done it
///
/// It gives the hand back when it is stopped, complete or destroyed; any of its calls may destroy it.
class FingerTutorial : public Engine::Tracked {
public:
    using Chain = std::vector<std::shared_ptr<ITutorialPrimitive>>;

    /// Keeps copies of the gestures.
    template <std::derived_from<ITutorialPrimitive>... Gesture>
    explicit FingerTutorial(Gesture... gestures)
        : FingerTutorial(Chain{std::make_shared<Gesture>(std::move(gestures))...}) {}
    /// Throws `std::out_of_range` for an empty chain.
    explicit FingerTutorial(Chain gestures);
    FingerTutorial(const FingerTutorial&) = delete;
    FingerTutorial& operator=(const FingerTutorial&) = delete;
    ~FingerTutorial() override;

    /// After the last pass; not after `Stop`.
    FingerTutorial& OnComplete(Callback<> call);
    /// In every frame while it plays, and also while it is hidden.
    FingerTutorial& OnUpdate(Callback<> call);
    /// So many passes through all gestures, at least one.
    FingerTutorial& SetLoops(int passes);

    /// From the first gesture.
    void Play();
    void Stop();
    /// Takes the hand out of sight, and keeps it.
    void Hide();
    /// Plays the gesture that was shown last from its start; does nothing if there was none.
    void Show();
    /// The hand stays frozen until `Play`.
    void Pause();
    /// Completes the gesture that is shown, also an endless one.
    void NextStep();

    /// To set its size, layer and order.
    const Ref<Finger>& GetFinger() const { return finger; }
    /// False from the second gesture on, until `Show` or `Play`.
    bool IsPlaying() const { return isPlaying; }

private:
    void PlayPrimitive(size_t index);
    /// False when the hint has been destroyed meanwhile.
    bool KillActive();
    void GoOnAfter(size_t index);
    void AddLoop();
    void Complete();
    void BorrowFinger();
    void ReturnFinger();

    Chain primitives;
    std::optional<size_t> active;
    Ref<Finger> finger;
    int loops = 1;
    Callbacks onComplete;
    Callback<> onUpdate;
    Engine::Tween keepAlive; ///< calls `onUpdate` while the hand is hidden
    bool isPlaying = false;
    bool holdsFinger = false; ///< once it is given back, it may be another's
    bool isKilling = false;   ///< a gesture that completes now moves nothing on
};

/// A hand taps there until `hint` is stopped, reset or used again. It stays on a thing that moves, such as a
/// button when the window changes. Gives the hand, to set its size and order.
Finger& KeepTapping(std::optional<FingerTutorial>& hint, const Place& at);

} // namespace KOZ_Tutorials
