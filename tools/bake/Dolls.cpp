#include "Dolls.h"
#include "Moves.h"
#include "Offers.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/data/Value.h"
#include "engine/skeleton/RigText.h"

#include <iterator>
#include <pugixml.hpp>
#include <set>
#include <sstream>

using Engine::Text;
using Engine::Value;
using Engine::Vec2;

namespace Bake {

constexpr float pixelsPerUnit = 1; // of a doll's drawing
constexpr float finePixels = 3;    // of small things that are also shown by themselves
constexpr uint64_t version = 2;    // another number draws all dolls anew
constexpr float besideMiddle = 26; // units; a pair hangs together in the shop, whatever lies between ears

namespace {

const std::vector<std::string> views{"front", "3_4"};

/// The colours of one variant: class name without its number ("skin", "a") to the name of a ramp.
using Colours = std::map<std::string, std::string>;

/// What the wardrobe says of one drawing.
struct Line {
    std::string skin, drawing, each, cloths, kind, wigs;
    Value colours;
    std::vector<std::string> hides, clubs{"WATER_CLUB", "DANCE_CLUB", "SPORT_CLUB", "DRAW_CLUB"};
    uint16_t price = 0;

    FIELDS(skin, drawing, each, cloths, kind, wigs, colours, hides, clubs, price)
};

/// One drawing file, taken apart into its groups.
class Parts {
public:
    /// `classes` are those that wardrobes give colours to. Throws Engine::BadText.
    Parts(const std::string& text, const Engine::Rig& rig, const std::set<std::string>& classes)
        : svg(std::make_shared<std::string>(text)), groups(GroupsOf(rig, text)) {
        ParseDrawing(document, *svg);
        CheckReferences(*svg, classes);
        Remember(document.document_element());
    }

    std::shared_ptr<const std::string> svg;
    std::vector<std::string> groups;

    /// Class names, without their numbers, that colour this group, shared gradients and shapes included.
    std::set<std::string> ClassesOf(const std::string& group) const {
        std::set<std::string> classes, seen;
        Collect(group, classes, seen);
        return classes;
    }

private:
    void Remember(const pugi::xml_node& node) {
        const pugi::xml_attribute id = node.attribute("id");
        if (id && !byId.emplace(id.value(), node).second)
            FailAt(*svg, node.offset_debug(), Text("there already is an id \"", id.value(), "\""));
        for (const pugi::xml_node& child : node.children()) Remember(child);
    }

    void Collect(const std::string& id, std::set<std::string>& classes, std::set<std::string>& seen) const {
        auto found = byId.find(id);
        if (found != byId.end() && seen.insert(id).second) Collect(found->second, classes, seen);
    }

    void Collect(const pugi::xml_node& node, std::set<std::string>& classes,
                 std::set<std::string>& seen) const {
        for (const pugi::xml_attribute& attribute : node.attributes()) {
            std::string_view value = attribute.value();
            if (attribute.name() == std::string_view("class")) {
                if (value.starts_with("s-")) value.remove_prefix(2);
                classes.emplace(value.substr(0, value.find_first_of("1234")));
            } else if (size_t at = value.find('#'); at != value.npos && (at == 0 || value[at - 1] == '(')) {
                Collect(std::string(value.substr(at + 1, value.find(')') - at - 1)), classes, seen);
            }
        }
        for (const pugi::xml_node& child : node.children()) Collect(child, classes, seen);
    }

    pugi::xml_document document;
    std::map<std::string, pugi::xml_node> byId;
};

/// All but face and neck, around the middle of the head.
constexpr auto besideFace =
    R"(<clipPath id="beside-face"><path clip-rule="evenodd" d="M-400,-400 H400 V400 H-400Z
    M0,-106 C66,-106 116,-50 116,28 C116,70 76,102 20,108 V300 H-20 V108 C-76,102 -116,70 -116,28 C-116,-50 -66,-106 0,-106Z"/></clipPath>)";

/// Moves hair from the doll's head to the origin. What hangs behind her leaves room for a wig stand's face.
std::string WigPart(const std::string& part, bool isBehind) {
    constexpr int middleOfHead = 460; // above her feet
    const std::string moved = Text("<g transform=\"translate(0 ", middleOfHead, ")\">", part, "</g>");
    return isBehind ? Text("<g clip-path=\"url(#beside-face)\">", moved, "</g>") : moved;
}

class Wardrobe {
public:
    explicit Wardrobe(const std::filesystem::path& dolls) : folder(dolls) {}

