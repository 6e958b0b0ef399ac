#include "Pictures.h"
#include "Outline.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/draw/PicturePack.h"

#include <mutex>
#include <set>

using Engine::PictureInfo;
using Engine::Text;
using Engine::Vec2;

namespace Bake {

constexpr int largestPicture = 1152;     // pixels; of 1,024 four fit into a texture
constexpr float outlineTolerance = 1.5f; // pixels that colliders may be off
constexpr uint64_t version = 6;          // another number draws everything anew
constexpr uint64_t artVersion = 1;       // the same for the drawings in content/art alone

namespace {

/// With spaces or commas between them, as in a viewBox.
std::vector<double> Numbers(const std::string& text) {
    std::vector<double> numbers;
    const char* at = text.c_str();
    for (char* end;; at = end + (*end == ',')) {
        const double number = std::strtod(at, &end);
        if (end == at) return numbers;
        numbers.push_back(number);
    }
}

/// Where it does not lie against the next picture: there an edge is whole, or goes on where the opposite one
/// ends.
Sides FreeSides(const Picture& picture) {
    constexpr int full = 128, unlike = 32;
    const auto alpha = [&](int x, int y) {
        return int(picture.rgba[(size_t(y) * picture.width + x) * 4 + 3]);
    };
    const auto isFree = [](int length, auto&& edge, auto&& opposite) {
        int filled = 0;
        bool goesOn = true;
        for (int at = 0; at < length; ++at) {
            filled += edge(at) >= full;
            goesOn &= std::abs(edge(at) - opposite(at)) < unlike;
        }
        return filled < length && !(goesOn && filled > length / 2);
    };
    const auto left = [&](int y) { return alpha(0, y); };
    const auto right = [&](int y) { return alpha(picture.width - 1, y); };
    const auto top = [&](int x) { return alpha(x, 0); };
    const auto bottom = [&](int x) { return alpha(x, picture.height - 1); };
    return {isFree(picture.height, left, right), isFree(picture.width, top, bottom),
            isFree(picture.height, right, left), isFree(picture.width, bottom, top)};
}

DrawnPicture Draw(const std::string& svg) {
    CheckReferences(svg); // first, as it names mistakes in fewer words
    const Drawing drawing(svg, "", Drawing::Filters::Coarse);
    const std::vector<double> pivot = Numbers(RootAttribute(svg, "data-pivot"));
    const std::vector<double> rims = Numbers(RootAttribute(svg, "data-rims"));
    const Picture picture = drawing.Draw("", ScaleOf(svg));
    DrawnPicture drawn{WithClearRim(picture, FreeSides(picture)), drawing.Bounds()};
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
    PictureInfo info{.width = picture.width, .height = picture.height, .source = item.key};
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

std::string Bake(const PictureItem& item) {
    const DrawnPicture drawn = item.draw();
    const Picture& picture = drawn.picture;
    if (!picture.width) throw std::runtime_error("nothing is visible");
    if (picture.width > largestPicture || picture.height > largestPicture)
        throw std::runtime_error(Text("too large: ", picture.width, "x", picture.height, " pixels, at most ",
                                      largestPicture, " wide and high; cut it into pieces"));
    return Engine::PictureToBytes(Describe(item, drawn),
                                  Engine::PackPixels(picture.rgba.data(), picture.rgba.size() / 4));
}

/// One pack file on its way to being up to date.
struct Pack {
    Engine::PicturePack old;
    std::vector<const PictureItem*> items;
    std::map<const PictureItem*, std::pair<PictureInfo, std::string>> fresh;

    void OpenOld(const std::filesystem::path& file) try { old.Open(file); } catch (const std::exception&) {
        // none yet, or from another version: everything is drawn anew
    }

    /// The picture in the old file, if it is still good.
    const PictureInfo* Kept(const PictureItem& item) const {
        const PictureInfo* known = old.Find(item.name);
        return known && known->source == item.key ? known : nullptr;
    }

    void Write(const std::filesystem::path& file) {
        const size_t kept =
            size_t(std::ranges::count_if(items, [&](const auto* item) { return Kept(*item); }));
        if (fresh.empty() && kept == old.All().size()) return;
        std::vector<std::pair<PictureInfo, std::string>> pictures;
        for (const PictureItem* item : items)
            if (const PictureInfo* known = Kept(*item))
                pictures.emplace_back(*known, old.Packed(*known));
            else if (fresh.contains(item))
                pictures.push_back(std::move(fresh[item]));
        Engine::WritePack(file, pictures);
    }
};

std::string PackOf(const PictureItem& item) { return item.name.substr(0, item.name.find('/')) + ".pack"; }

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
        items.push_back({NameIn(art, file), file, Hash(svg, artVersion), [svg] { return Draw(svg); }});
    }
    return items;
}

int BakePictures(std::vector<PictureItem> items, const std::filesystem::path& folder, const Cache& cache) {
    std::filesystem::create_directories(folder);
    std::map<std::string, Pack> packs;
    std::vector<const PictureItem*> changed;
    std::set<std::string> names;
    for (PictureItem& item : items) {
        item.key ^= version;
        if (!names.insert(item.name).second) {
            Warn(item.source, Text("there already is a picture ", item.name));
            continue;
        }
        Pack& pack = packs[PackOf(item)];
        if (pack.items.empty()) pack.OpenOld(folder / PackOf(item));
        pack.items.push_back(&item);
        if (!pack.Kept(item)) changed.push_back(&item);
    }

    std::mutex adding;
    int drawn = 0;
    InParallel("Drawing pictures", changed.size(), [&](size_t i) {
        const PictureItem& item = *changed[i];
        try {
            auto picture = Engine::PictureFromBytes(cache.Get(item.key, [&] { return Bake(item); }));
            picture.first.name = item.name;
            const std::lock_guard lock(adding);
            packs.at(PackOf(item)).fresh[&item] = std::move(picture);
            ++drawn;
        } catch (const Engine::BadText& fault) {
            Warn(item.source, fault.line, Text(item.name, ": ", fault.problem));
        } catch (const std::exception& fault) { Warn(item.source, Text(item.name, ": ", fault.what())); }
    });

    for (auto& [name, pack] : packs) pack.Write(folder / name);
    for (const std::filesystem::path& file : FilesIn(folder, ".pack"))
        if (!packs.contains(file.filename().string())) std::filesystem::remove(file);
    return drawn;
}

} // namespace Bake
