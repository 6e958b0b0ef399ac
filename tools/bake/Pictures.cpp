#include "Pictures.h"
#include "Outline.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/draw/PicturePack.h"

#include <atomic>
#include <set>

using Engine::PictureInfo;
using Engine::Text;
using Engine::Vec2;

namespace Bake {

constexpr int largestPicture = 1024;     // pixels; the runtime's textures take no more
constexpr float outlineTolerance = 1.5f; // pixels that colliders may be off
constexpr uint64_t version = 3;          // another number draws everything anew

namespace {

std::vector<double> Numbers(const std::string& text) {
    std::vector<double> numbers;
    const char* at = text.c_str();
    for (char* end;; at = end) {
        const double number = std::strtod(at, &end);
        if (end == at) return numbers;
        numbers.push_back(number);
    }
}

DrawnPicture Draw(const std::string& svg) {
    const Drawing drawing(svg);
    const std::vector<double> pivot = Numbers(RootAttribute(svg, "data-pivot"));
    const std::vector<double> rims = Numbers(RootAttribute(svg, "data-rims"));
    DrawnPicture drawn{drawing.Draw("", ScaleOf(svg)), drawing.Bounds()};
    drawn.pivotX = drawn.bounds.left + drawn.bounds.width / 2;
    drawn.pivotY = drawn.bounds.top + drawn.bounds.height / 2;
    if (pivot.size() == 2) drawn.pivotX = pivot[0], drawn.pivotY = pivot[1];
    if (rims.size() == 1) drawn.rims.fill(rims[0]);
    if (rims.size() == 4) std::copy(rims.begin(), rims.end(), drawn.rims.begin());
    return drawn;
}

/// Turns drawing units with y down into pixels with y up.
PictureInfo Describe(const PictureItem& item, const DrawnPicture& drawn) {
    const Picture& picture = drawn.picture;
    const float scale = picture.scale;
    const float bottom = float(drawn.bounds.top + drawn.bounds.height);
    const auto place = [&](double x, double y) {
        return Vec2{float(x - drawn.bounds.left) * scale, float(bottom - y) * scale};
    };
    PictureInfo info{.name = item.name, .width = picture.width, .height = picture.height, .source = item.key};
    info.size = Vec2{float(drawn.bounds.width), float(drawn.bounds.height)} * scale;
    info.pivot = place(drawn.pivotX, drawn.pivotY);
    info.pixelsPerUnit = unitsPerWorldUnit * scale;
    info.visibleAt = place(picture.left, picture.top + float(picture.height) / scale);
    info.rims = {float(drawn.rims[0]) * scale, float(drawn.rims[3]) * scale, float(drawn.rims[2]) * scale,
                 float(drawn.rims[1]) * scale};

    info.outline = Outlines(picture.rgba, picture.width, picture.height, outlineTolerance);
    const Vec2 topLeft = place(picture.left, picture.top);
    for (std::vector<Vec2>& line : info.outline)
        for (Vec2& corner : line)
            corner = (topLeft + Vec2{corner.x, -corner.y} - info.pivot) / info.pixelsPerUnit;
    return info;
}

std::pair<PictureInfo, std::string> Bake(const PictureItem& item) {
    const DrawnPicture drawn = item.draw();
    const Picture& picture = drawn.picture;
    if (!picture.width) throw std::runtime_error("nothing is visible");
    if (picture.width > largestPicture || picture.height > largestPicture)
        throw std::runtime_error(Text("too large: ", picture.width, "x", picture.height, " pixels, at most ",
                                      largestPicture, " wide and high; cut it into pieces"));
    return {Describe(item, drawn), Engine::PackPixels(picture.rgba.data(), picture.rgba.size() / 4)};
}

/// Returns how many pictures were drawn.
int BakePack(const std::string& file, const std::vector<const PictureItem*>& items) {
    Engine::PicturePack old;
    if (std::filesystem::exists(file)) try {
            old.Open(file);
        } catch (const std::exception&) {
            // from another version: everything is drawn anew
        }

    std::vector<std::pair<PictureInfo, std::string>> pictures(items.size());
    std::vector<size_t> changed;
    for (size_t i = 0; i < items.size(); ++i) {
        const PictureInfo* known = old.Find(items[i]->name);
        if (!known || known->source != items[i]->key) changed.push_back(i);
    }
    const size_t before = old.All().size();
    if (changed.empty() && before == items.size()) return 0;

    std::atomic<int> drawn = 0;
    InParallel(changed.size(), [&](size_t i) {
        const PictureItem& item = *items[changed[i]];
        try {
            pictures[changed[i]] = Bake(item);
            ++drawn;
        } catch (const std::exception& fault) { Warn(item.source, Text(item.name, ": ", fault.what())); }
    });
    for (size_t i = 0; i < items.size(); ++i)
        if (const PictureInfo* known = old.Find(items[i]->name); known && known->source == items[i]->key)
            pictures[i] = {*known, std::string(old.Packed(*known))};
    std::erase_if(pictures, [](const auto& picture) { return picture.first.name.empty(); });
    if (drawn || pictures.size() != before) Engine::WritePack(file, pictures);
    return drawn;
}

} // namespace

float ScaleOf(std::string_view svg) {
    const std::vector<double> scale = Numbers(RootAttribute(svg, "data-scale"));
    return scale.empty() ? 1 : float(scale[0]);
}

std::vector<PictureItem> Drawings(const std::filesystem::path& content, const Kit& kit) {
    const std::filesystem::path art = content / "art";
    std::vector<PictureItem> items;
    for (const std::filesystem::path& file : FilesIn(art, ".svg")) {
        if (file == art / "kit.svg") continue;
        const std::string svg = kit.Complete(ReadFile(file));
        items.push_back({NameIn(art, file), file, Hash(svg), [svg] { return Draw(svg); }});
    }
    return items;
}

int BakePictures(std::vector<PictureItem> items, const std::filesystem::path& folder) {
    std::filesystem::create_directories(folder);
    std::map<std::string, std::vector<const PictureItem*>> packs;
    std::set<std::string> names;
    for (PictureItem& item : items) {
        item.key ^= version;
        if (!names.insert(item.name).second)
            Warn(item.source, Text("there already is a picture ", item.name));
        else
            packs[item.name.substr(0, item.name.find('/'))].push_back(&item);
    }
    int drawn = 0;
    for (const auto& [name, list] : packs) drawn += BakePack((folder / (name + ".pack")).string(), list);
    for (const std::filesystem::path& file : FilesIn(folder, ".pack"))
        if (!packs.contains(file.stem().string())) std::filesystem::remove(file);
    return drawn;
}

} // namespace Bake
