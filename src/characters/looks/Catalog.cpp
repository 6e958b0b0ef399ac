#include "characters/looks/Catalog.h"

namespace Game::Scripts::CharactersModule {

SETTINGS(SkinData, SettingsAsset)
SETTINGS(Catalog, SettingsAsset)

int Catalog::FindSkinID(std::string_view skinName) const {
    for (const CatalogData& entry : data)
        if (entry.SkinName.find(skinName) != std::string::npos) return entry.ID;
    return unlisted;
}

} // namespace Game::Scripts::CharactersModule
