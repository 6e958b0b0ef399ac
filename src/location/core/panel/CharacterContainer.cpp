#include "location/core/panel/CharacterContainer.h"

#include "location/NotBuilt.h"

namespace Game::BottomPanel {

void DollDragManager::OnBeginDrag(Engine::PointerEvent& event) { ::Location::NotBuilt(); }
void DollDragManager::OnDrag(Engine::PointerEvent& event) { ::Location::NotBuilt(); }
void DollDragManager::OnEndDrag(Engine::PointerEvent& event) { ::Location::NotBuilt(); }
void DollDragManager::Drop(Vec2 screen) { ::Location::NotBuilt(); }

} // namespace Game::BottomPanel

namespace Game::Characters_UI::Scripts {

void CharacterContainer::Initialize(CharactersModule::Character character,
                                    const CharactersModule::CharacterSkin& skin,
                                    Ref<Engine::ScrollView> scrollRect, Ref<Object> dragParent,
                                    Vec3 dragScale) {
    ::Location::NotBuilt();
}
void CharacterContainer::OnPointerClick(Engine::PointerEvent& event) { ::Location::NotBuilt(); }

} // namespace Game::Characters_UI::Scripts
