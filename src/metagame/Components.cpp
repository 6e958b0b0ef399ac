#include "engine/objects/Class.h"

namespace Game::MainMenu {

COMPONENT_LIST(RegisterMainMenu, Toy, WavingDoll, SpokenHint)

} // namespace Game::MainMenu

namespace Game::WinPanelModule::Scripts {
void RegisterEndPanels();
}
namespace Game::MiniGames {
void RegisterFrame();
void RegisterMatchStart();
} // namespace Game::MiniGames
namespace Map {
void RegisterMap();
}
void RegisterFingerHints();
void RegisterTutorials();

void RegisterMetagame() {
    Game::WinPanelModule::Scripts::RegisterEndPanels();
    RegisterFingerHints();
    RegisterTutorials();
    Game::MainMenu::RegisterMainMenu();
    Game::MiniGames::RegisterFrame();
    Game::MiniGames::RegisterMatchStart();
    Map::RegisterMap();
}
