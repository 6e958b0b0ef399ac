#pragma once

#include "engine/maths/Maths.h"

namespace Engine {

enum class Orientation { Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight };

/// Which ways the device may turn the picture by itself.
struct Rotations {
    bool portrait = false, portraitUpsideDown = false, landscapeLeft = true, landscapeRight = true;

    bool Upright() const { return portrait || portraitUpsideDown; }
    bool Sideways() const { return landscapeLeft || landscapeRight; }
};

/// The picture that the game draws into, in pixels. The window keeps it up to date; tests write into it.
struct Screen {
    static inline int width = 1280;
    static inline int height = 720;
    /// What no notch, round corner or system bar covers; y points up.
    static inline Rect safeArea{0, 0, 1280, 720};
    static inline Orientation orientation = Orientation::LandscapeLeft;
    static inline float pixelsPerMillimetre = 4;

    static inline Rotations allowed;

    /// A new size, all of it safe, with the orientation that goes with it.
    static void Resize(int newWidth, int newHeight) {
        width = newWidth;
        height = newHeight;
        safeArea = {0, 0, float(width), float(height)};
        const bool wasLandscape = orientation >= Orientation::LandscapeLeft;
        if (wasLandscape != (width > height)) {
            orientation = width > height ? Orientation::LandscapeLeft : Orientation::Portrait;
        }
    }
};

} // namespace Engine
