#pragma once

#include "engine/Engine.h"

namespace KOZ {

/// Zooms the camera on its object, once, so that a scene made for one shape of screen fits others.
class SmartAspectRatio : public Component {
public:
    struct Aspect {
        int x = 16, y = 9;
        float type = 0; ///< 0: the height stays; 2: what the default shape shows in width stays; 1: half way
        FIELDS(x, y, type)
    };

    int defaultAspectX = 16, defaultAspectY = 9;
    /// The widest first; the first one that the screen is at least as wide as counts.
    std::vector<Aspect> aspects{{13, 6, 1},  {37, 18, 1}, {18, 9, 1}, {16, 9, 0},
                                {17, 10, 2}, {16, 10, 2}, {3, 2, 1},  {4, 3, 1}};

    /// What a camera's `size` becomes on a screen of that `aspect`; `fraction` as an `Aspect`'s type.
    static float SizeForAspect(float size, float aspect, float fraction, float defaultAspect);

    void OnCreated() override;

    FIELDS(defaultAspectX, defaultAspectY, aspects)

private:
    void Zoom(const Aspect& by, float defaultAspect);
};

} // namespace KOZ
