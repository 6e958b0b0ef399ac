#include "Pictures.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/data/Value.h"

#include <mutex>
#include <stdexcept>

using Engine::Text;
using Engine::Value;

namespace Bake {

constexpr float usualSize = 100; // drawing units, for icons whose line names none
constexpr const char* fineSet = "fluent-emoji";
constexpr const char* plainSet = "fluent-emoji-flat"; // for what the fine set cannot be drawn as

namespace {

/// One icon set: 100 MB of text, which is read only when an icon must be drawn and never parsed as a whole.
class IconSet {
public:
    explicit IconSet(const std::filesystem::path& folder) : folder(folder) {}

    /// Tells one release of the set from the next.
    uint64_t Version() const { return Hash(ReadFile(folder / "package.json")); }

    /// An SVG of `size` units, turned clockwise by `angle` degrees. Throws when there is no such icon.
    std::string Svg(const std::string& icon, float size, float angle, bool mirrored) {
        std::call_once(read, [&] { text = ReadFile(folder / "icons.json"); });
        const std::string wanted = Text("\"", icon, "\": {");
        const std::boyer_moore_horspool_searcher searcher(wanted.begin(), wanted.end());
        const size_t name = size_t(std::search(text.begin(), text.end(), searcher) - text.begin());
        if (name == text.size()) throw std::runtime_error(Text("no icon \"", icon, "\""));
        const size_t start = text.find('{', name);
        const Value value = Value::Parse(std::string_view(text).substr(start, EndOf(start) - start));
        const Value* body = value.Find("body");
        if (!body) throw std::runtime_error(Text("\"", icon, "\" is no icon"));
        const Value* width = value.Find("width");
        const double grid = width ? width->number : 32, half = size / 2;
        return Text("<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\" ",
                    "viewBox=\"", -half, " ", -half, " ", size, " ", size, "\"><g transform=\"rotate(", angle,
                    ") scale(", (mirrored ? -size : size) / grid, " ", size / grid, ") translate(", -grid / 2,
                    " ", -grid / 2, ")\">", body->text, "</g></svg>");
    }

private:
    /// Behind the bracket that closes the one at `start`.
    size_t EndOf(size_t start) const {
        int depth = 0;
        bool quoted = false;
        for (size_t i = start; i < text.size(); ++i) {
            const char c = text[i];
            if (c == '\\')
                ++i;
            else if (c == '"')
                quoted = !quoted;
            else if (!quoted && c == '{')
                ++depth;
            else if (!quoted && c == '}' && !--depth)
                return i + 1;
        }
        return text.size();
    }

    std::filesystem::path folder;
    std::once_flag read;
    std::string text;
};

struct Icons {
    explicit Icons(const std::filesystem::path& folder) : fine(folder / fineSet), plain(folder / plainSet) {}

    IconSet fine, plain;
};

struct Prop {
    std::string icon;
    float size = usualSize, turn = 0;
    bool mirrored = false, standing = false;

    FIELDS(icon, size, turn, mirrored, standing)
};

DrawnPicture Draw(Icons& icons, const Prop& prop) {
    DrawnPicture drawn;
    try {
        drawn.picture = Drawing(icons.fine.Svg(prop.icon, prop.size, prop.turn, prop.mirrored)).Draw();
    } catch (const std::runtime_error&) { drawn.picture = {}; }
    if (!drawn.picture.width)
        drawn.picture = Drawing(icons.plain.Svg(prop.icon, prop.size, prop.turn, prop.mirrored)).Draw();

    const Picture& picture = drawn.picture;
    drawn.bounds = {picture.left, picture.top, double(picture.width), double(picture.height)};
    drawn.pivotX = drawn.bounds.left + drawn.bounds.width / 2;
    drawn.pivotY = drawn.bounds.top + drawn.bounds.height / (prop.standing ? 1 : 2);
    drawn.picture = WithClearRim(picture);
    return drawn;
}

Prop Read(const Value& value) {
    Prop prop;
    Fill(prop, value);
    if (prop.icon.empty() || !(prop.size > 0))
        throw Engine::BadText{value.line, "a prop needs an icon and a size"};
    return prop;
}

} // namespace

std::vector<PictureItem> Props(const std::filesystem::path& content, const std::filesystem::path& icons) {
    const std::filesystem::path art = content / "art";
    std::vector<PictureItem> items;
    const auto sets = std::make_shared<Icons>(icons);
    uint64_t release = 0;
    try {
        ReadMembers(art, [&](const auto& file, const std::string& name, const Value& value) {
            if (file.filename() != "props.json") return;
            if (!release) release = sets->fine.Version() ^ sets->plain.Version();
            const Prop prop = Read(value);
            const std::string all =
                Text(prop.icon, " ", prop.size, " ", prop.turn, prop.mirrored, prop.standing);
            items.push_back({Text(NameIn(art, file.parent_path()), "/", name), file, Hash(all, release),
                             [sets, prop] { return Draw(*sets, prop); }});
        });
    } catch (const std::exception& fault) { Warn(icons, fault.what()); }
    return items;
}

} // namespace Bake
