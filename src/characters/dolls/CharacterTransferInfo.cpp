#include "characters/dolls/CharacterTransferInfo.h"

#include "characters/dolls/CharacterConfig.h"
#include "foundation/records/SaveSystem.h"
#include "foundation/records/ScenesGetter.h"

namespace Game::Scripts::CharactersModule {

using Info = CharacterTransferInfo;
using Infrastructure::ScenesGetter;
using OwnDolls = SaveModule::SaveSystem::LocationCharactersSkinsSaveSystem;

Character Info::Character = Character::Avatar;
LocationType Info::LocationType = LocationType::WATER_CLUB;
CabinetType Info::CabinetType = CabinetType::NONE;
int Info::AvatarID = 0;
std::shared_ptr<CharacterSkin> Info::SkinVariant = CharacterSkins::ZudoZizo();

void Info::Reset() {
    Character = CharactersModule::Character::NONE;
    LocationType = ::LocationType::NONE;
    CabinetType = ::CabinetType::NONE;
    AvatarID = -1;
}

template <class Enum> static void Choose(std::string_view name, Enum& value, const char* what) {
    if (name.empty() || Engine::EnumFromName(name, value)) return;
    std::vector<std::string> known;
    for (const auto& [text, number] : Engine::EnumNamesOf<Enum>().names) known.push_back(text);
    throw std::invalid_argument(Text("no ", what, " \"", name, "\"", Engine::DidYouMean(name, known)));
}

/// The fitting room is for dolls that the player made.
static Character UsualGuest(LocationType club, CabinetType entrance) {
    if (ScenesGetter::GetSceneByCabinet(entrance) == KOZ::Scenes::FittingScene) return Character::Avatar;
    for (const CharacterConfig& doll : CharactersSkeletonDataAssetLoader::Config().CharacterConfigs)
        if (doll.CharacterType == CharacterType::Master && doll.LocationType == club) return doll.Character;
    return Character::Avatar;
}

void Info::Preset(std::string_view character, std::string_view club, std::string_view entrance,
                  std::string_view scene) {
    KOZ::Scenes game = KOZ::Scenes::None;
    Engine::EnumFromName(scene, game);
    Character = CharactersModule::Character::Avatar;
    LocationType = ::LocationType::WATER_CLUB;
    AvatarID = 0;
    SkinVariant = CharacterSkins::ZudoZizo();

    CabinetType = ScenesGetter::GetCabinetByScene(game);
    Choose(entrance, CabinetType, "entrance");
    const bool hasCome = ScenesGetter::IsHasSceneByCabinet(CabinetType);
    if (hasCome) LocationType = ScenesGetter::GetLocationByCabinet(CabinetType);
    Choose(club, LocationType, "club");
    if (hasCome) Character = UsualGuest(LocationType, CabinetType);
    Choose(character, Character, "doll");

    if (Character == CharactersModule::Character::NONE) return;
    if (Character != CharactersModule::Character::Avatar) {
        SkinVariant = CharactersSkeletonDataAssetLoader::GetInitialSkin(Character);
    } else if (hasCome) {
        const auto own = OwnDolls::Load(LocationType).CharactersSkins;
        if (!own.empty()) SkinVariant = own.front();
        AvatarID = SkinVariant->ID();
    }
}

} // namespace Game::Scripts::CharactersModule
