#include "location/core/scene/ModifiedCharactersFactory.h"

#include "characters/dolls/CharacterConfig.h"
#include "foundation/records/SaveSystem.h"
#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/core/doll/PersonageMovementController.h"

namespace Location {

using Game::Scripts::CharactersModule::CharactersSkeletonDataAssetLoader;
using Dolls = Game::Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

COMPONENT(ModifiedCharactersFactory, Component)

Ref<PersonageController> ModifiedCharactersFactory::CreateCharacter(Character character, int skinID,
                                                                    Vec3 position) {
    Ref<PersonageController> doll = FindDollOrNull(character, skinID);
    if (!doll) Characters.push_back(doll = Engine::Copy(*characterPrefab, parent.Get()));
    doll->transform->SetPosition(position);
    doll->object->SetActive(true);
    doll->InitializeCharacter(ConfigFor(character, skinID));
    doll->ActivateSimpleMode();
    doll->movementController->SetOnFreeGround(doll->transform->Position());
    doll->cabinetPositionChecker->CheckFirstCabinetByPosition(position);
    OnCharacterCreated.Raise(*doll);
    return doll;
}

std::vector<Ref<PersonageController>> ModifiedCharactersFactory::ActiveDollsInLocation() const {
    std::vector<Ref<PersonageController>> present;
    for (const auto& doll : Characters)
        if (doll->object->IsActive()) present.push_back(doll);
    return present;
}

Ref<PersonageController> ModifiedCharactersFactory::GetActiveDollInLocation(Character character,
                                                                            int skinID) const {
    const auto doll = FindDollOrNull(character, skinID);
    return doll && doll->object->IsActive() ? doll : nullptr;
}

void ModifiedCharactersFactory::OnCreated() {
    PersonageController::onCharacterHide.Add(this, [this](PersonageController& doll) {
        if (std::ranges::find(Characters, &doll) != Characters.end()) OnCharacterRemoved.Raise(doll);
    });
}

Ref<PersonageController> ModifiedCharactersFactory::FindDollOrNull(Character character, int skinID) const {
    for (const auto& doll : Characters)
        if (Is(*doll, character, skinID)) return doll;
    return nullptr;
}

CharacterConfig ModifiedCharactersFactory::ConfigFor(Character character, int skinID) const {
    CharacterConfig config = CharactersSkeletonDataAssetLoader::Find(character);
    if (character == Character::Avatar) config.SetCharacterSkin(*Dolls::Load().GetSkinByID(skinID));
    return config;
}

} // namespace Location
