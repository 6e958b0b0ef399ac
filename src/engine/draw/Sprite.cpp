#include "engine/draw/Sprite.h"

#include "engine/draw/Atlas.h"

namespace Engine {

Sprite::~Sprite() { Atlas::Retire(std::move(picture)); }

Ref<Sprite> Sprite::New(const Ref<Texture>& texture, Rect area, Vec2 pivot, float pixelsPerUnit) {
    const Vec2 all(float(texture->Width()), float(texture->Height()));
    const Vec2 low{std::clamp(area.x, 0.f, all.x), std::clamp(area.y, 0.f, all.y)};
    const Vec2 high{std::clamp(area.x + area.width, 0.f, all.x),
                    std::clamp(area.y + area.height, 0.f, all.y)};
    auto* sprite = new Sprite;
    sprite->path = texture->path;
    sprite->texture = texture;
    sprite->picture = texture->GetPicture();
    sprite->areaAt = {low.x, all.y - high.y};
    PictureInfo& info = sprite->info;
    info.size = high - low;
    info.pivot = pivot * info.size;
    info.pixelsPerUnit = pixelsPerUnit > 0 ? pixelsPerUnit : 100;
    info.width = int(info.size.x);
    info.height = int(info.size.y);
    sprite->FindWhole();
    const Rect bounds = sprite->Bounds();
    info.outline = {{bounds.Min(),
                     {bounds.x + bounds.width, bounds.y},
                     bounds.Max(),
                     {bounds.x, bounds.y + bounds.height}}};
    Resources::Adopt(*sprite);
    return sprite;
}

Sprite::Piece Sprite::PieceOf(const Rect& box, const Rect& shown) const {
    if (shown.width <= 0 || shown.height <= 0) return {};
    // Only the visible part has pixels. It may reach beyond the sprite's own edges, as a shadow does.
    const Vec2 low = info.visibleAt, high = low + Vec2(float(info.width), float(info.height));
    const float left = shown.x <= 0 ? low.x : std::max(shown.x, low.x);
    const float bottom = shown.y <= 0 ? low.y : std::max(shown.y, low.y);
    const float right =
        shown.x + shown.width >= info.size.x ? high.x : std::min(shown.x + shown.width, high.x);
    const float top =
        shown.y + shown.height >= info.size.y ? high.y : std::min(shown.y + shown.height, high.y);
    if (left >= right || bottom >= top) return {};
    const Vec2 grow{box.width / shown.width, box.height / shown.height};
    const float x0 = box.x + (left - shown.x) * grow.x, x1 = box.x + (right - shown.x) * grow.x;
    const float y0 = box.y + (bottom - shown.y) * grow.y, y1 = box.y + (top - shown.y) * grow.y;
    const float lower = areaAt.y + high.y - bottom;
    return {{x0, y0, x1 - x0, y1 - y0},
            {areaAt.x + left - low.x, lower - (top - bottom), right - left, top - bottom}};
}

Ref<Texture> Sprite::CopyTexture() const {
    Ref<Texture> copy = Texture::New(int(info.size.x), int(info.size.y));
    if (!picture || picture->isTarget) return copy;
    std::vector<uint8_t> bytes(size_t(picture->width) * size_t(picture->height) * 4);
    picture->Read(bytes.data());
    std::vector<Texture::Pixel>& pixels = copy->Pixels();
    const int left = int(std::lround(info.visibleAt.x)), bottom = int(std::lround(info.visibleAt.y));
    for (int y = 0; y < info.height; ++y)
        for (int x = 0; x < info.width; ++x) {
            const int toX = left + x, toY = bottom + info.height - 1 - y;
            if (toX < 0 || toY < 0 || toX >= copy->Width() || toY >= copy->Height()) continue;
            const uint8_t* from =
                &bytes[(size_t(int(areaAt.y) + y) * size_t(picture->width) + size_t(int(areaAt.x) + x)) * 4];
            pixels[size_t(toY) * size_t(copy->Width()) + size_t(toX)] = Texture::Pixel::Divided(from);
        }
    copy->Upload();
    return copy;
}

} // namespace Engine
