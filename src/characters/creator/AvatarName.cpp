/*
 * Writes names into the doll's record; a random one goes there first and is then shown out of the
 * record, so that both agree.
 */
#include "characters/creator/AvatarName.h"

#include "characters/creator/GetRandomName.h"

COMPONENT(AvatarName, Component, SetName, SetRandomName)

void AvatarName::SetName(std::string name) { skinController->Skin()->SetName(std::move(name)); }

void AvatarName::SetRandomName() {
    SetName(Game::Scripts::CharactersModule::GetRandomName::GetName());
    ShowName();
}

void AvatarName::ShowName() { nameField->SetTextSilently(skinController->Skin()->Name()); }
