/*
 * Runs a chain of gestures on one borrowed hand. Each gesture's completion leads to GoOnAfter,
 * which plays the next one, begins another pass or completes the hint and returns the hand. Calls
 * from the owner first end the running gesture through KillActive, and since that can set off
 * callbacks that destroy the hint, they go on only if it returns true. The flag holdsFinger guards
 * the hand, which may serve another hint once it is released.
 */
#include "metagame/finger_hints/FingerTutorial.h"

#include "metagame/finger_hints/FingerManager.h"
#include "metagame/finger_hints/FingerUtils.h"

namespace KOZ_Tutorials {

FingerTutorial::FingerTutorial(Chain gestures) : primitives(std::move(gestures)) {
    if (primitives.empty()) throw std::out_of_range("a finger hint needs at least one gesture");
    // Borrowed already here, so that the owner can set the hand's size and order before Play.
    BorrowFinger();
    for (size_t index = 0; index < primitives.size(); ++index)
        primitives[index]->Settings().onComplete.emplace_back(this, [this, index] { GoOnAfter(index); });
}

FingerTutorial::~FingerTutorial() { ReturnFinger(); } // the tweens end with their gestures

FingerTutorial& FingerTutorial::OnComplete(Callback<> call) {
    onComplete.push_back(std::move(call));
    return *this;
}

FingerTutorial& FingerTutorial::OnUpdate(Callback<> call) {
    // The gestures make the call while they play; the copy kept below is for the time when the
    // hand is hidden.
    for (const auto& primitive : primitives) primitive->Settings().onUpdate.push_back(call);
    onUpdate = std::move(call);
    return *this;
}

FingerTutorial& FingerTutorial::SetLoops(int passes) {
    loops = passes;
    return *this;
}

// ---- what the owner asks for ----

void FingerTutorial::Play() {
    if (!KillActive()) return;
    BorrowFinger();
    PlayPrimitive(0);
    finger->Resume();
    isPlaying = true;
}

void FingerTutorial::Stop() {
    if (!KillActive()) return;
    ReturnFinger();
    isPlaying = false;
}

void FingerTutorial::Hide() {
    if (!KillActive()) return;
    isPlaying = false;
    if (!holdsFinger || !finger) return;
    finger->Hide();
    // This tween changes nothing: it counts with an empty setter and loops, just to have onUpdate
    // called in each frame.
    keepAlive = Engine::Tween::Count(finger, 0, 1, FingerUtils::INFINITE_TIME, [](float) {});
    keepAlive.Loop().LinkTo(this).OnUpdate(onUpdate);
}

void FingerTutorial::Show() {
    if (!KillActive() || !active) return;
    BorrowFinger();
    finger->Show();
    PlayPrimitive(*active);
    isPlaying = true;
}

void FingerTutorial::Pause() {
    FingerUtils::KillAndClear(keepAlive);
    isPlaying = false;
    if (!holdsFinger || !finger) return;
    finger->Pause();
    if (active) primitives[*active]->Pause();
}

void FingerTutorial::NextStep() {
    FingerUtils::KillAndClear(keepAlive);
    // Here isKilling is not raised, so the completion reaches GoOnAfter and the chain moves on,
    // unlike in KillActive.
    if (active && holdsFinger && finger) primitives[*active]->Complete();
}

// ---- from gesture to gesture ----

void FingerTutorial::PlayPrimitive(size_t index) {
    active = index;
    primitives[index]->Play();
}

// Killing may complete a gesture, as DragNDrop does, and isKilling then stops GoOnAfter from
// starting the next one. The old flag value is put back so that a nested call doesn't lower it too
// early. The tracked reference turns empty if a callback destroys the hint, and after that no
// member may be touched.
bool FingerTutorial::KillActive() {
    FingerUtils::KillAndClear(keepAlive);
    if (!active || !holdsFinger) return true;
    const Ref<FingerTutorial> self = this;
    const bool wasKilling = std::exchange(isKilling, true);
    primitives[*active]->Kill();
    if (self) isKilling = wasKilling;
    return bool(self);
}

void FingerTutorial::GoOnAfter(size_t index) {
    if (isKilling || !holdsFinger) return;
    // In a chain of three, index 0 leads to gesture 1, while index 2 is the last and ends the
    // pass.
    if (index + 1 == primitives.size()) return AddLoop();
    Hide();
    PlayPrimitive(index + 1);
}

void FingerTutorial::AddLoop() {
    KillActive(); // it has ended, so it calls nobody; a swipe turns the hand back
    // With loops at 2, the first pass leaves 1 and plays again; the second leaves 0 and completes.
    // Zero or less also ends after one pass.
    if (--loops > 0)
        PlayPrimitive(0);
    else
        Complete();
}

void FingerTutorial::Complete() {
    ReturnFinger();
    isPlaying = false; // before the calls, which may play it again
    // The loop runs over a copy, since a call may add others or destroy the hint.
    for (const Callback<>& call : Callbacks(onComplete)) call();
}

// ---- the hand ----

void FingerTutorial::BorrowFinger() {
    if (holdsFinger && finger) return;
    if (finger && finger->IsAvaliable())
        finger->Occupy(); // the same again, with the size and order that the owner gave it
    else
        finger = FingerManager::GetAvaliableFinger();
    holdsFinger = true;
    // Every gesture gets the hand, not just the first, as the new one may differ from the last.
    for (const auto& primitive : primitives) primitive->SetFinger(finger);
}

void FingerTutorial::ReturnFinger() {
    // The flag falls first, so a second return can't release a hand that someone else has borrowed
    // since.
    if (std::exchange(holdsFinger, false) && finger) finger->Release();
}

Finger& KeepTapping(std::optional<FingerTutorial>& hint, const Place& at) {
    // The endless loop belongs to the tap, not to the hint. Using emplace destroys an earlier
    // hint, which gives its hand back before the new one borrows.
    hint.emplace(Tap(at).SetParent(at.thing).SetLoops(-1)).Play();
    return *hint->GetFinger();
}

} // namespace KOZ_Tutorials
