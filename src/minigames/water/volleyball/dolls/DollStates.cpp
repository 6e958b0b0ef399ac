/*
 * Registers the common base of the leg and hit states.
 */
#include "minigames/water/volleyball/dolls/DollStates.h"

namespace Game::WaterClub::Volleyball::Scripts {

COMPONENT(DollState, Component)

} // namespace Game::WaterClub::Volleyball::Scripts
