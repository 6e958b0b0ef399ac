#include "engine/objects/Class.h"

namespace Game::MainMenu {

COMPONENT_LIST(RegisterMainMenu, Toy, WavingDoll, SpokenHint)

} // namespace Game::MainMenu

namespace Game::WinPanelModule::Scripts {
void RegisterEndPanels();
}

void RegisterMetagame() {
    Game::WinPanelModule::Scripts::RegisterEndPanels();
    Game::MainMenu::RegisterMainMenu();
}
