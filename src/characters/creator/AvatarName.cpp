#include "characters/creator/AvatarName.h"

#include "characters/creator/GetRandomName.h"

COMPONENT(AvatarName, Component, SetName, SetRandomName)

void AvatarName::SetName(std::string name) { skinController->Skin()->SetName(std::move(name)); }

void AvatarName::SetRandomName() {
    nameField->SetTextSilently(Game::Scripts::CharactersModule::GetRandomName::GetName());
    SetName(nameField->GetText());
}
