#pragma once

#include "engine/draw/Material.h"
#include "engine/draw/Matrix4.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/Sprite.h"

#include <span>

namespace Engine {

class Camera;
class Renderer;
class TextLayout;

/// What one camera shows, from back to front. Renderers add pictures, letters and plain shapes to it;
/// whatever lies outside the view is left out. `place` tells where a thing's own axes and origin lie in the
/// world.
class DrawList {
public:
    /// None for what is drawn over all cameras.
    const Camera* GetCamera() const { return camera; }
    /// Of the screen, for each world unit; in perspective, where the renderer stands.
    float PixelsPerUnit() const { return pixelsPerUnit; }
    /// The upright rectangle that a plain camera sees, in the world.
    const Rect& View() const { return view; }
    /// Ask before costly work; a rectangle around the thing is enough.
    bool Sees(const Rect& bounds) const { return !isPlain || bounds.Overlaps(view); }
    /// False when all these points of the world lie beyond one and the same edge of the view.
    bool Sees(std::span<const Vec3> points) const;

    /// A sprite with its pivot on the place's origin.
    void Add(const Sprite& sprite, const Matrix& place, Color color = {});
    /// A sprite stretched over `box`.
    void AddStretched(const Sprite& sprite, const Matrix& place, const Rect& box, Color color = {});
    /// A sprite whose rims keep their size while the middle is stretched over `box`; one without rims is
    /// stretched. `rimScale` 1 is the sprite's own size.
    void AddSliced(const Sprite& sprite, const Matrix& place, const Rect& box, Color color = {},
                   float rimScale = 1);
    /// Copies of a sprite side by side from the lower left corner, cut at the end of `box`.
    void AddTiled(const Sprite& sprite, const Matrix& place, const Rect& box, Color color = {},
                  float scale = 1);
    /// A convex part of a sprite that is stretched over `box`, as for a clock's hand. `shape` counts from 0,0
    /// at the sprite's lower left corner to 1,1; at most 8 corners. Beyond that lie shadows.
    void AddPart(const Sprite& sprite, const Matrix& place, const Rect& box, std::span<const Vec2> shape,
                 Color color = {});
    /// One colour.
    void AddPlain(const Matrix& place, const Rect& box, Color color);
    /// A convex shape with a colour for each corner; 3 to 8 corners.
    void AddPlain(const Matrix& place, std::span<const Vec2> shape, std::span<const Color> colors);
    /// A band of a sprite between two edges, each from its lower to its upper end. It runs through the
    /// sprite's width from part `from` to part `to`.
    void AddBand(const Sprite* sprite, const Matrix& place, const Vec2 start[2], const Vec2 end[2],
                 float from, float to, Color startColor, Color endColor);
    /// Letters in their own colours, each multiplied with `color`.
    void AddText(const TextLayout& text, const Matrix& place, Color color = {});
    /// `sprite` may be none. Each mesh that looks different costs a call, and neither masks nor clips cut it.
    void AddMesh(MeshLook look, const Sprite* sprite);

    /// Until the matching `Unclip`, nothing is seen outside `box`, nor outside the boxes before.
    void Clip(const Matrix& place, const Rect& box);
    void Unclip();

    // ---- the result ----

    struct Vertex {
        float x, y, z;
        uint16_t u, v; ///< 65535 is the texture's far end
        uint8_t layer; ///< of the texture array; see `plainLayer`, `otherLayer`
        uint8_t mask;  ///< interaction, and the mask's channel * 4
        uint16_t unused = 0;
        uint32_t color; ///< multiplied with alpha
    };
    static constexpr uint8_t plainLayer = 254; ///< no texture
    static constexpr uint8_t otherLayer = 255; ///< the batch's own texture
    /// What goes out in one call: quads of four corners each, or one mesh.
    struct Batch {
        int firstQuad = 0, quads = 0;
        const Picture* other = nullptr;
        Ref<Material> material;
        MaterialValues values;
        int maskPage = -1;     ///< none is read
        int mesh = -1;         ///< its place in `Meshes`
        bool hasDepth = false; ///< solid meshes that are nearer hide it
    };
    std::span<const Vertex> Vertices() const {
        if (quads.empty()) return {};
        return {quads.front().data(), quads.size() * 4};
    }
    std::span<const Batch> Batches() const { return {batches.data(), size_t(batchCount)}; }
    const std::vector<MeshLook>& Meshes() const { return meshes; }

private:
    friend class Drawing;
    friend class Imprint;
    using Quad = std::array<Vertex, 4>;
    struct Corner {
        Vec3 at;
        Vec2 part; ///< of the picture, in pixels from its top left corner
        Color color;
    };
    struct ClipShape {
        Vec2 corners[4]; ///< against the clock
    };
    /// Shapes of one picture that are drawn again and again.
    struct Kept {
        std::shared_ptr<Picture> picture; ///< none: plain
        std::vector<Corner> corners;      ///< four for each quad
        std::vector<Quad> quads;
        std::array<int, 5> writtenFor{}; ///< the picture's place in the texture array, and the mask
    };

    /// Appends all that a renderer draws, in view or not.
    static void Keep(Renderer& renderer, float pixelsPerUnit, std::vector<Kept>& into);
    void KeepShape(Picture* picture, const Corner* corners, int count);
    void AddKept(Kept& kept);
    void Begin(const Camera* camera, const Rect& view, const Matrix4& sight, float pixelsPerUnit);
    void Use(Renderer& renderer, uint8_t maskBits, int maskPage);
    /// `corners` in the order around; the picture's place is looked up in the texture array.
    void Emit(Picture* picture, Corner* corners, int count);
    void EmitCut(Picture* picture, Corner* corners, int count);
    void Write(const Corner* corners, int count, Vec2 origin, Vec2 scale, uint8_t layer, Batch& batch);
    void AddPiece(const Sprite& sprite, const Sprite::Piece& piece, const Matrix& place, Color color);
    bool WriteWhole(Picture& picture, const Sprite::Piece& piece, const Matrix& place, Color color);
    void AddArea(const Sprite& sprite, const Matrix& place, const Rect& box, const Rect& shown, Color color);
    bool IsLarge(const Corner* corners, int count) const;
    bool IsLarge(float shown, float own) const;
    void NoteNear(Picture& picture, const Rect& bounds, const Corner* corners, int count) const;
    bool IsInView(Picture* picture, const Corner* corners, int count) const;
    uint32_t Packed(Color color);
    Batch& BatchFor(const Picture* other);
    Batch& NewBatch(const Picture* other);

    const Camera* camera = nullptr;
    Rect view;
    float widest = 0; ///< of this camera's views so far
    Matrix4 sight;    ///< from the world to -1..1
    bool isPlain = true, hasDepth = false;
    float pixelsPerUnit = 1;
    std::vector<MeshLook> meshes;
    std::vector<Quad> quads;
    std::vector<Batch> batches;
    int batchCount = 0;
    std::vector<ClipShape> clips;
    Color lastColor;
    uint32_t lastPacked = 0xffffffff;
    Renderer* renderer = nullptr;
    std::vector<Kept>* keeping = nullptr; ///< takes the shapes in place of the list
    uint8_t maskBits = 0;
    int maskPage = -1;
};

} // namespace Engine
