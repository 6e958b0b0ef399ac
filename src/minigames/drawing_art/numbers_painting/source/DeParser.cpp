/*
 * Turns a drawing's JSON description into layers with places, label sizes and colours. `DeParsing`
 * replaces the layers of the last call, reading each colour as a name or as hex digits. If asked
 * to, it then merges similar colours: those of one-coloured layers are sorted by use, rarer ones
 * fall to commoner ones, and the layers take the result.
 */
#include "minigames/drawing_art/numbers_painting/source/DeParser.h"

namespace Game::DrawClub::NumbersPainting {

SETTINGS(DeParser, SettingsAsset)

namespace {

constexpr std::pair<std::string_view, std::string_view> namedColors[] = {
    {"red", "#F00"},         {"cyan", "#0FF"},         {"aqua", "#0FF"},      {"blue", "#00F"},
    {"darkblue", "#00008B"}, {"lightblue", "#ADD8E6"}, {"purple", "#800080"}, {"yellow", "#FF0"},
    {"lime", "#0F0"},        {"fuchsia", "#F0F"},      {"magenta", "#F0F"},   {"white", "#FFF"},
    {"silver", "#C0C0C0"},   {"grey", "#808080"},      {"gray", "#808080"},   {"black", "#000"},
    {"orange", "#FFA500"},   {"brown", "#A52A2A"},     {"maroon", "#800000"}, {"green", "#008000"},
    {"olive", "#808000"},    {"navy", "#000080"},      {"teal", "#008080"},
};

Color HtmlColor(std::string text) {
    for (char& letter : text) letter = char(std::tolower(static_cast<unsigned char>(letter)));
    for (const auto& [name, digits] : namedColors)
        if (text == name) text = digits;
    Color color{0, 0, 0, 0};
    if (!text.starts_with('#')) return color;
    // Short forms have each digit doubled: "#F80" has 4 characters, so it becomes "FF8800", while
    // "#FFA500" has 7 and is taken as it is.
    const size_t repeats = text.size() <= std::string_view("#RGBA").size() ? 2 : 1;
    std::string digits;
    for (const char digit : text.substr(1)) digits.append(repeats, digit);
    Engine::ColorFromText(digits, color);
    return color;
}

std::vector<Color> WithoutRepeats(const std::vector<Color>& colors) {
    std::vector<Color> distinct;
    for (const Color color : colors)
        if (std::ranges::count(distinct, color) == 0) distinct.push_back(color);
    return distinct;
}

LayerColor LayerOf(const DeParserElement& element) {
    LayerColor layer{element.name, {}, {element.text_left, element.text_top}, element.text_size};
    for (const DeParserSublayer& sub : element.sub_layers) {
        layer.colors.push_back(HtmlColor(sub.color));
        layer.subLayerColors.push_back(
            {sub.name, {sub.sub_layer_left, sub.sub_layer_top}, layer.colors.back()});
    }
    // Only this list loses its repeats; `subLayerColors` keeps an entry for each sub-layer.
    layer.colors = WithoutRepeats(layer.colors);
    return layer;
}

} // namespace

void DeParser::DeParsing(const Engine::TextAsset& colorFile) {
    DeParserJson root;
    if (!Engine::FromJson(colorFile.text, root)) Log::Error(Text(colorFile.path, " describes no picture"));
    contour = root.contour;
    layerColors.clear();
    for (const DeParserElement& element : root.layers) layerColors.push_back(LayerOf(element));
    if (isNeedColorConcatenation) DeParserColorConcatenation();
}

// Two colours 0.12 apart in red alone differ by 0.04, which is under the default rate of 0.05.
// Alpha is not compared.
float DeParser::SimilarColorsRate(Color a, Color b) {
    return (std::abs(a.r - b.r) + std::abs(a.g - b.g) + std::abs(a.b - b.b)) / 3;
}

std::vector<Color> DeParser::SortColorsByUsage() const {
    std::vector<Color> used;
    // Layers of several colours neither count here nor are changed later.
    for (const LayerColor& layer : layerColors)
        if (layer.colors.size() == 1) used.push_back(layer.colors[0]);
    std::vector<Color> sorted = WithoutRepeats(used);
    // Being stable, the sort leaves equally common colours in layer order. Red, blue, blue gives
    // blue (2), then red (1).
    std::ranges::stable_sort(sorted, std::greater(),
                             [&](Color color) { return std::ranges::count(used, color); });
    return sorted;
}

std::vector<Color> DeParser::ColorConcatenation(std::vector<Color> colors) const {
    // The earlier colour wins, so the list must come sorted by use. With a rate of 0.05, greys of
    // 0.50, 0.53 and 0.57 become 0.50 and 0.57: the second falls to the first, and the third is
    // 0.07 away from it.
    for (size_t i = 0; i < colors.size(); ++i)
        for (size_t later = i + 1; later < colors.size(); ++later)
            if (SimilarColorsRate(colors[i], colors[later]) < rateOfSimilar) colors[later] = colors[i];
    return WithoutRepeats(colors);
}

void DeParser::DeParserColorConcatenation() {
    const std::vector<Color> merged = ColorConcatenation(SortColorsByUsage());
    for (LayerColor& layer : layerColors) {
        if (layer.colors.size() != 1) continue;
        // This needs no early exit: merged colours are at least the rate apart, so a layer that
        // has taken one matches no other.
        for (const Color color : merged)
            if (SimilarColorsRate(layer.colors[0], color) < rateOfSimilar)
                layer.colors[0] = layer.subLayerColors[0].color = color;
    }
}

} // namespace Game::DrawClub::NumbersPainting
