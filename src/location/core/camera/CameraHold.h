#pragma once

#include "engine/Engine.h"

namespace Location {

/// Keeps the club's picture still while a finger paints or picks a colour: it is not pulled, and stops
/// following whatever it followed. It ends with its owner at the latest.
class CameraHold {
public:
    static inline Event<> began;
    static bool IsAnyOn() { return count > 0; }

    CameraHold() = default;
    CameraHold(const CameraHold&) = delete;
    CameraHold& operator=(const CameraHold&) = delete;
    ~CameraHold() { End(); }

    void Begin() {
        if (std::exchange(isOn, true)) return;
        ++count;
        began.Raise();
    }
    void End() {
        if (std::exchange(isOn, false)) --count;
    }

private:
    static inline int count = 0;
    bool isOn = false;
};

} // namespace Location
