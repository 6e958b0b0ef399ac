#include "minigames/drawing_art/find_the_doll/crowd/GameBorders.h"

namespace ArtClub::FindTheDoll {

COMPONENT(GameBorders, Component)

void GameBorders::OnCreated() {
    if (!Instance) Instance = this;
}

} // namespace ArtClub::FindTheDoll
