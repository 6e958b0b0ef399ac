#pragma once

#include "engine/draw/SpriteRenderer.h"
#include "minigames/drawing_art/water_colour_sort/flask/FlaskModel.h"

namespace Game::DrawClub::WaterColorSort {

/// The colours that the liquids' numbers stand for.
class ColorsData : public Component {
public:
    std::vector<Color> colors;
    FIELDS(colors)
};

/// Dyes a flask's layers and streams.
class FlaskView : public Component {
public:
    void Initialize(Ref<ColorsData> data) { colorsData = std::move(data); }
    /// The streams get the colour of the top liquid.
    void UpdateView();

private:
    std::vector<Ref<Engine::SpriteRenderer>> colors; ///< one for each layer, from the bottom up
    std::vector<Ref<Engine::SpriteRenderer>> liquidDrops;
    Ref<FlaskModel> flaskModel;
    Color emptyColor{0, 0, 0, 0};
    Ref<ColorsData> colorsData;
    FIELDS(colors, liquidDrops, flaskModel, emptyColor)
};

} // namespace Game::DrawClub::WaterColorSort
