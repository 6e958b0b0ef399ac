#pragma once

#include "engine/draw/Sorted.h"
#include "engine/ui/Rectangle.h"

namespace Engine {

class Camera;

/// Carries UI. It is sorted among the pictures of the world as one unit, at its layer and order; inside, what
/// stands further down in the hierarchy is drawn over the rest. A canvas below another one is a part of it
/// with an order of its own.
class Canvas final : public SortingGroup {
public:
    using Needs = Companions<Rectangle>;

    enum class Mode {
        Overlay, ///< over all cameras; its world is the screen's pixels
        Camera,  ///< fills the view of `camera`, and stands in the world there. Without a camera: as Overlay
        World,   ///< stands where its transform is, with the size of its rectangle; a scale of 0.01 fits
                 ///< sprites
    };

    /// At least so many units are seen in each direction, whatever the screen's shape; one direction shows
    /// more.
    Vec2 reference{700, 700};
    float distance = 0;    ///< before its camera, in world units
    bool isTouched = true; ///< its elements can be hit

    Mode GetMode() const { return mode; }
    void SetMode(Mode to);
    Ref<Camera> GetCamera() const { return camera; }
    /// Fills this camera's view from now on.
    void SetCamera(Ref<Camera> to);

    /// World units (pixels for overlays) for each of its own units.
    float Scale() const;
    /// The camera that shows it; for canvases in the world the main one. None for overlays.
    Ref<Camera> ShownBy() const;
    bool IsOverlay() const override;
    bool IsDrawnBy(const Camera& by) const;
    /// The canvas that it is a part of.
    Canvas* Outer() const { return Rectangle::Of(*object)->GetLinks().outerCanvas; }

    /// Brings all canvases, layouts and what depends on them up to date now. The frame does it before
    /// drawing.
    static void UpdateAll();

    FIELDS(mode, camera, reference, distance, isTouched)

    // ---- for its rectangle ----

    /// False when its size is its own matter.
    bool FillsView(Vec2& size) const;
    bool Place(Vec3& position, Quaternion& turn, Vec3& scale) const;

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void OnDestroyed() override;
    void OnFieldsSet() override;

private:
    /// What it fills: a part of the screen, in pixels.
    Vec2 ViewPixels() const;
    void Follow();

    Mode mode = Mode::Overlay;
    Ref<Camera> camera;
    std::array<float, 8> seen{}; ///< of the screen and the camera, when its place was last worked out
};

} // namespace Engine
