#pragma once

#include "characters/looks/Catalog.h"

namespace Game::Scripts::CharactersModule {

/// Lends out the skins of a catalogue with their materials.
class ISkinProvider {
public:
    virtual ~ISkinProvider() = default;

    virtual const CharactersModule::Catalog& Catalog() const = 0;
    /// For an id of its catalogue; none when it can't be had.
    virtual Ref<SkinData> GetSkin(int id) = 0;
    /// Once for each `GetSkin`. What was not lent out is passed over.
    virtual void ReleaseSkin(int id) = 0;
};

/// Out of the game's content, by the addresses in the catalogue. What comes back leaves the store.
class ResourcesSkinDataProvider : public ISkinProvider {
public:
    explicit ResourcesSkinDataProvider(Ref<CharactersModule::Catalog> catalog)
        : catalog(std::move(catalog)) {}

    const CharactersModule::Catalog& Catalog() const override;
    /// An id that is not listed throws; an address without a file is logged.
    Ref<SkinData> GetSkin(int id) override;
    void ReleaseSkin(int id) override;

private:
    Ref<CharactersModule::Catalog> catalog; ///< none lists nothing
    std::vector<Ref<SkinData>> loadedSkinDatas;
};

/// Has nothing to lend: all skins are worn in the skeleton's own materials.
class KeyedSkinDataProvider : public ISkinProvider {
public:
    const CharactersModule::Catalog& Catalog() const override;
    Ref<SkinData> GetSkin(int) override { return nullptr; }
    void ReleaseSkin(int) override {}
};

} // namespace Game::Scripts::CharactersModule