    Engine::Rig rig;
    std::vector<PictureItem> pictures;
    std::vector<Offer> offers;
    std::set<std::string> skinNames;

    void ReadSkeleton() {
        rig = ReadBones(folder / "skeleton.json", views, Facing::Mirrored);
        for (auto& orders : rig.orders)
            for (int arms = 1; arms < armOrders; ++arms) orders.push_back(WithArmsOver(orders[0], arms));
    }

    void ReadWardrobe() {
        const std::filesystem::path file = folder / "wardrobe.json";
        for (const Value& written : ReadJson(file).items)
            Try(file, written.line, [&] {
                Line line;
                Fill(line, written);
                AddSkins(line);
            });
        rig.skins.push_back(std::make_shared<Engine::Skin>("null")); // for what is worn nowhere
    }

private:
    /// Moves the lower arms that are `over` to the end of the order.
    std::vector<int> WithArmsOver(const std::vector<int>& order, int over) const {
        static const std::set<std::string> lowerArm{"forearm", "held", "hand", "cuff", "bracelet"};
        std::vector<int> below, above;
        for (int slot : order) {
            const std::string& name = rig.slots[slot].name;
            bool left = name.ends_with("_l"), right = name.ends_with("_r");
            bool isOver = ((left && over & LeftOver) || (right && over & RightOver)) &&
                          lowerArm.contains(name.substr(0, name.size() - 2));
            (isOver ? above : below).push_back(slot);
        }
        below.insert(below.end(), above.begin(), above.end());
        return below;
    }

    void AddSkins(const Line& line) {
        if (line.skin.empty() || line.drawing.empty())
            throw std::runtime_error("\"skin\" and \"drawing\" are needed");
        std::vector<int> hides;
        for (const std::string& slot : line.hides) {
            if (rig.FindSlot(slot) < 0) throw std::runtime_error(Text("no slot \"", slot, "\""));
            hides.push_back(rig.FindSlot(slot));
        }
        if (!line.kind.empty()) CheckOffer(line.kind, line.clubs);
        for (const auto& [variant, colours] : VariantsOf(line)) {
            std::string skinName = Replaced(line.skin, "#", variant);
            bool hasView = skinName.find("*_") != skinName.npos;
            std::shared_ptr<Engine::Skin> skin;
            for (size_t view = 0; view < views.size(); ++view) {
                if (!skin || hasView) skin = AddSkin(Replaced(skinName, "*_", views[view] + "_"), hides);
                AddEntries(*skin, line.drawing, int(view), colours);
                if (hasView && skin->Find(rig.FindSlot("head"), "head")) skin->view = int(view);
            }
            if (line.kind.empty()) continue;
            offers.push_back({Replaced(skinName, "*_", views[0] + "_"), line.kind, line.clubs, line.price});
            if (IsPrize(line.kind) || std::ranges::count(WordsOf(line.wigs), variant))
                pictures.push_back(Whole(offers.back(), line.drawing, colours));
        }
    }

    /// The thing by itself, for shelves. Hair becomes a wig, with its pivot in the middle of the head.
    PictureItem Whole(const Offer& offer, const std::string& drawing, const Colours& colours) {
        const std::string name = Text(drawing, ".", views[0]);
        const Parts& parts = *drawings.at(name);
        std::string svg = *parts.svg, whole = R"(<g id="whole">)", style;
        std::set<std::string> classes;
        const bool isPair = offer.kind == "Earring" || offer.kind == "Bracelets";
        const bool isWig = offer.kind == "Hair";
        const bool isSmall = offer.kind != "Dress" && offer.kind != "Hat" && !isWig;
        for (int slot : rig.orders[0][0]) {
            const std::string& group = rig.slots[slot].name;
            if (!std::ranges::count(parts.groups, group)) continue;
            const std::string place =
                isPair ? Text("translate(", group.ends_with("_l") ? -besideMiddle : besideMiddle, " 0)")
                       : PlaceOf(rig.slots[slot].bone);
            const std::string part = Text("<g transform=\"", place, "\"><use href=\"#", group, "\"/></g>");
            whole += isWig ? WigPart(part, group.starts_with("hair_back")) : part;
            classes.merge(parts.ClassesOf(group));
        }
        for (const std::string& one : classes) style += StyleOf(one, colours.at(one));
        if (isWig) whole += besideFace;
        svg.insert(svg.rfind("</svg>"), whole + "</g>");
        return {PrizePicture(offer), folder / "drawings" / (name + ".svg"),
                Hash(style, Hash(svg, version)) + isSmall,
                [svg, style, isWig, scale = isSmall ? finePixels : pixelsPerUnit] {
                    DrawnPicture drawn = DrawPart(Drawing(svg, style), "whole", scale, Facing::Mirrored);
                    if (isWig) return drawn;
                    drawn.pivotX = drawn.bounds.left + drawn.bounds.width / 2;
                    drawn.pivotY = drawn.bounds.top + drawn.bounds.height / 2;
                    return drawn;
                }};
    }

