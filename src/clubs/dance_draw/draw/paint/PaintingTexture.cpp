#include "clubs/dance_draw/draw/paint/PaintingTexture.h"

namespace Location::DrawClub {

using Engine::Texture;

COMPONENT(PaintingTexture, Component, StartTexture, SetTextureTransparent, ColoredAllTexture, ClearAllTexture)

static int CountVisible(const std::vector<Texture::Pixel>& pixels) {
    return int(std::ranges::count_if(pixels, [](Texture::Pixel one) { return one.a > 0; }));
}

// ---- preparing ----

void PaintingTexture::StartTexture() {
    const Sprite& sprite = *spriteRenderer->sprite;
    const Vec2 half = sprite.Pivot() / sprite.PixelsPerUnit() * Vec2(transform->Scale());
    const Vec2 low = Vec2(transform->Position()) - half;
    extent = {low.x, low.y, half.x * 2, half.y * 2};
}

void PaintingTexture::CreateNewTexture() {
    if (!texture || spriteRenderer->sprite->GetTexture() != texture) CreateNewTexture(nullptr);
}

void PaintingTexture::CreateNewTexture(Ref<Sprite> example) {
    if (!example) example = spriteRenderer->sprite;
    texture = example->CopyTexture();
    const Rect all{0, 0, float(texture->Width()), float(texture->Height())};
    spriteRenderer->sprite = Sprite::New(texture, all, {0.5f, 0.5f}, example->PixelsPerUnit());
}

void PaintingTexture::ResetCountPixels() {
    finishPaintPercent = false;
    countResultPixels = currentPixels = 0;
    masColors.clear();
}

std::optional<PaintingTexture::Pixels> PaintingTexture::PixelsOf(Ref<Sprite> target) const {
    if (!target) target = spriteRenderer->sprite;
    if (target->PixelSize() != spriteRenderer->sprite->PixelSize()) {
        Log::Error(Text(object->Describe(), ": a picture of another size can't be painted here"));
        return std::nullopt;
    }
    const Ref<Texture> copy = target->CopyTexture();
    Pixels pixels = std::move(copy->Pixels());
    copy->Release();
    return pixels;
}

void PaintingTexture::SetColorMasParametrs(Ref<Sprite> target, bool toCountResultPixels) {
    masColors = PixelsOf(target).value_or(Pixels());
    masColorsPainted.assign(masColors.size(), {});
    countResultPixels = toCountResultPixels ? countResultPixels + CountVisible(masColors) : 0;
    Log::Message(Text("Pixels in mas - ", countResultPixels));
}

void PaintingTexture::FillMasParametrsByColor(Ref<Sprite> target, Color) {
    SetColorMasParametrs(target, true);
    for (Pixel& one : masColors)
        if (one.a == 0) one = {255, 255, 255, 0};
}

void PaintingTexture::SetTextureFromSprite(Ref<Sprite> target) {
    std::optional<Pixels> pixels = PixelsOf(target);
    if (!pixels) return;
    CreateNewTexture();
    texture->Pixels() = std::move(*pixels);
    texture->Upload();
}

void PaintingTexture::SetTextureTransparent() {
    CreateNewTexture();
    ClearAllTexture();
}

void PaintingTexture::PixelsCounting() {
    if (texture) countResultPixels += CountVisible(texture->Pixels());
    Log::Message(Text("Pixels in mas - ", countResultPixels));
}

// ---- the brush ----

std::optional<PaintingTexture::Brush> PaintingTexture::BrushAt(Vec2 point) const {
    if (!texture || extent.width == 0 || extent.height == 0) return std::nullopt;
    const int width = texture->Width(), height = texture->Height();
    // Halves go to the even neighbour.
    const int x = int(std::lrint((point.x - extent.x) * (float(width) / extent.width))) - 1;
    const int y = int(std::lrint((point.y - extent.y) * (float(height) / extent.height))) - 1;
    if (x < -(radius / 2) || y < -(radius / 2) || x > width || y > height) return std::nullopt;
    return Brush{x,
                 y,
                 {std::max(x - radius, 0), std::max(y - radius, 0), std::min(x + radius, width),
                  std::min(y + radius, height)}};
}

bool PaintingTexture::TakesStamps() const {
    if (!texture) Log::Error("PAINTING_TEXTURE Main texture is not created!!! Set style!!!");
    return texture && !finishPaintPercent;
}

/// Column by column, each from below, until `test` answers true.
template <class Test> static bool AnyIn(Engine::TextureArea box, Test test) {
    for (int x = box.left; x < box.right; ++x)
        for (int y = box.bottom; y < box.top; ++y)
            if (test(x, y)) return true;
    return false;
}

template <class Paint> void PaintingTexture::Stamp(Vec2 point, const Pixels& gate, Paint paint) {
    const std::optional<Brush> brush = BrushAt(point);
    if (!brush || gate.size() != texture->Pixels().size()) return;
    const auto index = [width = texture->Width()](int x, int y) { return size_t(x + y * width); };
    if (!AnyIn(brush->box, [&](int x, int y) { return gate[index(x, y)].a > 0; })) return;
    AnyIn(brush->box, [&](int x, int y) {
        const int across = x - brush->x, up = y - brush->y;
        return across * across + up * up <= radius * radius && !paint(index(x, y));
    });
    Engine::UploadArea(*texture, brush->box);
}

bool PaintingTexture::CountPixel() {
    textureProcess.Raise();
    return percent * float(countResultPixels) <= float(++currentPixels);
}

void PaintingTexture::Finish() {
    Log::Message("PAINT FROM TRANSPARENT FINISHED!!!");
    finishPaintPercent = true;
    textureFinished.Raise();
}

// ---- stamps ----

void PaintingTexture::ChangeTextureForPainting(Vec2 drawPosition) {
    if (!TakesStamps()) return;
    Pixels& pixels = texture->Pixels();
    Stamp(drawPosition, masColors, [&](size_t at) {
        const Pixel color = pixels[at] = masColors[at];
        paintColor = Color(color.r, color.g, color.b, color.a) * (1 / 255.f);
        if (color.a == 0 || masColorsPainted[at] == color) return true;
        masColorsPainted[at] = color;
        if (!CountPixel()) return currentPixels < countResultPixels;
        ColoredAllTexture();
        Finish();
        return false;
    });
}

void PaintingTexture::ChangeTexture(Vec2 drawPosition) {
    if (!TakesStamps()) return;
    Pixels& pixels = texture->Pixels();
    Stamp(drawPosition, pixels, [&, color = Pixel::Of(paintColor)](size_t at) {
        if (pixels[at].a == 0 || pixels[at] == color) return true;
        textureProcess.Raise();
        pixels[at] = color;
        ++currentResultPixels;
        return true;
    });
}

void PaintingTexture::ChangeTextureForCleaning(Vec2 drawPosition) {
    if (!TakesStamps()) return;
    Pixels& pixels = texture->Pixels();
    Stamp(drawPosition, pixels, [&, color = Pixel::Of(paintColor)](size_t at) {
        if (pixels[at].a == 0 || pixels[at] == color) return true;
        if (CountPixel()) {
            Finish();
            ClearAllTexture();
            return false;
        }
        if (currentPixels >= countResultPixels) return false;
        pixels[at] = color;
        return true;
    });
}

Color PaintingTexture::GetColor(Vec2 drawPosition) const {
    const std::optional<Brush> brush = BrushAt(drawPosition);
    if (!brush) return {0, 0, 0, 0};
    Color color = texture->Get(brush->box.left, brush->box.bottom);
    color.a = 1;
    return color;
}

// ---- all at once ----

void PaintingTexture::ColoredAllTexture() {
    if (!texture || finishPaintPercent || masColors.size() != texture->Pixels().size()) return;
    std::ranges::copy(masColors, texture->Pixels().begin());
    texture->Upload();
}

void PaintingTexture::ClearAllTexture() {
    paintColor = {0, 0, 0, 0};
    if (!texture) return;
    std::ranges::fill(texture->Pixels(), Pixel{});
    texture->Upload();
}

} // namespace Location::DrawClub
