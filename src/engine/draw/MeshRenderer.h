#pragma once

#include "engine/draw/Mesh.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Sprite.h"

namespace Engine {

/// Shows a mesh in two colours under the soft, matt light of the dolls: from above and a little from the
/// right, with shades that turn towards violet. Scene files use the shapes in MeshShapes.h, and "color" and
/// "picture".
class MeshRenderer : public Renderer {
public:
    Color color;
    /// Of stripes and dots, and behind the picture where that is clear.
    Color secondColor{1, 1, 1, 0};
    std::vector<Vec2> stripes;       ///< from and to, in its own y; at most four
    std::vector<MeshLook::Dot> dots; ///< all of it within these balls; at most four
    Ref<Sprite> sprite;              ///< times `color`; may be none
    Vec2 repeats{1, 1};              ///< of the picture
    float light = 1;                 ///< 0: flat colours, as a sprite's
    /// For pictures with soft edges: it hides nothing, and is sorted like a sprite. So is all whose `color`
    /// has an alpha below 1.
    bool seeThrough = false;

    /// Any mesh. Throws when a triangle names a corner that is not there. Copies of the object don't get it.
    void SetMesh(Mesh to);
    const Mesh& GetMesh();
    /// Few points whose hull is its shape, for colliders.
    virtual std::vector<Vec3> HullPoints();

    bool IsSolid() const { return !seeThrough && color.a >= 1; }
    Rect Bounds() const override;
    void Draw(DrawList& list) override;

    FIELDS(color, secondColor, stripes, dots, sprite, repeats, light, seeThrough)

protected:
    /// Called when the mesh is first needed.
    virtual Mesh Build() const { return {}; }

private:
    std::array<Vec3, 8> BoxCorners(const Matrix& place) const;

    std::shared_ptr<const Mesh> mesh;
    Vec3 low, high;
};

} // namespace Engine
