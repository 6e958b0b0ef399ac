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
    const Rect bounds = sprite->Bounds();
    info.outline = {{bounds.Min(),
                     {bounds.x + bounds.width, bounds.y},
                     bounds.Max(),
                     {bounds.x, bounds.y + bounds.height}}};
    Resources::Adopt(*sprite);
    return sprite;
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
