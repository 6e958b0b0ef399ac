#pragma once

#include "engine/draw/PicturePack.h"
#include "engine/draw/Texture.h"

namespace Engine {

class Picture;

/// A picture with its size in the world, its pivot and its outline. `Resources::Load<Sprite>("ui/star")`
/// gives a baked one; what was never drawn shows as a plain labelled shape, with one warning.
class Sprite : public Asset {
public:
    /// An area of a texture, in pixels from its lower left corner. The pivot is a part of the area.
    static Ref<Sprite> New(const Ref<Texture>& texture, Rect area, Vec2 pivot = {0.5f, 0.5f},
                           float pixelsPerUnit = 100);
    static Ref<Sprite> New(const Ref<Texture>& texture) {
        return New(texture, {0, 0, float(texture->Width()), float(texture->Height())});
    }

    Vec2 PixelSize() const { return info.size; }
    Vec2 Pivot() const { return info.pivot; } ///< in pixels
    float PixelsPerUnit() const { return info.pixelsPerUnit; }
    Vec2 Size() const { return info.size / info.pixelsPerUnit; }
    /// Around its pivot, in world units.
    Rect Bounds() const {
        return {-info.pivot.x / info.pixelsPerUnit, -info.pivot.y / info.pixelsPerUnit, Size().x, Size().y};
    }
    const PictureInfo::Rims& Rims() const { return info.rims; }
    /// Closed lines around its solid parts, holes included, in world units from the pivot.
    const std::vector<std::vector<Vec2>>& Outline() const { return info.outline; }
    /// True when there is no such picture and a plain shape stands in.
    bool IsStandIn() const { return isStandIn; }

    ~Sprite() override;

    /// Its pixels as a texture of its own, the size of `PixelSize`: changes don't show in this sprite.
    Ref<Texture> CopyTexture() const;
    /// The texture that it was made of; none for baked pictures.
    Ref<Texture> GetTexture() const { return texture; }

private:
    friend class DrawList;
    friend class Pictures;
    Sprite() = default;

    /// What has pixels, of the whole sprite or of an area: where it stands, and what it takes of `picture`,
    /// in pixels from its top left corner. Without any its width is 0.
    struct Piece {
        Rect box, pixels;
    };
    /// `box` is where the area `shown` goes, which is in pixels from the sprite's lower left corner.
    Piece PieceOf(const Rect& box, const Rect& shown) const;
    /// Call once all else is known.
    void FindWhole() { whole = PieceOf(Bounds(), {0, 0, info.size.x, info.size.y}); }

    PictureInfo info;
    Piece whole; ///< about the pivot
    Ref<Texture> texture;
    std::shared_ptr<Picture> picture;
    Vec2 areaAt; ///< where the visible part starts in `picture`, in pixels from its top left corner
    bool isStandIn = false;
};

} // namespace Engine
