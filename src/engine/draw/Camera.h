#pragma once

#include "engine/Engine.h"
#include "engine/draw/Matrix4.h"
#include "engine/draw/Texture.h"

namespace Engine {

/// Looks along its z axis: flat at a rectangle of the world, or in perspective. Screen points are pixels with
/// y up; in a viewport point 0,0 is the lower left corner of the camera's picture and 1,1 the upper right
/// one.
class Camera : public Component {
public:
    float halfHeight =
        6.5f;        ///< of what it shows, in world units; a club's view is 13 units high on every screen
    float depth = 0; ///< lower ones draw first
    Color clearColor{1, 1, 1, 1};
    bool clears = true;        ///< false: draws over what the cameras before it left
    LayerMask sees;            ///< kinds of objects
    Rect viewport{0, 0, 1, 1}; ///< parts of the screen
    Ref<Texture> target;       ///< draws there instead of on the screen; see `Texture::NewTarget`
    /// Degrees from the lower edge to the upper one. Above 0 it sees in perspective, and `halfHeight` does
    /// not count.
    float fieldOfView = 0;
    float nearest = 0.3f, farthest = 1000; ///< the distances between which it sees in perspective

    /// In place of what its transform says: from the world to its own space, in which it looks along +z.
    std::optional<Matrix> ownView;
    /// In place of what its fields say: from its own space to -1..1.
    std::optional<Matrix4> ownProjection;
    Matrix ViewMatrix() const;
    Matrix4 Projection() const;
    bool IsPerspective() const { return fieldOfView > 0; }
    /// Neither in perspective nor with matrices of its own: it shows `View()`.
    bool IsPlain() const { return !IsPerspective() && !ownView && !ownProjection; }
    /// Of what it shows at that distance.
    float HalfHeightAt(float distance) const;

    float Aspect() const { return PixelWidth() / PixelHeight(); }
    float PixelWidth() const;
    float PixelHeight() const;
    Vec2 Size() const { return {halfHeight * 2 * Aspect(), halfHeight * 2}; }
    /// What a plain one shows, unless it is turned.
    Rect View() const;
    float PixelsPerUnit() const { return PixelHeight() / (halfHeight * 2); }
    /// Whether this point of the screen lies in its picture.
    bool Covers(Vec2 screen) const;

    /// The point at distance `screen.z` before the camera.
    Vec3 ScreenToWorld(Vec3 screen) const { return ViewportToWorld(ScreenToViewport(screen)); }
    Vec3 WorldToScreen(Vec3 world) const { return ViewportToScreen(WorldToViewport(world)); }
    /// Where the line of sight through a point of the screen meets the plane of `place`'s x and y axes.
    Vec3 ScreenToPlane(Vec2 screen, const Matrix& place = {}) const;
    Vec3 ViewportToWorld(Vec3 part) const;
    Vec3 WorldToViewport(Vec3 world) const;
    Vec3 ScreenToViewport(Vec3 screen) const;
    Vec3 ViewportToScreen(Vec3 part) const;

    /// Draws now what it sees, every change made before included, also while it is off. `transparent`: where
    /// nothing is, the picture has alpha 0. Sizes count in pixels.
    Ref<Texture> TakePicture(int width, int height, bool transparent = false);

    /// The first shown camera that is tagged "MainCamera", or else the first at all. May be none.
    static Ref<Camera> Main();
    /// All shown ones in the order in which they draw.
    static const std::vector<Camera*>& All();
    static Ref<Camera> Find(std::string_view objectName);

    FIELDS(halfHeight, depth, clearColor, clears, sees, viewport, target, fieldOfView, nearest, farthest)

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    Vec2 pictureSize; ///< while it takes a picture; else 0
};

} // namespace Engine
