#include "Paintings.h"
#include "PaintingSprites.h"
#include "Work.h"
#include "engine/data/Text.h"

#include <future>
#include <set>

using Engine::Text;

namespace Bake {

constexpr uint64_t version = 2;       // another number cuts all paintings anew
constexpr float numberToRoom = 1.25f; // two digits of this size fit into the circle that touches the lines
constexpr float largestNumber = 56;   // pixels
constexpr std::string_view wholeView = "0 0 1024 1024";

namespace {

std::string Hex(std::array<uint8_t, 3> color) {
    char text[8];
    std::snprintf(text, sizeof text, "#%02X%02X%02X", color[0], color[1], color[2]);
    return text;
}

std::string RegionName(int region) { return Text("Region_", region); }
std::string SpriteName(int region) { return Text("Fill_", region); }

std::string Description(const CutPainting& cut) {
    std::string layers;
    for (int region = 0; region < int(cut.regions.size()); ++region) {
        const CutPainting::Piece& piece = cut.pieces[cut.regions[region]];
        const PixelBox box = BoxOfRegion(cut, region);
        layers +=
            Text(region ? ",\n" : "", R"({"name": ")", RegionName(region), R"(", "text_size": )",
                 int(std::min(piece.room * numberToRoom, largestNumber)), R"(, "text_left": )",
                 piece.middle % paintingSide, R"(, "text_top": )", piece.middle / paintingSide,
                 R"(, "sub_layers": [{"name": ")", SpriteName(region), R"(", "color": ")", Hex(piece.color),
                 R"(", "sub_layer_left": )", box.left, R"(, "sub_layer_top": )", box.top, "}]}");
    }
    return Text(R"({"contour": {"name": "Contour", "left": 0, "top": 0}, "layers": [)", "\n", layers, "]}\n");
}

/// One drawing on its way into the game.
struct Painting {
    std::filesystem::path file;
    std::string id, name = Text("Puzzle_", id);
    std::vector<PictureItem> pictures;

    void Make(const std::string& shared, const Kit& kit, const std::filesystem::path& out,
              const Cache& cache) {
        const std::string source = ReadFile(file);
        if (RootAttribute(source, "viewBox") != wholeView)
            throw std::runtime_error(Text("its viewBox has to be \"", wholeView, "\""));
        const std::string svg = WrittenOut(source, shared, kit);
        const uint64_t key = Hash(svg, version);
        // Cut by whoever needs it first, if anybody does.
        const std::shared_future<CutPainting> cut =
            std::async(std::launch::deferred, [svg] { return Cut(DrawSheets(svg)); });
        const std::string description = cache.Get(key, [&] { return Description(cut.get()); });

        std::string parts;
        const auto addPart = [&](const std::string& part, Engine::Color color,
                                 std::function<DrawnPicture()> draw) {
            pictures.push_back({Text("paintings/", name, "/", part), file, Hash(part, key), std::move(draw)});
            parts += Text(parts.empty() ? "" : ",\n", '"', part, R"(": {"picture": ")", pictures.back().name,
                          R"(", "SpriteRenderer": {"material": "Painting", "color": [)", color.r, ", ",
                          color.g, ", ", color.b, ", 1]}}");
        };
        addPart("Contour", paintingInk, [cut] { return DrawContour(cut.get()); });
        const int regions = int(Engine::Value::Parse(description).Find("layers")->items.size());
        for (int region = 0; region < regions; ++region)
            addPart(SpriteName(region), {}, [cut, region] { return DrawRegion(cut.get(), region); });
        pictures.push_back(
            {Text("NoColor_", id), file, Hash("blank", key), [cut] { return DrawBlank(cut.get()); }});

        WriteIfChanged(out / "texts/paintings" / (name + ".json"), description);
        WriteIfChanged(out / "templates" / (name + ".json"),
                       Text(R"({")", name, R"(": {"template": "NumbersPainting/Picture",)",
                            R"( "Game.DrawClub.NumbersPainting.PuzzleHandler": {"colorFile": "paintings/)",
                            name, R"("}, "children": {"Parts": {"children": {)", "\n", parts, "}}}}}\n"));
    }
};

/// The gallery counts them from the lesson's -1 on.
std::vector<Painting> FindPaintings(const std::filesystem::path& folder) {
    std::vector<std::filesystem::path> files = FilesIn(folder, ".svg");
    std::erase(files, folder / "kit.svg");
    std::set<std::string> free;
    for (size_t i = 0; i < files.size(); ++i) free.insert(Text(int(i) - 1));
    std::vector<Painting> paintings, others;
    for (const std::filesystem::path& file : files) {
        const std::string id = RootAttribute(ReadFile(file), "data-id");
        (free.erase(id) ? paintings : others).push_back({file, id});
    }
    for (const Painting& other : others) {
        const auto twin = std::ranges::find(paintings, other.id, &Painting::id);
        Warn(other.file,
             Text(twin == paintings.end() ? "its data-id doesn't fit"
                                          : twin->file.filename().string() + " has its data-id, too",
                  "; no picture has \"", free.extract(free.begin()).value(),
                  "\", and older ones keep theirs"));
    }
    return paintings;
}

} // namespace

std::vector<PictureItem> Paintings(const std::filesystem::path& content, const Kit& kit,
                                   const std::filesystem::path& out, const Cache& cache) {
    const std::filesystem::path shared = content / "paintings/kit.svg";
    std::vector<Painting> paintings = FindPaintings(content / "paintings");
    if (!paintings.empty() && !Try(shared, 0, [&] { CheckPainting(ReadFile(shared), kit); })) return {};
    InParallel("Cutting paintings", paintings.size(), [&](size_t i) {
        Try(paintings[i].file, 0, [&] { paintings[i].Make(ReadFile(shared), kit, out, cache); });
    });

    std::vector<PictureItem> pictures;
    std::set<std::string> names;
    for (Painting& painting : paintings) {
        names.insert(painting.name);
        std::ranges::move(painting.pictures, std::back_inserter(pictures));
    }
    for (const std::filesystem::path& file : FilesIn(out / "texts/paintings", ".json"))
        if (!names.contains(file.stem().string())) {
            std::filesystem::remove(out / "templates" / file.filename());
            std::filesystem::remove(file);
        }
    return pictures;
}

} // namespace Bake
