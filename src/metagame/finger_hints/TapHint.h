#pragma once

#include "metagame/finger_hints/FingerTutorial.h"

namespace KOZ_Tutorials {

/// A hand taps there until `hint` is stopped, reset or used again. Gives the hand, to set its size and order.
inline Finger& KeepTapping(std::optional<FingerTutorial>& hint, Place at) {
    hint.emplace(Tap(std::move(at)).SetLoops(-1)).Play();
    return *hint->GetFinger();
}

} // namespace KOZ_Tutorials
