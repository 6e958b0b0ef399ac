#include "location/core/entrances/EntryPointController.h"

#include "characters/dolls/CharacterTransferInfo.h"
#include "characters/looks/SkinController.h"
#include "foundation/records/SaveSystem.h"
#include "foundation/records/ScenesGetter.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/scene/ModifiedCharactersFactory.h"

namespace Location {

using Game::Scripts::CharactersModule::CharacterTransferInfo;
using Game::Scripts::Infrastructure::ScenesGetter;
using Game::Scripts::SaveModule::SaveSystem;

COMPONENT(EntryPointController, Component, ShowObjects)
COMPONENT(BackToLocationController, Component)

// ---- the entrance ----

void EntryPointController::OnShown() {
    const auto close = [this](auto& event, bool close) {
        event.Add(&links, [this, close](PersonageController& doll) { CloseTo(doll, close); });
    };
    close(PersonageActivity::onStartDrag, true);
    close(PersonageActivity::onEndDrag, false);
    close(PersonageController::onCharacterHide, false);
}

void EntryPointController::Entry(PersonageController& doll) {
    // first, or her leaving would undo what the news of this entry does
    for (const auto& entrance : World::FindAll<EntryPointController>())
        if (entrance.Get() != this && entrance->waiting) entrance->waiting->LeaveTaker();
    waiting = &doll;
    ShowIfFree();
    onPointEntry.Raise();
    CharacterTransferInfo::Character = doll.characterType;
    CharacterTransferInfo::LocationType = SaveSystem::OpenClub().value_or(LocationType::NONE);
    CharacterTransferInfo::CabinetType = nextCabinet;
    CharacterTransferInfo::AvatarID = doll.GetSkinIndex();
    CharacterTransferInfo::SkinVariant = doll.skinsController->Skin();
    onEntryPoint.Raise(*this, doll);
}

void EntryPointController::Exit() {
    const Ref<PersonageController> doll = std::exchange(waiting, nullptr);
    ShowIfFree();
    outPointEntry.Raise();
    if (!doll || doll->activityComponent->isThisObject) return; // a finger has taken her
    doll->ActivateSimpleMode();
    doll->ActivateMoving(0); // or she would stand there behind the next one
}

void EntryPointController::CloseTo(PersonageController& doll, bool close) {
    if (doll.IsAvatar() || ScenesGetter::GetSceneByCabinet(nextCabinet) != KOZ::Scenes::FittingScene) return;
    isClosed = close;
    ShowIfFree();
    if (auto door = Get<Engine::Collider>()) door->SetEnabled(!close);
}

void EntryPointController::ShowObjects(bool active) {
    for (const auto& thing : objectsToHide)
        if (thing) thing->SetActive(active);
}

// ---- the way back ----

Ref<Transform> BackToLocationController::GetPositions(CabinetType cabinet) {
    for (const auto& entrance : World::FindAll<EntryPointController>())
        if (entrance->nextCabinet == cabinet) return entrance->playButtonPosition;
    return nullptr;
}

/// Where the play button was; none when nobody has left this club.
static Ref<Transform> LastEntrance() {
    const CabinetType last = CharacterTransferInfo::CabinetType;
    if (last == CabinetType::NONE || CharacterTransferInfo::LocationType != SaveSystem::OpenClub())
        return nullptr;
    return BackToLocationController::GetPositions(last);
}

void BackToLocationController::FocusOnLastCabinet() {
    Ref<Transform> place = LastEntrance();
    if (!place) place = defaultPosition;
    if (place) onBackToCabinet.Raise(CharacterTransferInfo::LocationType, place->Position());
}

void BackToLocationController::SetPersonageOnPosition() {
    const auto place = LastEntrance();
    const auto factory = World::Find<ModifiedCharactersFactory>();
    if (!place || !factory) return;
    const auto doll =
        factory->GetActiveDollInLocation(CharacterTransferInfo::Character, CharacterTransferInfo::AvatarID);
    if (!doll) return;
    doll->movementController->SetOnFreeGround(place->Position());
    onBackToCabinetPersonage.Raise(*doll);
}

} // namespace Location
