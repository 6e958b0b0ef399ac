#include "engine/draw/Font.h"

#include <SDL.h>
#include <SDL_ttf.h>

namespace Engine {

constexpr int drawnSizes[] = {12, 16, 24, 32, 48, 64, 96, 128, 192}; // pixels; those between are scaled
constexpr float mayGrow = 1.1f;   // so much a letter may be enlarged before the next size is drawn
constexpr int measuredSize = 256; // pixels; large, so that rounding does not show

namespace {

TTF_Font* Open(bool bold, int size, int outline) {
    static auto& open = *new std::map<std::tuple<bool, int, int>, TTF_Font*>; // never closed
    TTF_Font*& font = open[{bold, size, outline}];
    if (font) return font;
    if (!TTF_WasInit()) TTF_Init();
    const std::string file = Content::Find(bold ? "fonts/bold.ttf" : "fonts/plain.ttf");
    font = TTF_OpenFont(file.c_str(), size);
    if (font) {
        TTF_SetFontHinting(font, TTF_HINTING_NONE);
        TTF_SetFontOutline(font, outline);
    }
    return font;
}

struct GlyphPicture : Picture {
    GlyphPicture(int width, int height) : Picture(width, height), alpha(size_t(width) * size_t(height)) {}
    std::vector<uint8_t> alpha;
    void Read(uint8_t* pixels) const override {
        for (uint8_t one : alpha) pixels = std::fill_n(pixels, 4, one);
    }
};

/// Cuts a drawn letter out of its surface. `originX` and `baseline` are where its start lies there.
Glyph Cut(SDL_Surface& surface, int originX, int baseline, int size) {
    auto alphaAt = [&](int x, int y) {
        return static_cast<const uint8_t*>(surface.pixels)[y * surface.pitch + x * 4 + 3];
    };
    int left = surface.w, right = 0, top = surface.h, bottom = 0;
    for (int y = 0; y < surface.h; ++y)
        for (int x = 0; x < surface.w; ++x) {
            if (!alphaAt(x, y)) continue;
            left = std::min(left, x), right = std::max(right, x + 1);
            top = std::min(top, y), bottom = std::max(bottom, y + 1);
        }
    if (left >= right) return {};
    // One clear pixel around it keeps the edges soft.
    auto picture = std::make_shared<GlyphPicture>(right - left + 2, bottom - top + 2);
    for (int y = top; y < bottom; ++y)
        for (int x = left; x < right; ++x)
            picture->alpha[size_t((y - top + 1) * picture->width + x - left + 1)] = alphaAt(x, y);
    const float unit = 1.f / float(size);
    return {picture, Vec2(float(left - 1 - originX), float(baseline - bottom - 1)) * unit,
            Vec2(float(picture->width), float(picture->height)) * unit};
}

Glyph Draw(uint32_t code, bool bold, int size, int outline) {
    if (code <= ' ') return {};
    TTF_Font *plain = Open(bold, size, 0), *font = Open(bold, size, outline);
    if (!font || !plain) {
        static bool isTold = false;
        if (!std::exchange(isTold, true)) Log::Error(Text("no text can be shown: ", TTF_GetError()));
        return {};
    }
    int left = 0, top = 0;
    if (TTF_GlyphMetrics32(plain, code, &left, nullptr, nullptr, &top, nullptr)) return {};
    SDL_Surface* surface = TTF_RenderGlyph32_Blended(font, code, {255, 255, 255, 255});
    if (!surface) return {};
    const int ascent = TTF_FontAscent(plain);
    Glyph glyph = Cut(*surface, std::max(0, -left) + outline, std::max(ascent, top) + outline, size);
    SDL_FreeSurface(surface);
    return glyph;
}

} // namespace

const Glyph* Font::Find(uint32_t code, bool bold, float pixels, float outline) {
    static std::unordered_map<uint64_t, Glyph>& glyphs = *new std::unordered_map<uint64_t, Glyph>;
    int size = drawnSizes[std::size(drawnSizes) - 1];
    for (int one : drawnSizes)
        if (float(one) * mayGrow >= pixels) {
            size = one;
            break;
        }
    const int rim = outline > 0 ? int(std::clamp(outline * float(size) + 0.5f, 1.f, float(size / 2))) : 0;
    const uint64_t key = uint64_t(code) << 32 | uint64_t(size) << 16 | uint64_t(rim) << 1 | uint64_t(bold);
    auto found = glyphs.find(key);
    if (found == glyphs.end()) found = glyphs.emplace(key, Draw(code, bold, size, rim)).first;
    return &found->second;
}

bool Font::Has(uint32_t code) {
    TTF_Font* font = Open(false, measuredSize, 0);
    return font && TTF_GlyphIsProvided32(font, code);
}

float Font::Advance(uint32_t code, bool bold) {
    static std::unordered_map<uint32_t, float> known[2];
    auto [entry, isNew] = known[bold].try_emplace(code, 0.6f);
    if (isNew)
        if (TTF_Font* font = Open(bold, measuredSize, 0)) {
            int advance = 0;
            if (!TTF_GlyphMetrics32(font, code, nullptr, nullptr, nullptr, nullptr, &advance))
                entry->second = float(advance) / measuredSize;
        }
    return entry->second;
}

float Font::Kerning(uint32_t left, uint32_t right, bool bold) {
    static std::unordered_map<uint64_t, float> known[2];
    auto [entry, isNew] = known[bold].try_emplace(uint64_t(left) << 32 | right, 0.f);
    if (isNew)
        if (TTF_Font* font = Open(bold, measuredSize, 0))
            entry->second = float(TTF_GetFontKerningSizeGlyphs32(font, left, right)) / measuredSize;
    return entry->second;
}

std::shared_ptr<PixelPicture> Font::Label(const std::string& text, int width, int height, Color color) {
    auto picture = std::make_shared<PixelPicture>(width, height);
    auto put = [&](int x, int y, Color c, float alpha) {
        uint8_t* pixel = picture->bytes.data() + (size_t(y) * size_t(width) + size_t(x)) * 4;
        const float parts[4]{c.r, c.g, c.b, 1};
        for (int i = 0; i < 4; ++i)
            pixel[i] = uint8_t(parts[i] * alpha * 255 + float(pixel[i]) * (1 - alpha) + 0.5f);
    };
    picture->bytes.resize(size_t(width) * size_t(height) * 4);
    const float round = float(std::min(width, height)) / 5;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const float dx = std::max({0.f, round - float(x) - 0.5f, float(x) + 0.5f - float(width) + round});
            const float dy =
                std::max({0.f, round - float(y) - 0.5f, float(y) + 0.5f - float(height) + round});
            put(x, y, color, std::clamp(round - std::hypot(dx, dy) + 0.5f, 0.f, 1.f));
        }
    TTF_Font* font = Open(true, 16, 0);
    SDL_Surface* written =
        font ? TTF_RenderUTF8_Blended_Wrapped(font, text.c_str(), {255, 255, 255, 255}, Uint32(width - 8))
             : nullptr;
    if (!written) return picture;
    const int startX = std::max(4, (width - written->w) / 2), startY = std::max(0, (height - written->h) / 2);
    for (int y = 0; y < written->h && startY + y < height; ++y)
        for (int x = 0; x < written->w && startX + x < width; ++x) {
            const uint8_t alpha =
                static_cast<const uint8_t*>(written->pixels)[y * written->pitch + x * 4 + 3];
            put(startX + x, startY + y, {0.23f, 0.14f, 0.27f}, float(alpha) / 255);
        }
    SDL_FreeSurface(written);
    return picture;
}

} // namespace Engine
