/*
 * Leads a new doll from an empty record with a free id to a saved one. `Init` dresses her and
 * opens the list, the player changes her through `ItemData`, and `Keep` sees to a name and saves
 * her. `Finish` and both app events go through `Keep`, so she is never saved there without a name.
 * `isActive` parts what each doll needs from what is done once.
 */
#include "characters/creator/CreatePersonController.h"

#include "characters/creator/GetRandomName.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "foundation/records/SaveSystem.h"
#include "foundation/sounds/VoicePlayer.h"

namespace Location {

using namespace Game::Scripts::CharactersModule;
using FittingScene::FittingAniamtions;
using Game::Scripts::SaveModule::SaveSystem;

COMPONENT(CreatePersonController, Component)

void CreatePersonController::Init(const SkinsDataForClub& club) {
    SkinController& skins = *skinsController;
    if (!isActive) skins.Get<SkeletonAnimationInitializer>()->Initialize(Character::Avatar);
    skins.CharacterType = Character::Avatar;
    skins.LoadSkin(SaveSystem::LocationCharactersSkinsSaveSystem::Load().GetFreeID());
    for (const DefaultDollSkin& first : club.DefaultDollSkin) skins.Equip(first.Skin, first.ItemType);
    skins.Reload();
    skins.Get<FittingAniamtions>()->Init();
    avatarName->ResetState();
    backgroundHandler->SetBackgroundImage(club.LocationType);
    Game::Scripts::Services::VoicePlayer::PlayVoiceAsSolo("variduv_33");

    // `exchange` gives the old value: false in the first call, which goes on, and true later. A
    // second `itemData->Init` would add its listeners to the category buttons again.
    if (std::exchange(isActive, true)) return;
    itemData->Init(club.Variants());
    itemData->OnSucceededClick.Add(skins.Get<FittingAniamtions>().Get(), &FittingAniamtions::SetJoyAnimate);
}

std::shared_ptr<CharacterSkin> CreatePersonController::Finish() {
    // Comes before `ShowName`, because it may only now choose the name that the field has to show.
    Keep();
    avatarName->ShowName();
    pane->Close();
    skinsController->Get<FittingAniamtions>()->SetFarewellAnimation();
    return GetSkin();
}

void CreatePersonController::Keep() {
    // A name that is empty or made of spaces gives `npos`; " Mia" gives 1 and is kept as typed.
    const bool isNameless = GetSkin()->Name().find_first_not_of(' ') == std::string::npos;
    if (isNameless) avatarName->SetName(GetRandomName::GetName()); // or she is an empty line among the scores
    skinsController->SaveSkin();
}

void CreatePersonController::OnAppPaused(bool paused) {
    if (paused && IsShown()) Keep();
}

void CreatePersonController::OnAppQuit() {
    if (IsShown()) Keep();
}

Ref<Transform> CreatePersonController::GetFreeItemFromList(ItemType itemType) const {
    // Makes the buttons of that kind if nobody has needed them yet, so the answer doesn't depend
    // on which kind was opened before.
    const ItemData::Buttons& items = itemData->Items(itemType);
    return items.empty() ? nullptr : Ref<Transform>(items.front()->transform);
}

} // namespace Location
