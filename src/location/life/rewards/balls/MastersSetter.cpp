#include "location/life/rewards/balls/MastersSetter.h"

#include "location/life/rewards/balls/CharacterChosingController.h"

namespace Location {

COMPONENT(MastersSetter, Component)

void MastersSetter::OnShown() {
    CharacterChosingController::OnCharacterGenerated.Add(this, &MastersSetter::SetMaster);
}

void MastersSetter::OnHidden() {
    CharacterChosingController::OnCharacterGenerated.Remove(this, &MastersSetter::SetMaster);
}

void MastersSetter::SetMaster(Character master, Vec3 position) {
    // She is the player's since the ball was paid for, and may have come out of the panel meanwhile.
    if (modifiedCharactersFactory->GetActiveDollInLocation(master, -1)) return;
    modifiedCharactersFactory->CreateCharacter(master, -1, position);
}

} // namespace Location
