#include "characters/looks/Catalog.h"

namespace Game::Scripts::CharactersModule {

SETTINGS(SkinData, SettingsAsset)
SETTINGS(Catalog, SettingsAsset)

const CatalogData* Catalog::Find(std::string_view skinName) const {
    for (const CatalogData& entry : data)
        if (entry.SkinName.find(skinName) != std::string::npos) return &entry;
    return nullptr;
}

} // namespace Game::Scripts::CharactersModule
