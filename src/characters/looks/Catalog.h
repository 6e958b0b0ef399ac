#pragma once

#include "engine/draw/Material.h"

namespace Game::Scripts::CharactersModule {

/// A skin that is drawn with materials of its own, such as hair that glitters.
class SkinData : public SettingsAsset {
public:
    int ID = 0;
    std::string SkinName;                               ///< what is put on
    std::vector<std::string> OriginalMaterialsNames;    ///< kinds of pictures: "hair", "dress"
    std::vector<Ref<Engine::Material>> CustomMaterials; ///< one for each of them

    FIELDS(ID, SkinName, OriginalMaterialsNames, CustomMaterials)
};

struct CatalogData {
    int ID = 0;
    std::string SkinName;
    std::string Address; ///< of the `SkinData`

    FIELDS(ID, SkinName, Address)
};

/// All skins of a skeleton that have materials of their own.
class Catalog : public SettingsAsset {
public:
    static constexpr int unlisted = -1;

    const std::vector<CatalogData>& Data() const { return data; }
    void SetData(std::vector<CatalogData> to) { data = std::move(to); }
    /// The id of the first entry whose name holds this one, or `unlisted`.
    int FindSkinID(std::string_view skinName) const;

private:
    std::vector<CatalogData> data;
    FIELDS(data)
};

} // namespace Game::Scripts::CharactersModule