    /// Of a bone at rest in a drawing, as SVG says it.
    std::string PlaceOf(int bone) const {
        if (bone < 0) return "";
        const Engine::BonePose& rest = rig.bones[bone].rest[0];
        const Vec2 at = rest.at * -unitsPerWorldUnit;
        return Text(PlaceOf(rig.bones[bone].parent), "translate(", at.x, " ", at.y, ") rotate(", rest.turn,
                    ") ");
    }

    /// What stands for `#`, with its colours.
    std::vector<std::pair<std::string, Colours>> VariantsOf(const Line& line) {
        std::vector<std::pair<std::string, Colours>> variants;
        if (const std::vector<std::string> classes = WordsOf(line.each); !classes.empty()) {
            const Value* ramps = Palettes().Find(classes[0]);
            if (!ramps) throw std::runtime_error(Text("no palette \"", line.each, "\""));
            for (const auto& [ramp, tones] : ramps->members) {
                Colours colours;
                for (const std::string& one : classes) colours[one] = ramp;
                AddCloths(colours, line.cloths);
                variants.emplace_back(ramp, colours);
            }
        }
        for (const auto& [variant, ramps] : line.colours.members) {
            Colours colours;
            AddCloths(colours, ramps.text);
            for (const auto& [classes, ramp] : ramps.members) colours[classes] = ramp.text;
            variants.emplace_back(variant, colours);
        }
        if (variants.empty()) throw std::runtime_error("\"colours\" or \"each\" is needed");
        return variants;
    }

    static std::vector<std::string> WordsOf(const std::string& text) {
        std::istringstream words(text);
        return {std::istream_iterator<std::string>(words), {}};
    }

    /// "water cream" stands for { "a": "water", "b": "cream" }.
    static void AddCloths(Colours& colours, const std::string& ramps) {
        char classes = 'a';
        for (const std::string& ramp : WordsOf(ramps)) colours[std::string(1, classes++)] = ramp;
    }

    static std::string Replaced(std::string text, std::string_view what, std::string_view by) {
        for (size_t at = 0; (at = text.find(what, at)) != text.npos; at += by.size())
            text.replace(at, what.size(), by);
        return text;
    }

    std::shared_ptr<Engine::Skin> AddSkin(const std::string& name, const std::vector<int>& hides) {
        for (const std::string& other : skinNames) // the game looks for names in texts that hold several
            if (other.find(name) != other.npos || name.find(other) != name.npos)
                throw std::runtime_error(Text("for \"", name, "\" there already is \"", other,
                                              "\", and no name may be a part of another"));
        skinNames.insert(name);
        auto skin = std::make_shared<Engine::Skin>(name);
        skin->hides = hides;
        rig.skins.push_back(skin);
        return skin;
    }

