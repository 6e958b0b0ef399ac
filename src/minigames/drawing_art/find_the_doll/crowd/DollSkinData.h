#pragma once

#include "foundation/records/CharacterSkin.h"

namespace ArtClub::FindTheDoll {

using Game::Scripts::CharactersModule::CharacterSkin;
using Game::Scripts::CharactersModule::SkinSlot;
using Game::Scripts::CharactersModule::Slot;

/// A doll's looks, or those of her head alone. The ID is her number in the crowd.
using Looks = std::shared_ptr<CharacterSkin>;

/// What may be worn in one slot.
struct SlotItem {
    bool NeedSlot = true; ///< false: it stays empty
    FindTheDoll::Slot Slot{};
    std::vector<std::string> Skins;
    FIELDS(NeedSlot, Slot, Skins)
};

/// What the crowd is dressed from. Each doll has the hair of her number, so there must be enough for all;
/// each head goes with the body at the same place of its row. All else is chance.
class DollSkinData : public SettingsAsset {
public:
    Looks GetCharacterSkin(int id) const;
    std::vector<SkinSlot> GetRandomDollSkins(int id) const;
    SkinSlot GetRandomSkin(Slot slot) const;
    SkinSlot GetSkinByIndex(Slot slot, int index) const;
    SkinSlot HeadSkin(Slot slot, int index) const { return GetSkinByIndex(slot, index); }
    std::array<SkinSlot, 2> GetHeadAndBody() const;

    std::vector<SlotItem> slotItems;
    FIELDS(slotItems)

private:
    /// Throws when there is no such row.
    const std::vector<std::string>& SkinsOf(Slot slot) const;
    int RandomIndex(Slot slot) const { return Random::Int(0, int(SkinsOf(slot).size())); }
};

} // namespace ArtClub::FindTheDoll
