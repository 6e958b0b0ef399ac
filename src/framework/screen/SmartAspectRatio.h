#pragma once

#include "engine/draw/Camera.h"
#include "engine/tween/Tween.h"

namespace KOZ {

/// Zooms the camera on its object so that a scene made for one shape of screen fits others: when it is
/// created, and again when the window changes.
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

    /// Half the height that a camera would show now on the screen its scene was made for; without this
    /// component, half of what it shows. Who remembers a size or zooms to it counts in this measure, and so
    /// arrives at the right view even when the window changes meanwhile.
    static float PlainSize(const Engine::Camera& camera) { return camera.halfHeight / ZoomOf(camera); }
    static void SetPlainSize(Engine::Camera& camera, float size) {
        camera.halfHeight = size * ZoomOf(camera);
    }
    static Engine::Tween Zoom(const Ref<Engine::Camera>& camera, float plainSize, float seconds);

    void OnCreated() override;

    FIELDS(defaultAspectX, defaultAspectY, aspects)

private:
    static float ZoomOf(const Engine::Camera& camera);
    float WantedZoom() const;
    void Fit();

    float zoom = 1; ///< by which it has widened the view
};

} // namespace KOZ
