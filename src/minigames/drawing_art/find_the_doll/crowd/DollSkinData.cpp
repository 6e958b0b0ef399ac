#include "minigames/drawing_art/find_the_doll/crowd/DollSkinData.h"

#include "characters/creator/GetRandomName.h"

namespace ArtClub::FindTheDoll {

SETTINGS(DollSkinData, SettingsAsset)

Looks DollSkinData::GetCharacterSkin(int id) const {
    const std::string& name = Game::Scripts::CharactersModule::GetRandomName::GetName();
    return std::make_shared<CharacterSkin>(id, name, GetRandomDollSkins(id));
}

std::vector<SkinSlot> DollSkinData::GetRandomDollSkins(int id) const {
    std::vector<SkinSlot> worn;
    for (const SlotItem& row : slotItems) {
        if (row.Slot == Slot::Body) continue; // comes with the head
        if (!row.NeedSlot)
            worn.emplace_back(row.Slot);
        else if (row.Slot == Slot::Hair)
            worn.push_back(GetSkinByIndex(Slot::Hair, id));
        else if (row.Slot == Slot::Head)
            std::ranges::copy(GetHeadAndBody(), std::back_inserter(worn));
        else
            worn.push_back(GetRandomSkin(row.Slot));
    }
    return worn;
}

SkinSlot DollSkinData::GetRandomSkin(Slot slot) const { return GetSkinByIndex(slot, RandomIndex(slot)); }

SkinSlot DollSkinData::GetSkinByIndex(Slot slot, int index) const {
    return SkinSlot(slot, SkinsOf(slot).at(size_t(index)));
}

std::array<SkinSlot, 2> DollSkinData::GetHeadAndBody() const {
    const int tone = RandomIndex(Slot::Head);
    return {GetSkinByIndex(Slot::Head, tone), GetSkinByIndex(Slot::Body, tone)};
}

const std::vector<std::string>& DollSkinData::SkinsOf(Slot slot) const {
    const auto row = std::ranges::find(slotItems, slot, &SlotItem::Slot);
    if (row == slotItems.end())
        throw std::out_of_range(Text("the crowd has no skins for the slot ", int(slot)));
    return row->Skins;
}

} // namespace ArtClub::FindTheDoll