    void AddEntries(Engine::Skin& skin, const std::string& drawing, int view, const Colours& colours) {
        std::string name = Text(drawing, ".", views[view]);
        std::filesystem::path file = folder / "drawings" / (name + ".svg");
        if (view == 0 && drawing.starts_with("props/") && !std::filesystem::exists(file)) return;
        auto known = drawings.find(name);
        if (known == drawings.end()) {
            const std::string svg = ReadFile(file);
            known = drawings.try_emplace(name).first;
            Try(file, 0, [&] { known->second = std::make_unique<Parts>(svg, rig, Classes()); });
        }
        if (!known->second) throw Told();
        const Parts& parts = *known->second;
        for (const std::string& group : parts.groups) {
            const int slot = SlotOf(rig, group);
            Engine::SkinEntry entry{slot, group, group};
            if (const Engine::SkinEntry* other = skin.Find(slot, group)) entry = *other;
            entry.pictures[view] = PictureOf(parts, name, file, group, colours);
            skin.Add(entry);
        }
    }

    /// The number of this picture in the rig. Variants that colour a group alike share one.
    int PictureOf(const Parts& parts, const std::string& drawing, const std::filesystem::path& file,
                  const std::string& group, const Colours& colours) {
        std::string name = Text("dolls/", drawing, "/", group), style;
        for (const std::string& classes : parts.ClassesOf(group)) {
            auto colour = colours.find(classes);
            if (colour == colours.end())
                throw std::runtime_error(Text(drawing, " needs a colour for \"", classes, "\""));
            name += Text(name.find(':') == name.npos ? ":" : "-", colour->second);
            style += StyleOf(classes, colour->second);
        }
        auto [known, isNew] = pictureNumbers.emplace(name, int(rig.pictures.size()));
        if (isNew) {
            rig.pictures.push_back(name);
            const bool isTiny = group.starts_with("earring") || group.starts_with("bracelet");
            pictures.push_back({name, file, Hash(group, Hash(style, Hash(*parts.svg, version))) + isTiny,
                                [svg = parts.svg, style, group, scale = isTiny ? finePixels : pixelsPerUnit] {
                                    return DrawPart(Drawing(*svg, style), group, scale, Facing::Mirrored);
                                }});
        }
        return known->second;
    }

    /// All that a drawing may use: "skin1" to "skin4", "s-a1" and so on.
    std::set<std::string> Classes() {
        std::vector<std::string> names{"a", "b", "c", "d"};
        for (const auto& [group, ramps] : Palettes().members) names.push_back(group);
        std::set<std::string> classes;
        for (const std::string& name : names)
            for (const char tone : {'1', '2', '3', '4'})
                classes.merge(std::set{name + tone, "s-" + name + tone});
        return classes;
    }

    const Value& Palettes() {
        if (palettes.members.empty()) palettes = ReadJson(folder / "palettes.json");
        return palettes;
    }

    std::string StyleOf(const std::string& classes, const std::string& ramp) {
        const Value* group = Palettes().Find(classes.size() == 1 ? "cloth" : classes);
        const Value* tones = group ? group->Find(ramp) : nullptr;
        if (!tones) throw std::runtime_error(Text("no colours \"", ramp, "\" for \"", classes, "\""));
        std::string style;
        for (size_t i = 0; i < tones->items.size(); ++i) {
            const std::string& tone = tones->items[i].text;
            style += Text(".", classes, i + 1, "{fill:", tone, ";stop-color:", tone, ";flood-color:", tone,
                          "}.s-", classes, i + 1, "{fill:none;stroke:", tone, "}");
        }
        return style;
    }

    std::filesystem::path folder;
    Value palettes;
    std::map<std::string, std::unique_ptr<Parts>> drawings;
    std::map<std::string, int> pictureNumbers;
};

} // namespace

std::vector<PictureItem> Dolls(const std::filesystem::path& content, const std::filesystem::path& out) {
    const std::filesystem::path folder = content / "dolls";
    if (!std::filesystem::is_directory(folder)) return {};
    Wardrobe wardrobe(folder);
    wardrobe.ReadSkeleton();
    const int before = Warnings();
    wardrobe.ReadWardrobe();
    const bool isWhole = Warnings() == before; // else whoever uses what is left out would be named, too
    AddMoves(wardrobe.rig, FilesIn(folder / "moves", ".json"), Facing::Mirrored, isWhole);
    WriteOffers(wardrobe.offers, isWhole ? wardrobe.skinNames : std::set<std::string>(), content, out);
    WriteIfChanged(out / "skeletons" / Text(dollSkeleton, ".txt"), Engine::WriteRig(wardrobe.rig));
    return std::move(wardrobe.pictures);
}

} // namespace Bake
