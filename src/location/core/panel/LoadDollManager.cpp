#include "location/core/panel/LoadDollManager.h"

#include "characters/dolls/CharacterAvailability.h"
#include "characters/dolls/CharacterConfig.h"
#include "engine/draw/Camera.h"
#include "foundation/records/SaveSystem.h"
#include "location/core/panel/Panel.h"
#include "location/life/rewards/balls/CharacterChosingController.h"

namespace Game::BottomPanel {

using CharactersModule::Character, CharactersModule::CharacterSkin;
using Location::ModifiedCharactersFactory, Location::PersonageController;
using Dolls = Scripts::SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

COMPONENT(LoadDollManager, Component)

constexpr float carriedScale = 0.43f, carriedScaleInWater = 0.39f; // as large as dolls are in the clubs
constexpr float gripHeight = 1.5f; // units from their feet to the finger that carries them

void LoadDollManager::Initialize(LocationType club) {
    scaleFactor = club == LocationType::WATER_CLUB ? carriedScaleInWater : carriedScale;
    for (const auto& doll : CharactersModule::CharactersSkeletonDataAssetLoader::Config().CharacterConfigs)
        if (doll.Character != Character::Avatar && doll.LocationType == club)
            CreateNewCharacter(doll.Character, *doll.CharacterSkin());
    for (const auto& doll : Dolls::Load(club).CharactersSkins) CreateNewCharacter(Character::Avatar, *doll);
    UpdateMastersBackground();
}

CharacterContainer& LoadDollManager::CreateNewCharacter(Character character, const CharacterSkin& skin) {
    const bool isMaster = character != Character::Avatar;
    const auto icon = Engine::Copy(*(isMaster ? masterContainerPrefab : avatarContainerPrefab), parent.Get());
    icon->Initialize(character, skin, scrollRect, dragParent, scaleFactor);
    if (auto price = icon->Get<CharactersModule::MasterBuyComponent>()) price->Initialize(character);
    icon->OnDragEnd.Add(this, &LoadDollManager::BringIntoClub);
    icon->OnKill.Add(this, [this](CharacterContainer& killed) {
        characterKiller->AskToKill(killed.CharacterSkinID, {this, [this, &killed] { Remove(&killed); }});
    });
    characters.push_back(icon);
    return *icon;
}

Ref<CharacterContainer> LoadDollManager::NewestOwnCard() const {
    const auto isHere = [](const auto& icon) { return icon->object->IsActive() && !icon->IsForSale(); };
    const auto newest = std::find_if(characters.rbegin(), characters.rend(), isHere); // masters come first
    return newest == characters.rend() ? nullptr : *newest;
}

void LoadDollManager::OnShown() {
    ModifiedCharactersFactory::OnCharacterCreated.Add(
        &links, [this](PersonageController& doll) { ShowIcon(doll, false); });
    PersonageController::onCharacterHide.Add(&links,
                                             [this](PersonageController& doll) { ShowIcon(doll, true); });
    Location::CharacterChosingController::OnCharacterGenerated.Add(
        &links, [this](Character master, Vec3) { OnMasterWon(master); });
}

/// The ball brings her into the club itself.
void LoadDollManager::OnMasterWon(Character master) {
    CharactersModule::CharacterAvailability::MarkIsCharacterUnlocked(master);
    for (const auto& icon : characters) {
        if (icon->Character != master) continue;
        icon->Get<CharactersModule::MasterBuyComponent>()->ForceUnlock();
        icon->object->SetActive(false);
    }
    UpdateMastersBackground();
}

void LoadDollManager::ShowIcon(const PersonageController& doll, bool show) {
    for (const auto& icon : characters) {
        if (!ModifiedCharactersFactory::Is(doll, icon->Character, icon->CharacterSkinID)) continue;
        icon->object->SetActive(show);
        if (show && doll.IsAvatar()) // she may have got new clothes in the club
            icon->EquipSkin(*Dolls::Load().GetSkinByID(icon->CharacterSkinID));
        if (show) Reveal(*icon);
        return UpdateMastersBackground();
    }
}

/// Where she came to.
void LoadDollManager::Reveal(const CharacterContainer& icon) {
    GetBelow<Characters_UI::Scripts::Panel>(true)->Reveal(*icon.object);
    icon.transform->SetScale(0.6f);
    Engine::Tween::Scale(icon.transform, 1, 0.35f).Ease(Engine::Ease::OutBack);
}

void LoadDollManager::BringIntoClub(CharacterContainer& icon, Vec2 screen) {
    const Vec2 feet = Engine::Camera::Main()->ScreenToWorld(screen) - Vec3{0, gripHeight};
    modifiedCharactersFactory
        ->CreateCharacter(icon.Character, icon.CharacterSkinID,
                          dollsCreationPositionHolder->GetNearPosition(feet))
        ->GlideFrom(feet);
}

void LoadDollManager::UpdateMastersBackground() {
    mastersBackground->Fill(int(std::ranges::count_if(characters, [](const auto& icon) {
        return icon->Character != Character::Avatar && icon->object->IsActive();
    })));
}

void LoadDollManager::Remove(Ref<CharacterContainer> icon) {
    std::erase(characters, icon);
    Engine::Destroy(icon->object);
}

} // namespace Game::BottomPanel
