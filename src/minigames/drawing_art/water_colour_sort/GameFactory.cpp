#include "minigames/drawing_art/water_colour_sort/GameFactory.h"

namespace Game::DrawClub::WaterColorSort {

COMPONENT(GameFactory, Component)

} // namespace Game::DrawClub::WaterColorSort
