#include "location/core/scene/LoadDollOnSceneManager.h"

#include "characters/looks/SkinController.h"
#include "engine/device/Preferences.h"
#include "foundation/records/SaveSystem.h"
#include "framework/Utils.h"
#include "location/core/LocationController.h"

namespace Location {

using Game::Scripts::SaveModule::CharactersSkinsSave, Game::Scripts::SaveModule::MastersSkinsSave;
using Game::Scripts::SaveModule::SaveSystem;
using Present = SaveSystem::LocationOnSceneCharactersSkinsSaveSystem;

COMPONENT(DollsCreationPositionHolder, Component)
COMPONENT(LoadDollOnSceneManager, Component)

constexpr float beside = 0.5f; // units around a point

Vec3 DollsCreationPositionHolder::GetFreePosition() {
    const auto& points = object->Children();
    return used < points.size() ? points[used++]->transform->Position()
                                : LocationController::PersonageArea().RandomPoint();
}

Vec3 DollsCreationPositionHolder::GetNearPosition(Vec3 to) const {
    Vec2 nearest;
    float least = std::numeric_limits<float>::max();
    for (const Object* point : object->Children())
        if (float distance = Distance(point->transform->Position(), to); distance < least)
            least = distance, nearest = point->transform->Position();
    return nearest + Vec2{Random::Float(-beside, beside), Random::Float(-beside, beside)};
}

void LoadDollOnSceneManager::OnShown() {
    ModifiedCharactersFactory::OnCharacterCreated.Add(this, &LoadDollOnSceneManager::Save);
    ModifiedCharactersFactory::OnCharacterRemoved.Add(this, &LoadDollOnSceneManager::Save);
}

void LoadDollOnSceneManager::OnHidden() {
    ModifiedCharactersFactory::OnCharacterCreated.Remove(this, &LoadDollOnSceneManager::Save);
    ModifiedCharactersFactory::OnCharacterRemoved.Remove(this, &LoadDollOnSceneManager::Save);
}

void LoadDollOnSceneManager::Load() {
    const auto place = [this](Character character, int id) {
        modifiedCharactersFactory->CreateCharacter(character, id,
                                                   dollsCreationPositionHolder->GetFreePosition());
    };
    const auto own = SaveSystem::LocationCharactersSkinsSaveSystem::Load().CharactersSkins;
    for (const auto& present : Present::LoadAvatars().CharactersSkins)
        if (std::ranges::any_of(own, [&](const auto& doll) { return doll->ID() == present->ID(); }))
            place(Character::Avatar, present->ID()); // the others have been deleted
    bool hasUnknown = false;
    for (const std::string& name : Present::LoadMasters().Masters)
        if (const auto master = KOZ::Utils::ToEnum(name, Character::NONE);
            master > Character::Avatar && master < Character::NONE)
            place(master, -1);
        else
            hasUnknown = true;
    if (hasUnknown)
        Engine::Preferences::KeepDamaged(
            Text(Present::KEY_PREFIX_MASTERS, Engine::EnumName(*SaveSystem::OpenClub())));
    isLoaded = true;
    Save();
}

void LoadDollOnSceneManager::Save() {
    if (!isLoaded) return;
    const Engine::Preferences::Group together;
    CharactersSkinsSave avatars;
    MastersSkinsSave masters;
    for (const auto& doll : modifiedCharactersFactory->ActiveDollsInLocation())
        if (doll->IsAvatar())
            avatars.ReplaceOrAddSkin(doll->skinsController->Skin());
        else
            masters.ReplaceOrAddSkin(std::string(Engine::EnumName(doll->characterType)));
    Present::SaveAvatars(avatars);
    Present::SaveMasters(masters);
}

} // namespace Location
