#include "characters/dolls/CharacterTransferInfo.h"

#include "characters/dolls/CharacterConfig.h"

namespace Game::Scripts::CharactersModule {

using Info = CharacterTransferInfo;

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
    const std::string near = Engine::Nearest(name, known);
    throw std::invalid_argument(
        Text("no ", what, " \"", name, "\"", near.empty() ? "" : Text(" (did you mean \"", near, "\"?)")));
}

void Info::Preset(std::string_view character, std::string_view club, std::string_view entrance) {
    Choose(character, Character, "doll");
    Choose(club, LocationType, "club");
    Choose(entrance, CabinetType, "entrance");
    if (Character != CharactersModule::Character::Avatar && Character != CharactersModule::Character::NONE)
        SkinVariant = CharactersSkeletonDataAssetLoader::GetInitialSkin(Character);
}

} // namespace Game::Scripts::CharactersModule
