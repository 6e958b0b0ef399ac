#pragma once

#include "metagame/finger_hints/FingerTutorial.h"

namespace KOZ_Tutorials {

/// A hand taps there until `hint` is stopped, reset or used again. It stays on a thing that moves, such as a
/// button when the window changes. Gives the hand, to set its size and order.
inline Finger& KeepTapping(std::optional<FingerTutorial>& hint, const Place& at) {
    hint.emplace(Tap(at).SetParent(at.thing).SetLoops(-1)).Play();
    return *hint->GetFinger();
}

} // namespace KOZ_Tutorials
