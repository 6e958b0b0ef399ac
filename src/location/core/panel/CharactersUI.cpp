#include "location/core/panel/CharactersUI.h"

#include "location/NotBuilt.h"

namespace Game::BottomPanel {

void CreateDollHandler::Initialize(LocationType club) { ::Location::NotBuilt(); }
void CreateDollHandler::OpenPanel() { ::Location::NotBuilt(); }
void CreateDollHandler::ClosePanel() { ::Location::NotBuilt(); }
void ChangeDoll::OnShown() { ::Location::NotBuilt(); }
void ChangeDoll::OnHidden() { ::Location::NotBuilt(); }
void ChangeDoll::OnStarted() { ::Location::NotBuilt(); }
void ChangeDoll::Step(int by) { ::Location::NotBuilt(); }
void ChangeDoll::ShowNewest() { ::Location::NotBuilt(); }
void ChangeDoll::Show() { ::Location::NotBuilt(); }

} // namespace Game::BottomPanel

namespace Game::Characters_UI::Scripts {

void CharactersUI::Initialize(Ref<Engine::Camera> canvasCamera, LocationType club) { ::Location::NotBuilt(); }

} // namespace Game::Characters_UI::Scripts
