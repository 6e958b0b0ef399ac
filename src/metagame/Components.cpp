#include "engine/objects/Class.h"

namespace Game::MainMenu {

COMPONENT_LIST(RegisterMainMenu, Toy, WavingDoll, SpokenHint)

} // namespace Game::MainMenu

void RegisterMetagame() { Game::MainMenu::RegisterMainMenu(); }
