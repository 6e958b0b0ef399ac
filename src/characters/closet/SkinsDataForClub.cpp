/*
 * Finds the clothes of a club and fills its gaps from the defaults. A kind that the club has
 * itself is left alone, even if it holds fewer things than the default one.
 */
#include "characters/closet/SkinsDataForClub.h"

namespace Game::Scripts::CharactersModule {

SETTINGS(DefaulfSkins, SettingsAsset)
SETTINGS(SkinsDataForClub, SettingsAsset)
SETTINGS(LocationSkinSetter, SettingsAsset)

void SkinsDataForClub::SetDefaultSkins() {
    // A second call adds nothing, because the kinds added by the first are found then.
    if (!defaulfSkins) return;
    for (const FittingScene::SkinItem& kind : defaulfSkins->Skinvariants)
        if (!std::ranges::count(variants, kind.ItemType, &FittingScene::SkinItem::ItemType))
            variants.push_back(kind);
}

Ref<SkinsDataForClub> LocationSkinSetter::GetSkinsDataForClubByLocation(::LocationType locationType) const {
    for (const Ref<SkinsDataForClub>& club : clubs)
        if (club && club->LocationType == locationType) return club;
    return nullptr;
}

} // namespace Game::Scripts::CharactersModule
