#pragma once

#include "engine/draw/Material.h"
#include "engine/draw/Sorted.h"

namespace Engine {

class Camera;
class DrawList;

/// What sprite masks do to a renderer.
enum class MaskInteraction { None = 0, VisibleInside = 1, VisibleOutside = 2 };

/// Base of everything that is seen. A class of its own needs `Draw` and `Bounds`:
///
///     void Arrow::Draw(DrawList& list) { list.Add(*sprite, DrawnPlace(*transform), color); }
class Renderer : public Sorted {
public:
    MaskInteraction mask = MaskInteraction::None;
    Ref<Material> material; ///< none: plain pictures
    MaterialValues values;  ///< for this renderer alone; they win over the material's

    /// Emits what is to be seen now. Called once a frame for each camera that draws the object's layer.
    virtual void Draw(DrawList& list) = 0;
    /// The upright rectangle around it, in the world.
    virtual Rect Bounds() const = 0;
    /// Cameras of other object layers are not asked.
    virtual bool IsDrawnBy(const Camera& camera) const { return true; }

    /// Some camera showed a part of it in the last drawing. False before the first one.
    bool IsVisible() const { return IsShown() && isVisible; }

    FIELDS(mask, material, values)

protected:
    void OnHidden() override;

private:
    friend class Drawing;
    friend class DrawList;
    bool isVisible = false;
};

/// The upright rectangle around a box that stands in a place.
Rect BoundsOf(const Rect& local, const Matrix& place);

} // namespace Engine
