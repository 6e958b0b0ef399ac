#include "engine/draw/PicturePack.h"

#include "engine/data/Text.h"

#include <cstring>
#include <filesystem>
#include <fstream>
#include <stdexcept>

namespace Engine {

// A pack is the pictures' packed pixels, then the list of pictures, then where that list starts and this
// mark, which changes with the format. tools/web/Packs.js reads packs as well.
constexpr uint64_t mark = 0x31304b4341504350; // "PCPACK01"

// Pixels are packed one after the other, each by the shortest of these; the first bits of a byte say which.
constexpr uint8_t recent = 0x00;  // 00iiiiii           one of 64 colours seen before
constexpr uint8_t nearby = 0x40;  // 01rrggbb           each colour -2 to 1 off the last pixel
constexpr uint8_t similar = 0x80; // 10gggggg rrrrbbbb  green -32 to 31 off, the others -8 to 7 off that
constexpr uint8_t run = 0xc0;     // 110nnnnn           the last pixel 1 to 32 times
constexpr uint8_t soft = 0xe0;    // 1110aaaa, 2 bytes  alpha -8 to 7 off, the colours -16 to 15 off that
constexpr uint8_t longRun = 0xfd; // then 2 bytes       the last pixel 1 to 65536 times
constexpr uint8_t opaque = 0xfe;  // then r, g, b       the last alpha
constexpr uint8_t full = 0xff;    // then r, g, b, a

constexpr int largest = 16384; // pixels wide or high; more can only be damage

namespace {

struct Pixel {
    uint8_t r = 0, g = 0, b = 0, a = 0;

    int Slot() const { return (r * 3 + g * 5 + b * 7 + a * 11) & 63; }
    bool operator==(const Pixel&) const = default;
};

bool Within(int value, int low, int high) { return value >= low && value <= high; }

/// Reads plain values one after the other; throws at the end of the text.
struct Reader {
    std::string_view rest;

    template <class T> void operator()(T& value) {
        static_assert(std::is_trivially_copyable_v<T>);
        if (rest.size() < sizeof value) throw std::runtime_error("the list of pictures is cut off");
        std::memcpy(&value, rest.data(), sizeof value);
        rest.remove_prefix(sizeof value);
    }
    void operator()(std::string& text) {
        uint16_t length;
        (*this)(length);
        if (rest.size() < length) throw std::runtime_error("the list of pictures is cut off");
        text = rest.substr(0, length);
        rest.remove_prefix(length);
    }
    template <class T> void operator()(std::vector<T>& list) {
        uint16_t length;
        (*this)(length);
        list.resize(length);
        for (T& item : list) (*this)(item);
    }
};

struct Writer {
    std::string text;

