#include "PaintingSheets.h"
#include "engine/data/Text.h"

#include <pugixml.hpp>
#include <sstream>

using Engine::Text;
using Node = pugi::xml_node;

namespace Bake {

constexpr float lineWidth = 5.5f; // pixels, however a shape is scaled
constexpr int mostUses = 500;     // elements that use each other must not hang the bake
constexpr const char* frame = R"(<rect x="10" y="10" width="1004" height="1004" rx="44"/>)";

namespace {

enum class Sheet { Ink, Shape, Flat, Soft };

std::string Printed(const pugi::xml_document& document) {
    std::ostringstream text;
    document.document_element().print(text, "", pugi::format_raw);
    return text.str();
}

void Set(Node node, const char* name, const std::string& value) {
    node.remove_attribute(name);
    node.append_attribute(name) = value.c_str();
}

/// Puts a copy of what a <use> names in its place, so that each shape is an element of its own.
void WriteOutUses(pugi::xml_document& document, const pugi::xml_document& shared) {
    for (int count = 0; Node use = document.select_node("//use").node(); ++count) {
        const std::string id = use.attribute("href").value();
        const std::string query = Text("//*[concat('#', @id)='", id, "']");
        Node used = document.select_node(query.c_str()).node();
        if (!used) used = shared.select_node(query.c_str()).node();
        const bool usesItself = used && used.find_node([&](Node inner) { return inner == use; });
        if (!used || usesItself || count > mostUses)
            throw std::runtime_error(Text("\"", id, "\" cannot be used"));
        use.append_copy(used).remove_attribute("id");
        use.set_name("g");
        use.remove_attribute("href");
    }
    while (document.document_element().remove_child("defs")) {}
}

/// What has no class, nor a group around it, would be a hole in the picture.
void CheckClasses(const pugi::xml_document& document, std::string_view svg) {
    Node shape =
        document
            .select_node("//*[self::path or self::rect or self::circle or self::ellipse or self::line or "
                         "self::polyline or self::polygon or self::text or self::image]"
                         "[not(ancestor-or-self::*[@class!='both' and @class!='within'])]")
            .node();
    if (!shape) return;
    const std::string name = shape.name();
    while (shape.offset_debug() < 0) shape = shape.parent(); // to where the drawing uses one of the kit
    FailAt(svg, shape.offset_debug(), Text("a ", name, " without a class"));
}

void WriteOutMirrors(pugi::xml_document& document) {
    while (Node group = document.select_node("//g[@class='both']").node()) {
        group.remove_attribute("class");
        Node mirror = group.parent().insert_copy_after(group, group);
        Set(mirror, "transform", Text("scale(-1 1) ", group.attribute("transform").value()));
    }
}

void WriteOutClips(pugi::xml_document& document) {
    for (int count = 0; Node group = document.select_node("//g[@class='within']").node(); ++count) {
        const Node shape = group.previous_sibling();
        Node clip = group.parent().insert_child_before("clipPath", group);
        Set(clip, "id", Text("within", count));
        clip.append_copy(shape);
        group.remove_attribute("class");
        Set(group, "clip-path", Text("url(#within", count, ")"));
    }
}

/// Cuts the drawing to its frame, with a line around that.
void Frame(Node root) {
    const std::vector<Node> all(root.begin(), root.end());
    root.append_buffer(frame, std::strlen(frame));
    Set(root.last_child(), "class", "frame");
    Node inside = root.append_child("g");
    Set(inside, "class", "within");
    for (Node one : all) inside.append_move(one);
}

float OwnScale(Node node) {
    const std::string_view transform = node.attribute("transform").value();
    constexpr std::string_view word = "scale(";
    float scale = 1;
    for (size_t at = transform.find(word); at != transform.npos; at = transform.find(word, at + 1))
        scale *= std::abs(std::strtof(transform.data() + at + word.size(), nullptr));
    return scale;
}

/// Gives all of a shape one colour, and makes it wider by `grown` pixels.
void Dye(Node node, const std::string& color, float scale, float grown, bool isFilled = true) {
    scale *= OwnScale(node);
    for (Node child : node.children()) Dye(child, color, scale, grown, isFilled);
    const float tube = node.attribute("stroke-width").as_float();
    Set(node, "style",
        Text("fill:", isFilled && tube == 0 ? color : "none", ";stroke:", color,
             ";stroke-linecap:round;stroke-linejoin:round;stroke-width:", tube + grown / scale));
}

/// Changes the elements below `group` so that they draw one sheet.
void Prepare(Node group, Sheet sheet, float scale, int& shapes) {
    for (Node node : std::vector<Node>(group.begin(), group.end())) {
        const std::string_view name = node.name(), kind = node.attribute("class").value();
        const bool isInk = kind == "ink" || kind == "line" || kind == "frame";
        if (name == "clipPath" || name == "style" || name == "defs") continue;
        if (kind.empty())
            Prepare(node, sheet, scale * OwnScale(node), shapes);
        else if ((kind == "soft") != (sheet == Sheet::Soft) || (isInk && sheet != Sheet::Ink))
            group.remove_child(node);
        else if (isInk)
            Dye(node, "#000", scale, kind == "ink" ? 0 : lineWidth * (kind == "frame" ? 2 : 1),
                kind != "line");
        else if (sheet == Sheet::Shape)
            Dye(node, Text("rgb(", kind == "shine" ? int(PaintingSheets::shine) : ++shapes, ",0,0)"), scale,
                0);
        else if (sheet == Sheet::Ink) {
            if (kind != "shine") Dye(group.insert_copy_before(node, node), "#000", scale, 2 * lineWidth);
            Dye(node, "#FFF", scale, 0);
        }
    }
}

std::vector<uint8_t> Draw(const std::string& svg, Sheet sheet) {
    pugi::xml_document document;
    ParseDrawing(document, svg);
    int shapes = 0;
    Prepare(document.document_element(), sheet, 1, shapes);
    if (shapes >= PaintingSheets::shine) throw std::runtime_error(Text("too many shapes: ", shapes));

    const Picture picture = Drawing(Printed(document)).Draw();
    std::vector<uint8_t> rgba(size_t(paintingSide) * paintingSide * 4);
    for (int y = 0; y < picture.height; ++y)
        std::copy_n(&picture.rgba[size_t(y) * picture.width * 4], picture.width * 4,
                    &rgba[(size_t(y + picture.top) * paintingSide + size_t(picture.left)) * 4]);
    return rgba;
}

} // namespace

void CheckPainting(const std::string& svg, const Kit& kit) {
    CheckReferences(kit.Complete(svg), {"both", "ink", "line", "shine", "soft", "within"});
}

std::string WrittenOut(const std::string& svg, const std::string& shared, const Kit& kit) {
    pugi::xml_document document, sharedDocument;
    ParseDrawing(document, svg);
    ParseDrawing(sharedDocument, shared);
    std::string both = svg; // the kit stands last, so that each line keeps its number
    both.insert(both.rfind('<'), shared);
    CheckPainting(both, kit);
    WriteOutUses(document, sharedDocument);
    CheckClasses(document, svg);
    WriteOutMirrors(document);
    Frame(document.document_element());
    WriteOutClips(document);
    return kit.Complete(Printed(document));
}

PaintingSheets DrawSheets(const std::string& svg) {
    PaintingSheets sheets{.flat = Draw(svg, Sheet::Flat), .soft = Draw(svg, Sheet::Soft)};
    const std::vector<uint8_t> ink = Draw(svg, Sheet::Ink), shape = Draw(svg, Sheet::Shape);
    for (size_t i = 0; i < ink.size(); i += 4) {
        sheets.ink.push_back(float(ink[i + 3] - ink[i]) / 255);
        sheets.shape.push_back(shape[i]);
    }
    return sheets;
}

} // namespace Bake
