#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Sprite.h"

namespace Engine {

/// A soft spot that lies on a level floor straight below its object, however that is turned. It shows a
/// perspective camera where a thing stands, and how high it flies.
class FloorShadow : public Renderer {
public:
    Ref<Sprite> sprite;                ///< "effects/shadow" if not said
    Vec3 below;                        ///< the point of the object that casts it
    float width = 1;                   ///< in the world
    float floor = 0;                   ///< y
    float reach = 6;                   ///< the height at which it has faded away
    Rect on{-1e4f, -1e4f, 2e4f, 2e4f}; ///< x and z of the floor; beside it there is no shadow

    Rect Bounds() const override;
    void Draw(DrawList& list) override;

    FIELDS(sprite, below, width, floor, reach, on)

protected:
    void OnCreated() override;
};

} // namespace Engine
