#pragma once

#include "engine/draw/Camera.h"
#include "engine/input/Gestures.h"

namespace Showroom {

using namespace Engine;

/// Lets its camera show all of the hall on every screen. Two fingers that part bring a piece of it nearer.
class HallView : public Component {
public:
    Vec2 size{22.8f, 13}; ///< of what is always seen, around 0,0
    float nearest = 4;    ///< times as large as usual

    void OnFrame() override;

    FIELDS(size, nearest)

protected:
    void OnCreated() override;

private:
    void Zoom(const Gesture& pinch, bool isNearer);
    void Pull(const Gesture& gesture);

    Ref<Camera> camera;
    float zoom = 1;
    bool isPulled = false;
    Vec2 pulled; ///< the point of the hall that the first of two fingers holds
};

} // namespace Showroom
