#include "location/core/panel/LoadDollManager.h"

#include "location/NotBuilt.h"

namespace Game::BottomPanel {

void LoadDollManager::Initialize(LocationType club) { ::Location::NotBuilt(); }
void LoadDollManager::CreateNewCharacter(CharactersModule::Character character,
                                         const CharactersModule::CharacterSkin& skin) {
    ::Location::NotBuilt();
}
void LoadDollManager::OnShown() { ::Location::NotBuilt(); }
void LoadDollManager::OnHidden() { ::Location::NotBuilt(); }
auto LoadDollManager::Find(const Location::PersonageController& doll) const -> CharacterContainer* {
    ::Location::NotBuilt();
}
void LoadDollManager::ShowIcon(const Location::PersonageController& doll, bool show) {
    ::Location::NotBuilt();
}
void LoadDollManager::BringIntoClub(CharacterContainer& icon, Vec2 screen) { ::Location::NotBuilt(); }
void LoadDollManager::UpdateMastersBackground() { ::Location::NotBuilt(); }

} // namespace Game::BottomPanel
