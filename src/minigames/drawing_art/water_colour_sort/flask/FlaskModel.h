/*
 * Keeps the liquids of one flask, which its animator and its view read to show it.
 */
#pragma once

#include "engine/Engine.h"
#include "minigames/drawing_art/water_colour_sort/Rules.h"

namespace Game::DrawClub::WaterColorSort {

/// What a flask holds.
class FlaskModel : public Component {
public:
    Liquids liquids;

    void Initialize(const Liquids& with) { liquids = with; }
};

} // namespace Game::DrawClub::WaterColorSort
