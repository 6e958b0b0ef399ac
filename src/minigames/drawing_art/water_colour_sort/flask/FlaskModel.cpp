/*
 * Makes the flask's model known to the engine as a component.
 */
#include "minigames/drawing_art/water_colour_sort/flask/FlaskModel.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(FlaskModel, Component)

} // namespace Game::DrawClub::WaterColorSort
