#include "engine/draw/Texture.h"

#include "engine/draw/Atlas.h"
#include "engine/draw/Gl.h"
#include "engine/draw/ImageFile.h"
#include "engine/draw/TextureArea.h"

#include <span>

namespace Engine {

using Pixel = Texture::Pixel;

Pixel Pixel::Divided(const uint8_t* multiplied) {
    const int a = multiplied[3];
    if (a == 0) return {};
    auto part = [&](int i) { return uint8_t(std::min(255, (multiplied[i] * 255 + a / 2) / a)); };
    return {part(0), part(1), part(2), uint8_t(a)};
}

Pixel Pixel::Of(Color color) {
    auto part = [](float value) { return uint8_t((value > 0 ? std::min(value, 1.f) : 0) * 255 + 0.5f); };
    return {part(color.r), part(color.g), part(color.b), part(color.a)};
}

Texture::~Texture() { Atlas::Retire(std::move(picture)); }

Ref<Texture> Texture::New(int width, int height, Pixel fill) {
    if (width > largestImage || height > largestImage)
        Log::Warning(
            Text("a texture of ", width, " x ", height, " pixels is too large; it is cut to ", largestImage));
    auto* texture = new Texture;
    texture->SetSize(std::clamp(width, 1, largestImage), std::clamp(height, 1, largestImage));
    std::fill(texture->pixels.begin(), texture->pixels.end(), fill);
    texture->Upload();
    Resources::Adopt(*texture);
    return texture;
}

Ref<Texture> Texture::NewTarget(int width, int height) {
    auto* texture = new Texture;
    texture->width = std::clamp(width, 1, largestImage);
    texture->height = std::clamp(height, 1, largestImage);
    texture->picture = std::make_shared<TargetPicture>(texture->width, texture->height);
    Resources::Adopt(*texture);
    return texture;
}

Ref<Texture> Texture::FromImage(std::string_view bytes) {
    Ref<Texture> texture = New(1, 1);
    if (texture->SetImage(bytes)) return texture;
    texture->Release();
    return nullptr;
}

void Texture::SetSize(int newWidth, int newHeight) {
    width = newWidth;
    height = newHeight;
    pixels.assign(size_t(width) * size_t(height), {});
    Atlas::Retire(std::move(picture));
    picture = std::make_shared<PixelPicture>(width, height);
}

bool Texture::SetImage(std::string_view bytes) {
    std::optional<Bitmap> image = ReadImage(bytes);
    if (!image) return false;
    SetSize(image->width, image->height);
    pixels = std::move(image->pixels);
    Upload();
    return true;
}

std::vector<Pixel>& Texture::Pixels() {
    if (IsTarget()) pixels = Gl::ReadPixels(static_cast<TargetPicture&>(*picture));
    return pixels;
}

Color Texture::Get(int x, int y) const {
    const std::vector<Pixel>& all = const_cast<Texture*>(this)->Pixels();
    const Pixel one =
        all[size_t(std::clamp(y, 0, height - 1)) * size_t(width) + size_t(std::clamp(x, 0, width - 1))];
    return Color(one.r, one.g, one.b, one.a) * (1 / 255.f);
}

void Texture::Set(int x, int y, Color color) {
    if (x >= 0 && y >= 0 && x < width && y < height && !IsTarget())
        pixels[size_t(y) * size_t(width) + size_t(x)] = Pixel::Of(color);
}

void Texture::Upload() { UploadArea(*this, {0, 0, width, height}); }

void WriteMultiplied(const Pixel* pixels, int count, uint8_t* to) {
    for (const Pixel one : std::span(pixels, size_t(count))) {
        const int a = one.a;
        to[0] = uint8_t((one.r * a + 127) / 255);
        to[1] = uint8_t((one.g * a + 127) / 255);
        to[2] = uint8_t((one.b * a + 127) / 255);
        to[3] = one.a;
        to += 4;
    }
}

void UploadArea(Texture& texture, TextureArea area) {
    const int width = texture.Width(), height = texture.Height();
    const int left = std::max(area.left, 0), right = std::min(area.right, width);
    const int bottom = std::max(area.bottom, 0), top = std::min(area.top, height);
    if (texture.IsTarget() || left >= right || bottom >= top) return;
    const std::vector<Pixel>& pixels = texture.Pixels();
    auto& shown = static_cast<PixelPicture&>(*texture.GetPicture());
    shown.bytes.resize(pixels.size() * 4);
    for (int y = bottom; y < top; ++y) {
        const Pixel* row = pixels.data() + size_t(y) * size_t(width);
        WriteMultiplied(row + left, right - left,
                        &shown.bytes[(size_t(height - 1 - y) * size_t(width) + size_t(left)) * 4]);
    }
    shown.own.Free();
    shown.RenewPart({left, height - top, right, height - bottom});
}

std::string Texture::ToPng() const { return WritePng({width, height, const_cast<Texture*>(this)->Pixels()}); }
std::string Texture::ToJpeg(int quality) const {
    return WriteJpeg({width, height, const_cast<Texture*>(this)->Pixels()}, quality);
}

Ref<Texture> Texture::Copy() const {
    Ref<Texture> copy = New(width, height);
    copy->pixels = const_cast<Texture*>(this)->Pixels();
    copy->Upload();
    return copy;
}

void Texture::Release() { Resources::Free(*this); }

bool Texture::IsTarget() const { return picture->isTarget; }

} // namespace Engine
