#pragma once

#include "engine/Engine.h"

namespace Game::DrawClub::NumbersPainting {

// A drawing's description as it is written. Places are pixels from the drawing's top left corner.

struct DeParserContour {
    std::string name;
    float left = 0, top = 0;
    FIELDS(name, left, top)
};

struct DeParserSublayer {
    std::string name, color;
    float sub_layer_left = 0, sub_layer_top = 0;
    FIELDS(name, color, sub_layer_left, sub_layer_top)
};

struct DeParserElement {
    std::string name;
    float text_size = 0, text_left = 0, text_top = 0;
    std::vector<DeParserSublayer> sub_layers;
    FIELDS(name, text_size, text_left, text_top, sub_layers)
};

struct DeParserJson {
    DeParserContour contour;
    std::vector<DeParserElement> layers;
    FIELDS(contour, layers)
};

struct SubLayerColor {
    std::string name;
    Vec2 partPos;
    Color color;
};

/// What becomes one region.
struct LayerColor {
    std::string layerName;
    std::vector<Color> colors; ///< of its sub-layers, each once
    Vec2 textPos;
    float sizeOfText = 0;
    std::vector<SubLayerColor> subLayerColors;
};

/// Reads a drawing's description, and keeps the layers of the last one.
class DeParser : public SettingsAsset {
public:
    DeParserContour contour;
    std::vector<LayerColor> layerColors;
    /// Layers of one colour take a more common one that differs by less than `rateOfSimilar`.
    bool isNeedColorConcatenation = false;
    float rateOfSimilar = 0.05f;

    /// A colour that can't be read is clear black; a text that can't be read has no layers.
    void DeParsing(const Engine::TextAsset& colorFile);
    /// The mean difference of red, green and blue.
    static float SimilarColorsRate(Color a, Color b);

    FIELDS(isNeedColorConcatenation, rateOfSimilar)

private:
    std::vector<Color> SortColorsByUsage() const;
    std::vector<Color> ColorConcatenation(std::vector<Color> colors) const;
    void DeParserColorConcatenation();
};

} // namespace Game::DrawClub::NumbersPainting
