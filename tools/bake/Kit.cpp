#include "Kit.h"
#include "Work.h"
#include "engine/data/Text.h"
#include "engine/data/Value.h"

#include <pugixml.hpp>
#include <set>
#include <sstream>

using Engine::Text;
using Engine::Value;

namespace Bake {

namespace {

/// Soft volume: shade gathers at the lower left rim, light at the upper right one. `size` is in drawing
/// units.
std::string Puff(std::string_view id, std::string_view palette, float size) {
    return Text("<filter id=\"", id,
                "\" filterUnits=\"userSpaceOnUse\" x=\"-5000\" y=\"-5000\" width=\"10000\" height=\"10000\"",
                " color-interpolation-filters=\"sRGB\">", "<feOffset in=\"SourceAlpha\" dx=\"", size * 0.5f,
                "\" dy=\"", -size, "\"/><feGaussianBlur stdDeviation=\"", size,
                "\" result=\"o\"/><feFlood class=\"", palette,
                "3\" flood-opacity=\".55\"/><feComposite in2=\"o\" operator=\"out\"/>",
                "<feComposite in2=\"SourceGraphic\" operator=\"atop\" result=\"r\"/>",
                "<feOffset in=\"SourceAlpha\" dx=\"", size * -0.33f, "\" dy=\"", size * 0.8f,
                "\"/><feGaussianBlur stdDeviation=\"", size * 0.7f, "\" result=\"p\"/><feFlood class=\"",
                palette, "1\" flood-opacity=\".6\"/><feComposite in2=\"p\" operator=\"out\"/>",
                "<feComposite in2=\"r\" operator=\"atop\"/></filter>");
}

std::string Blur(std::string_view id, float size) {
    return Text("<filter id=\"", id, "\" x=\"-60%\" y=\"-60%\" width=\"220%\" height=\"220%\"",
                " color-interpolation-filters=\"sRGB\"><feGaussianBlur stdDeviation=\"", size,
                "\"/></filter>");
}

/// From the top of the shape to its bottom through the named tones of a palette.
std::string Fall(std::string_view id, std::string_view palette, std::string_view tones) {
    std::string stops;
    for (size_t i = 0; i < tones.size(); ++i)
        stops += Text("<stop offset=\"", float(i) / float(std::max<size_t>(tones.size() - 1, 1)),
                      "\" class=\"", palette, tones[i], "\"/>");
    return Text("<linearGradient id=\"", id, "\" x2=\"0\" y2=\"1\">", stops, "</linearGradient>");
}

float Number(const std::string& word, float otherwise) {
    char* end;
    const float number = std::strtof(word.c_str(), &end);
    return end != word.c_str() && !*end ? number : otherwise;
}

/// "puff-violet-6", "blur-4" and "fall-gold-12" are made on demand. Empty for any other name.
std::string Effect(const std::string& id, const Palettes& palettes) {
    std::vector<std::string> words;
    std::stringstream parts(id);
    for (std::string word; std::getline(parts, word, '-');) words.push_back(word);
    if (words.size() < 2) return "";
    if (words[0] == "blur") return Blur(id, Number(words[1], 4));
    if (!palettes.contains(words[1])) return "";
    if (words[0] == "puff") return Puff(id, words[1], words.size() > 2 ? Number(words[2], 6) : 6);
    if (words[0] == "fall" && words.size() > 2) return Fall(id, words[1], words[2]);
    return "";
}

/// The ids that a text refers to: url(#id) and href="#id".
std::vector<std::string> References(std::string_view text) {
    std::vector<std::string> ids;
    for (size_t at = text.find('#'); at != text.npos; at = text.find('#', at + 1)) {
        const bool reference = at && (text[at - 1] == '(' || text.substr(0, at).ends_with("href=\""));
        if (reference) ids.emplace_back(text.substr(at + 1, text.find_first_of(")\"", at) - at - 1));
    }
    return ids;
}

/// "#RGB", "#RGBA", "#RRGGBB" or "#RRGGBBAA".
bool IsColour(std::string_view text) {
    const size_t size = text.size();
    return text.starts_with('#') && (size == 4 || size == 5 || size == 7 || size == 9) &&
           text.find_first_not_of("0123456789abcdefABCDEF", 1) == text.npos;
}

/// The classes that a style sheet speaks of.
void AddClasses(std::set<std::string>& to, std::string_view style) {
    for (size_t at = style.find('.'); at != style.npos; at = style.find('.', at + 1))
        to.emplace(style.substr(at + 1, style.find_first_of(" ,.:{\n", at + 1) - at - 1));
}

bool UsesTones(std::string_view text, std::string_view palette) {
    for (size_t at = text.find(palette); at != text.npos; at = text.find(palette, at + 1)) {
        const size_t end = at + palette.size();
        if (end < text.size() && text[end] >= '1' && text[end] <= '4') return true;
    }
    return false;
}

} // namespace

void FailAt(std::string_view svg, ptrdiff_t offset, std::string_view problem) {
    const auto lines = std::ranges::count(svg.substr(0, size_t(offset)), '\n');
    const bool isWrittenByUs = svg.find('\n') == svg.npos; // its one line is none of the file's
    throw Engine::BadText{isWrittenByUs ? 0 : 1 + int(lines), std::string(problem)};
}

void ParseDrawing(pugi::xml_document& to, std::string_view svg) {
    const pugi::xml_parse_result result = to.load_buffer(svg.data(), svg.size());
    if (!result) FailAt(svg, result.offset, result.description());
}

void CheckReferences(std::string_view svg, std::set<std::string> classes) {
    pugi::xml_document document;
    ParseDrawing(document, svg);
    std::set<std::string> ids;
    for (const pugi::xpath_node& id : document.select_nodes("//@id")) ids.insert(id.attribute().value());
    for (const pugi::xpath_node& found : document.select_nodes("//@*")) {
        const std::string_view name = found.attribute().name(), value = found.attribute().value();
        const ptrdiff_t at = found.parent().offset_debug();
        for (const std::string& id : References(Text(name, "=\"", value, "\"")))
            if (!ids.contains(id)) FailAt(svg, at, Text("nothing has the id \"", id, "\""));
        const bool isPaint = name == "fill" || name == "stroke" || name.ends_with("-color");
        if (isPaint && !IsColour(value) && (value.starts_with('#') || IsColour(Text('#', value))))
            FailAt(svg, at, Text("\"", value, "\" is no colour"));
    }
    for (const pugi::xpath_node& style : document.select_nodes("//style"))
        AddClasses(classes, style.node().text().get());
    for (const pugi::xpath_node& found : document.select_nodes("/*/*//@class")) { // icon sets name the whole
        std::istringstream names(found.attribute().value());
        for (std::string name; names >> name;)
            if (!classes.contains(name))
                FailAt(svg, found.parent().offset_debug(), Text("there is no class \"", name, "\""));
    }
}

std::string RootAttribute(std::string_view svg, std::string_view name) {
    const size_t start = svg.find("<svg"), end = svg.find('>', start);
    if (end == svg.npos) return "";
    const std::string_view tag = svg.substr(start, end - start);
    const std::string wanted = Text(" ", name, "=\"");
    size_t at = tag.find(wanted);
    if (at == tag.npos) return "";
    at += wanted.size();
    return std::string(tag.substr(at, tag.find('"', at) - at));
}

Kit::Kit(const std::filesystem::path& content, std::string letters) : letters(std::move(letters)) {
    const std::filesystem::path colours = content / "dolls/palettes.json", shared = content / "art/kit.svg";
    const Value groups = ReadJson(colours);
    for (const auto& [group, ramps] : groups.members)
        for (const auto& [name, tones] : ramps.members) {
            std::vector<std::string>& palette = palettes[group == "cloth" ? name : Text(group, "_", name)];
            for (const Value& tone : tones.items) {
                if (!IsColour(tone.text)) Warn(colours, tone.line, Text("\"", tone.text, "\" is no colour"));
                palette.push_back(tone.text);
            }
        }

    pugi::xml_document document;
    if (!Try(shared, 0, [&] { ParseDrawing(document, ReadFile(shared)); })) throw Told();
    for (const pugi::xml_node& element : document.document_element()) {
        std::ostringstream text;
        element.print(text, "", pugi::format_raw);
        if (element.name() == std::string_view("style")) style += element.text().get();
        if (element.attribute("id")) elements[element.attribute("id").value()] = text.str();
    }
    std::erase(style, '\n'); // so that a complete drawing has its lines where the file has them
}

void Kit::AddDefinitions(std::string& to, std::string_view text, std::vector<std::string>& known) const {
    for (const std::string& id : References(text)) {
        if (std::find(known.begin(), known.end(), id) != known.end()) continue;
        known.push_back(id);
        const auto element = elements.find(id);
        const std::string definition = element != elements.end() ? element->second : Effect(id, palettes);
        to += definition;
        AddDefinitions(to, definition, known);
    }
}

std::string Kit::Complete(std::string_view svg) const {
    const size_t start = svg.find("<svg"), end = svg.find('>', start);
    if (end == svg.npos || svg[end - 1] == '/') return std::string(svg);
    std::string head(svg.substr(0, end));
    if (RootAttribute(svg, "xmlns").empty()) head += " xmlns=\"http://www.w3.org/2000/svg\"";
    if (RootAttribute(svg, "xmlns:xlink").empty()) head += " xmlns:xlink=\"http://www.w3.org/1999/xlink\"";

    std::vector<std::string> known; // what the drawing defines itself stays as it is
    for (const std::string& id : References(svg))
        if (svg.find(Text("id=\"", id, "\"")) != svg.npos) known.push_back(id);
    std::string definitions;
    AddDefinitions(definitions, svg, known);

    std::string colours;
    for (const auto& [name, tones] : palettes)
        if (UsesTones(svg, name) || UsesTones(definitions, name))
            for (size_t i = 0; i < tones.size(); ++i) {
                const std::string& tone = tones[i];
                colours += Text(".", name, i + 1, "{fill:", tone, ";stop-color:", tone, ";flood-color:", tone,
                                "}.s-", name, i + 1, "{fill:none;stroke:", tone,
                                ";stroke-linecap:round;stroke-linejoin:round}");
            }
    const std::string_view writing = svg.find("<text") != svg.npos ? letters : std::string_view();
    return Text(head, "><style>", colours, style, writing, "</style><defs>", definitions, "</defs>",
                svg.substr(end + 1));
}

} // namespace Bake
