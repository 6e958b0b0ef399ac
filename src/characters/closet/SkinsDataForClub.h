#pragma once

#include "characters/closet/SkinItemButton.h"

namespace Game::Scripts::CharactersModule {

struct DefaultDollSkin {
    ::ItemType ItemType{};
    std::string Skin;

    FIELDS(ItemType, Skin)
};

/// Things to wear for clubs that have none of their own of a kind.
class DefaulfSkins : public SettingsAsset {
public:
    std::vector<FittingScene::SkinItem> Skinvariants;
    FIELDS(Skinvariants)
};

/// What a club has for new dolls: the first clothes, in the order in which they are put on, and all that can
/// be chosen. The bake makes it of content/dolls, see there.
class SkinsDataForClub : public SettingsAsset {
public:
    ::LocationType LocationType{};
    std::vector<CharactersModule::DefaultDollSkin> DefaultDollSkin;

    const std::vector<FittingScene::SkinItem>& Variants() const { return variants; }
    /// Adds the kinds that it lacks out of `_defaulfSkins`, at the end. For whoever prepares a club.
    void SetDefaultSkins();

private:
    std::vector<FittingScene::SkinItem> variants;
    Ref<DefaulfSkins> defaulfSkins; ///< may be none
    FIELDS(LocationType, DefaultDollSkin, defaulfSkins, variants)
};

class LocationSkinSetter : public SettingsAsset {
public:
    /// None for what is no club.
    Ref<SkinsDataForClub> GetSkinsDataForClubByLocation(LocationType locationType) const;

private:
    std::vector<Ref<SkinsDataForClub>> clubs;
    FIELDS(clubs)
};

} // namespace Game::Scripts::CharactersModule
