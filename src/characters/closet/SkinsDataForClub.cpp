#include "characters/closet/SkinsDataForClub.h"

namespace Game::Scripts::CharactersModule {

SETTINGS(SkinsDataForClub, SettingsAsset)
SETTINGS(LocationSkinSetter, SettingsAsset)

Ref<SkinsDataForClub> LocationSkinSetter::GetSkinsDataForClubByLocation(::LocationType locationType) const {
    for (const Ref<SkinsDataForClub>& club : clubs)
        if (club && club->LocationType == locationType) return club;
    return nullptr;
}

} // namespace Game::Scripts::CharactersModule