    template <class T> void operator()(const T& value) {
        static_assert(std::is_trivially_copyable_v<T>);
        text.append(reinterpret_cast<const char*>(&value), sizeof value);
    }
    void operator()(const std::string& words) {
        (*this)(uint16_t(words.size()));
        text += words;
    }
    template <class T> void operator()(const std::vector<T>& list) {
        (*this)(uint16_t(list.size()));
        for (const T& item : list) (*this)(item);
    }
};

/// The one list of what is stored of a picture, for reading and for writing.
template <class Info, class Visitor> void Visit(Info& info, Visitor& visit) {
    visit(info.name);
    visit(info.size);
    visit(info.pivot);
    visit(info.pixelsPerUnit);
    visit(info.visibleAt);
    visit(info.width);
    visit(info.height);
    visit(info.rims);
    visit(info.outline);
    visit(info.source);
}

} // namespace

std::string PackPixels(const uint8_t* rgba, size_t count) {
    std::string packed;
    std::array<Pixel, 64> seen{};
    Pixel last;
    const auto put = [&](auto... bytes) { (packed.push_back(char(bytes)), ...); };
    for (size_t i = 0; i < count;) {
        Pixel pixel;
        std::memcpy(&pixel, rgba + i * 4, 4);
        if (pixel == last) {
            size_t times = 1;
            while (i + times < count && times < 65536 && !std::memcmp(rgba + (i + times) * 4, &pixel, 4))
                ++times;
            if (times <= 32)
                put(run | (times - 1));
            else
                put(longRun, (times - 1) >> 8, (times - 1) & 255);
            i += times;
            continue;
        }
        ++i;
        const int r = int8_t(pixel.r - last.r), g = int8_t(pixel.g - last.g), b = int8_t(pixel.b - last.b),
                  a = int8_t(pixel.a - last.a);
        Pixel& slot = seen[pixel.Slot()];
        if (slot == pixel)
            put(recent | pixel.Slot());
        else if (!a && Within(r, -2, 1) && Within(g, -2, 1) && Within(b, -2, 1))
            put(nearby | (r + 2) << 4 | (g + 2) << 2 | (b + 2));
        else if (!a && Within(g, -32, 31) && Within(r - g, -8, 7) && Within(b - g, -8, 7))
            put(similar | (g + 32), (r - g + 8) << 4 | (b - g + 8));
        else if (Within(a, -8, 7) && Within(r - a, -16, 15) && Within(g - a, -16, 15) &&
                 Within(b - a, -16, 15)) {
            const int colours = (r - a + 16) << 10 | (g - a + 16) << 5 | (b - a + 16);
            put(soft | (a + 8), colours >> 8, colours & 255);
        } else if (!a)
            put(opaque, pixel.r, pixel.g, pixel.b);
        else
            put(full, pixel.r, pixel.g, pixel.b, pixel.a);
        slot = last = pixel;
    }
    return packed;
}

namespace {

/// False when the text ends too early or holds more pixels than `count`.
bool UnpackPixels(std::string_view packed, uint8_t* rgba, size_t count) {
    std::array<Pixel, 64> seen{};
    Pixel last;
    const auto* at = reinterpret_cast<const uint8_t*>(packed.data());
    const uint8_t* const end = at + packed.size();
    uint8_t* const outEnd = rgba + count * 4;
    while (rgba != outEnd) {
        if (at == end) return false;
        const uint8_t byte = *at++;
        if (byte >= run && (byte < soft || byte == longRun)) {
            size_t times = (byte & 31) + 1;
            if (byte == longRun) {
                if (end - at < 2) return false;
                times = (at[0] << 8 | at[1]) + 1;
                at += 2;
            }
            if (size_t(outEnd - rgba) < times * 4) return false;
            for (; times; --times, rgba += 4) std::memcpy(rgba, &last, 4);
            continue;
        }
        if (byte < nearby) {
            last = seen[byte];
        } else if (byte < similar) {
            last.r += (byte >> 4 & 3) - 2;
            last.g += (byte >> 2 & 3) - 2;
            last.b += (byte & 3) - 2;
        } else if (byte < run) {
            if (at == end) return false;
            const int g = (byte & 63) - 32;
            last.r += g + (*at >> 4) - 8;
            last.g += g;
            last.b += g + (*at++ & 15) - 8;
        } else if (byte == opaque || byte == full) {
            const int length = byte == full ? 4 : 3;
            if (end - at < length) return false;
            std::memcpy(&last, at, size_t(length));
            at += length;
        } else {
            if (end - at < 2) return false;
            const int a = (byte & 15) - 8, colours = at[0] << 8 | at[1];
            at += 2;
            last.r += a + (colours >> 10 & 31) - 16;
            last.g += a + (colours >> 5 & 31) - 16;
            last.b += a + (colours & 31) - 16;
            last.a += a;
        }
        seen[last.Slot()] = last;
        std::memcpy(rgba, &last, 4);
        rgba += 4;
    }
    return at == end;
}

} // namespace

struct PicturePack::Entry {
    PictureInfo info;
    const PackFile* file;
    uint64_t start, length; ///< of its packed pixels
};

PicturePack::PicturePack() = default;
PicturePack::~PicturePack() = default;
PicturePack::PicturePack(PicturePack&&) noexcept = default;
PicturePack& PicturePack::operator=(PicturePack&&) noexcept = default;

void PicturePack::Open(const std::string& path) {
    if (std::filesystem::is_directory(path)) {
        std::vector<std::string> packs;
        for (const auto& item : std::filesystem::directory_iterator(path))
            if (item.path().extension() == ".pack") packs.push_back(item.path().string());
        std::sort(packs.begin(), packs.end());
        std::exception_ptr fault;
        for (const std::string& pack : packs) try {
                Open(pack);
            } catch (const std::exception&) { fault = std::current_exception(); }
        if (fault) std::rethrow_exception(fault);
        return;
    }

    auto file = std::make_unique<PackFile>(path);
    const uint64_t size = file->Size();
    uint64_t end[2]{};
    if (size >= sizeof end)
        std::memcpy(end, PackFile::Part(*file, size - sizeof end, sizeof end).bytes.data(), sizeof end);
    if (end[1] != mark || end[0] > size - sizeof end)
        throw std::runtime_error(Text(path, " is no picture pack of this version"));

    std::vector<Entry> found;
    try {
        const PackFile::Part list(*file, end[0], size - sizeof end - end[0]);
        Reader read{list.bytes};
        while (!read.rest.empty()) {
            Entry& entry = found.emplace_back();
            entry.file = file.get();
            Visit(entry.info, read);
            read(entry.start);
            read(entry.length);
            if (entry.start > end[0] || entry.length > end[0] - entry.start ||
                !Within(entry.info.width, 0, largest) || !Within(entry.info.height, 0, largest))
                throw std::runtime_error(Text("\"", entry.info.name, "\" cannot be"));
        }
    } catch (const std::exception& fault) {
        throw std::runtime_error(Text(path, " is damaged: ", fault.what()));
    }
    for (Entry& entry : found) {
        std::string name = entry.info.name;
        entries.try_emplace(std::move(name), std::move(entry));
    }
    files.push_back(std::move(file));
}

const PictureInfo* PicturePack::Find(std::string_view name) const {
    const auto entry = entries.find(name);
    return entry == entries.end() ? nullptr : &entry->second.info;
}

std::vector<const PictureInfo*> PicturePack::All() const {
    std::vector<const PictureInfo*> all;
    for (const auto& [name, entry] : entries) all.push_back(&entry.info);
    return all;
}

std::string PicturePack::Packed(const PictureInfo& picture) const {
    const auto found = entries.find(picture.name);
    if (found == entries.end()) return "";
    const Entry& entry = found->second;
    return std::string(PackFile::Part(*entry.file, entry.start, entry.length).bytes);
}

bool PicturePack::Decode(const PictureInfo& picture, uint8_t* pixels) const {
    const auto found = entries.find(picture.name);
    if (found == entries.end()) return false;
    const Entry& entry = found->second;
    const PackFile::Part packed(*entry.file, entry.start, entry.length);
    return UnpackPixels(packed.bytes, pixels, size_t(picture.width) * size_t(picture.height));
}

std::string PictureToBytes(const PictureInfo& picture, std::string_view packed) {
    Writer write;
    Visit(picture, write);
    return write.text.append(packed);
}

std::pair<PictureInfo, std::string> PictureFromBytes(std::string_view bytes) {
    Reader read{bytes};
    PictureInfo picture;
    Visit(picture, read);
    return {std::move(picture), std::string(read.rest)};
}

void WritePack(const std::string& file, const std::vector<std::pair<PictureInfo, std::string>>& pictures) {
    const std::string unfinished = file + ".new";
    std::ofstream out(unfinished, std::ios::binary);
    Writer list;
    uint64_t at = 0;
    for (const auto& [info, packed] : pictures) {
        out.write(packed.data(), std::streamsize(packed.size()));
        Visit(info, list);
        list(at);
        list(uint64_t(packed.size()));
        at += packed.size();
    }
    list(at);
    list(mark);
    out.write(list.text.data(), std::streamsize(list.text.size()));
    out.close();
    if (!out) throw std::runtime_error(Text(unfinished, " cannot be written: ", std::strerror(errno)));
    std::filesystem::rename(unfinished, file);
}

} // namespace Engine
