#pragma once

#include "characters/closet/SkinItemButton.h"
#include "foundation/records/CharacterSkin.h"

namespace FittingScene {

/// In that club, a doll who comes in a certain skin is not offered certain things.
struct UnsuitableSkin {
    ::LocationType LocationType{};
    std::string SkinName;
    std::vector<std::string> Unsuitable;

    FIELDS(LocationType, SkinName, Unsuitable)
};

/// What does not go together: content/settings/Characters/UnsuitableSkins.json.
class UnsuitableSkinData : public SettingsAsset {
public:
    /// The offer for this doll. A name of a rule may hold several skins.
    std::vector<SkinItem> Instantiate(std::vector<SkinItem> offer, LocationType club,
                                      const Game::Scripts::CharactersModule::CharacterSkin& doll) const;

private:
    std::vector<UnsuitableSkin> unsuitableSkins;
    FIELDS(unsuitableSkins)
};

} // namespace FittingScene
