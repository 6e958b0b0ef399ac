#pragma once

#include "engine/Engine.h"

namespace Engine {

class Picture;

/// Pixels that the game may read and write. Row 0 is the lowest. Used by nobody any more, it goes with the
/// next `Resources::UnloadUnused`, or at once by `Release`.
class Texture : public Asset {
public:
    struct Pixel {
        uint8_t r, g, b, a;
        static Pixel Of(Color color);
        /// From colours that are multiplied with alpha.
        static Pixel Divided(const uint8_t* multiplied);
        bool operator==(const Pixel&) const = default;
    };

    /// Never none; a size beyond 8,192 is cut down, with a message.
    static Ref<Texture> New(int width, int height, Pixel fill = {0, 0, 0, 0});
    /// From the bytes of a PNG or JPEG file. None, with a warning, when they are no picture.
    static Ref<Texture> FromImage(std::string_view bytes);
    /// What a camera may draw into, frame by frame. Its pixels can be read, not written.
    static Ref<Texture> NewTarget(int width, int height);

    int Width() const { return width; }
    int Height() const { return height; }

    /// Outside the picture: the nearest pixel.
    Color Get(int x, int y) const;
    void Set(int x, int y, Color color);
    /// All of them, row by row. Call `Upload` after writing.
    std::vector<Pixel>& Pixels();
    /// Shows what was written since.
    void Upload();
    /// Takes an encoded picture and its size. False, with a warning, when it is none.
    bool SetImage(std::string_view bytes);

    std::string ToPng() const;
    std::string ToJpeg(int quality = 75) const;

    Ref<Texture> Copy() const;
    /// Frees it now; whoever holds it has none from here on. Sprites that were made of it go on showing it.
    void Release();

    bool IsTarget() const;
    const std::shared_ptr<Picture>& GetPicture() const { return picture; }
    ~Texture() override;

private:
    Texture() = default;
    void SetSize(int newWidth, int newHeight);

    int width = 0, height = 0;
    std::vector<Pixel> pixels;
    std::shared_ptr<Picture> picture;
};

} // namespace Engine
