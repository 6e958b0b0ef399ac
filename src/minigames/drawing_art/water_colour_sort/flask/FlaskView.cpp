/*
 * Colours a flask from its model: layers beyond the liquids get the empty colour.
 */
#include "minigames/drawing_art/water_colour_sort/flask/FlaskView.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(ColorsData, Component)
COMPONENT(FlaskView, Component)

void FlaskView::UpdateView() {
    const Liquids& liquids = flaskModel->liquids;
    Color top = emptyColor;
    for (size_t i = 0; i < colors.size(); ++i) {
        const bool isFilled = i < liquids.size();
        // Going upwards, the last filled layer leaves its colour in top; an empty flask leaves
        // emptyColor for the streams.
        if (isFilled) top = colorsData->colors.at(size_t(liquids[i]));
        colors[i]->color = isFilled ? top : emptyColor;
    }
    for (const auto& drop : liquidDrops) drop->color = top;
}

} // namespace Game::DrawClub::WaterColorSort
