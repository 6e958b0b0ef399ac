#include "engine/draw/ImageFile.h"

#include "engine/home/ImageCodecs.h"

#include <SDL.h>
#include <cstring>
#include <zlib.h>

namespace Engine {

constexpr int standInSize = 64;
constexpr int largestRead = 2048; // twice what the game saves; a list of larger ones would fill the memory

namespace {

int Number(std::string_view bytes, size_t at, int length) {
    int value = 0;
    for (int i = 0; i < length; ++i) value = value << 8 | uint8_t(bytes[at + size_t(i)]);
    return value;
}

/// The size that a file claims, read before its pixels are. 0 when it can't be told.
std::pair<int, int> SizeOf(std::string_view bytes) {
    if (bytes.size() > 24 && bytes.starts_with("\x89PNG") && bytes.substr(12, 4) == "IHDR")
        return {Number(bytes, 16, 4), Number(bytes, 20, 4)};
    if (!bytes.starts_with("\xff\xd8")) return {0, 0};
    for (size_t at = 2; at + 9 < bytes.size() && uint8_t(bytes[at]) == 0xff;
         at += size_t(Number(bytes, at + 2, 2)) + 2) {
        const int kind = uint8_t(bytes[at + 1]);
        if (kind == 0xc0 || kind == 0xc1) return {Number(bytes, at + 7, 2), Number(bytes, at + 5, 2)};
        // Progressive files have all pixels several times. Parts without a length could hide another size.
        if (kind != 0xc4 && (kind < 0xdb || kind == 0xff)) break;
    }
    return {0, 0};
}

/// By the sums that follow each of its parts.
bool IsWholePng(std::string_view bytes) {
    constexpr size_t mark = 8, frame = 12; // length, name and sum of a part
    if (!bytes.starts_with("\x89PNG")) return false;
    for (size_t at = mark; bytes.size() >= at + frame;) {
        const size_t length = uint32_t(Number(bytes, at, 4)), end = at + frame + length;
        if (end > bytes.size()) return false;
        const std::string_view summed = bytes.substr(at + 4, length + 4);
        const auto sum = crc32(0, reinterpret_cast<const Bytef*>(summed.data()), uInt(summed.size()));
        if (uint32_t(Number(bytes, end - 4, 4)) != sum) return false;
        if (summed.starts_with("zTXt") || summed.starts_with("iTXt")) return false; // may unpack to gigabytes
        if (summed == "IEND") return true;
        at = end;
    }
    return false;
}

/// As the game's own files. Ten bytes more are enough to go through all pixels again, for minutes in the end.
bool HasPixelsOnce(std::string_view jpeg) { return jpeg.find("\xff\xda") == jpeg.rfind("\xff\xda"); }

/// PNG and JPEG only: damaged files of other kinds make SDL_image write beyond its memory. And whole PNGs
/// only: it looks for ever for the end of one that is cut. Where `SizeOf` finds no size, it may find a huge
/// one.
SDL_Surface* Load(std::string_view bytes) {
    const bool isJpeg = bytes.starts_with("\xff\xd8");
    if (SizeOf(bytes).first == 0 || !(isJpeg ? HasPixelsOnce(bytes) : IsWholePng(bytes))) return nullptr;
    SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), int(bytes.size()));
    SDL_Surface* image = (isJpeg ? ImageCodecs::Get().loadJpeg : ImageCodecs::Get().loadPng)(stream);
    SDL_RWclose(stream);
    return image;
}

/// A text that SDL writes into as if it were a file.
struct Written {
    std::string text;
    size_t at = 0;

