/*
 * Hands out skin data by catalogue id, from the game's resources or not at all.
 * ResourcesSkinDataProvider notes what it has loaded, and ReleaseSkin looks there for what to
 * unload. Where there is no catalogue, both providers answer with one shared empty one, so callers
 * need no check.
 */
#include "characters/looks/SkinProviders.h"

namespace Game::Scripts::CharactersModule {

static const Catalog& EmptyCatalog() {
    // Static, because callers keep a reference to it.
    static const Catalog empty;
    return empty;
}

const Catalog& KeyedSkinDataProvider::Catalog() const { return EmptyCatalog(); }

const Catalog& ResourcesSkinDataProvider::Catalog() const { return catalog ? *catalog : EmptyCatalog(); }

Ref<SkinData> ResourcesSkinDataProvider::GetSkin(int id) {
    const std::vector<CatalogData>& entries = Catalog().Data();
    const auto entry = std::ranges::find(entries, id, &CatalogData::ID);
    if (entry == entries.end()) throw std::invalid_argument(Text("the catalogue lists no skin ", id));
    const Ref<SkinData> data = Resources::Load<SkinData>(entry->Address);
    // A failed load is not noted, so releasing its id later does nothing.
    if (data)
        loadedSkinDatas.push_back(data);
    else
        Log::Warning(Text("no skin data \"", entry->Address, "\"; \"", entry->SkinName, "\" is worn plain"));
    return data;
}

void ResourcesSkinDataProvider::ReleaseSkin(int id) {
    // An entry whose data is gone has no id to compare and is skipped.
    const auto lent =
        std::ranges::find_if(loadedSkinDatas, [id](const auto& data) { return data && data->ID == id; });
    if (lent == loadedSkinDatas.end()) return;
    Resources::Unload(**lent);
    loadedSkinDatas.erase(lent);
}

} // namespace Game::Scripts::CharactersModule
