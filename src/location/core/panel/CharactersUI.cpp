#include "location/core/panel/CharactersUI.h"

namespace Game::Characters_UI::Scripts {

COMPONENT(CharactersUI, Component)

void CharactersUI::Initialize(LocationType club) {
    LoadDollManager->Initialize(club);
    CreateDollHandler->Initialize(club);
}

} // namespace Game::Characters_UI::Scripts
