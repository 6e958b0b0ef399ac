#include "location/core/scene/CharactersCreatorOnFirstLaunch.h"

#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "foundation/records/SaveSystem.h"
#include "framework/Utils.h"
#include "framework/scenes/SceneLoader.h"

namespace Location {

namespace Preferences = Engine::Preferences;
using Game::Scripts::CharactersModule::CharacterSkin;
using Dolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

COMPONENT(CharactersCreatorOnFirstLaunch, Component)

void CharactersCreatorOnFirstLaunch::Initialize() {
    const std::string key = Text(CHARACTER_CREATED_KEY, KOZ::SceneLoader::GetCurrentSceneName());
    if (!Preferences::Has(tutorialKey) || Preferences::Has(key)) return;
    const Preferences::Group together;
    auto dolls = Dolls::Load();
    for (const auto& [name, wears, point] : characterAndSpawnPointMapping) {
        const auto doll = std::make_shared<CharacterSkin>(dolls.GetFreeID(), name);
        for (const auto& [kind, skin] : wears)
            SkinController::Equip(*doll, skin, KOZ::Utils::ToEnum<ItemType>(kind));
        dolls.ReplaceOrAddSkin(doll);
        newIds.push_back(doll->ID());
    }
    Dolls::Save(dolls);
    Preferences::SetInt(key, 1);
}

void CharactersCreatorOnFirstLaunch::CreateCharacters() {
    for (size_t i = 0; i < newIds.size(); ++i)
        modifiedCharactersFactory->CreateCharacter(Character::Avatar, newIds[i],
                                                   characterAndSpawnPointMapping[i].SpawnPoint->Position());
}

} // namespace Location
