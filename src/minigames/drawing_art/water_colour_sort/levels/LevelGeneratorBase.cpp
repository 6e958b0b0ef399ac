/*
 * Makes the common base of the level generators a component.
 */
#include "minigames/drawing_art/water_colour_sort/levels/LevelGeneratorBase.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(LevelGeneratorBase, Component)

} // namespace Game::DrawClub::WaterColorSort