    static Written& Of(SDL_RWops* stream) { return *static_cast<Written*>(stream->hidden.unknown.data1); }
    static Sint64 Size(SDL_RWops* stream) { return Sint64(Of(stream).text.size()); }
    static Sint64 Seek(SDL_RWops* stream, Sint64 offset, int from) {
        Written& to = Of(stream);
        return Sint64(to.at = size_t(offset) + (from == RW_SEEK_CUR   ? to.at
                                                : from == RW_SEEK_END ? to.text.size()
                                                                      : 0));
    }
    static size_t Read(SDL_RWops*, void*, size_t, size_t) { return 0; }
    static size_t Write(SDL_RWops* stream, const void* data, size_t size, size_t count) {
        Written& to = Of(stream);
        to.text.resize(std::max(to.text.size(), to.at + size * count));
        std::memcpy(to.text.data() + to.at, data, size * count);
        to.at += size * count;
        return count;
    }
    static int Close(SDL_RWops*) { return 0; }
};

template <class Save> std::string Write(Bitmap image, Save save) {
    const auto row = [&](int y) { return image.pixels.begin() + long(y) * image.width; };
    for (int y = 0; y < image.height / 2; ++y) // files begin with the top row
        std::swap_ranges(row(y), row(y + 1), row(image.height - 1 - y));
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(image.pixels.data(), image.width, image.height,
                                                              32, image.width * 4, SDL_PIXELFORMAT_RGBA32);
    Written written;
    SDL_RWops* stream = SDL_AllocRW();
    stream->type = SDL_RWOPS_UNKNOWN;
    stream->hidden.unknown.data1 = &written;
    stream->size = Written::Size;
    stream->seek = Written::Seek;
    stream->read = Written::Read;
    stream->write = Written::Write;
    stream->close = Written::Close;
    if (save(surface, stream)) {
        Log::Error(Text("a picture can't be encoded: ", IMG_GetError()));
        written.text.clear();
    }
    SDL_FreeRW(stream);
    SDL_FreeSurface(surface);
    return std::move(written.text);
}

} // namespace

std::optional<Bitmap> ReadImage(std::string_view bytes) {
    const auto [width, height] = SizeOf(bytes);
    if (width > largestRead || height > largestRead || width < 0 || height < 0) {
        Log::Warning(
            Text("a picture of ", width, " x ", height, " pixels is too large; a plain one stands in"));
        return Bitmap{standInSize, standInSize,
                      std::vector<Texture::Pixel>(standInSize * standInSize, {205, 180, 255, 255})};
    }
    SDL_Surface* loaded = Load(bytes);
    SDL_Surface* surface = loaded ? SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGBA32, 0) : nullptr;
    if (!surface) {
        Log::Warning(Text(bytes.size(), " bytes are no picture"));
        SDL_FreeSurface(loaded);
        return std::nullopt;
    }
    Bitmap image{surface->w, surface->h,
                 std::vector<Texture::Pixel>(size_t(surface->w) * size_t(surface->h))};
    for (int y = 0; y < image.height; ++y)
        std::memcpy(&image.pixels[size_t(image.height - 1 - y) * size_t(image.width)],
                    static_cast<const char*>(surface->pixels) + y * surface->pitch, size_t(image.width) * 4);
    SDL_FreeSurface(surface);
    SDL_FreeSurface(loaded);
    return image;
}

std::optional<std::pair<int, int>> SizeOfImage(std::string_view bytes) {
    if (const auto size = SizeOf(bytes); std::min(size.first, size.second) > 0 &&
                                         std::max(size.first, size.second) <= largestRead &&
                                         IsWholePng(bytes))
        return size;
    const std::optional<Bitmap> image = ReadImage(bytes);
    if (!image) return std::nullopt;
    return std::pair(image->width, image->height);
}

std::string WritePng(Bitmap image) {
    return Write(std::move(image), [](SDL_Surface* surface, SDL_RWops* to) {
        return ImageCodecs::Get().savePng(surface, to, 0);
    });
}

std::string WriteJpeg(Bitmap image, int quality) {
    return Write(std::move(image), [&](SDL_Surface* surface, SDL_RWops* to) {
        return ImageCodecs::Get().saveJpeg(surface, to, 0, quality);
    });
}

} // namespace Engine
