#pragma once

#include "foundation/Kinds.h"
#include "foundation/records/CharacterSkin.h"

namespace Game::Scripts::CharactersModule {

/// Writes a thing into the slot that is called like its kind. Throws for a kind without one.
void EquipSlot(CharacterSkin& skin, const std::string& itemSkin, ItemType itemType);

/// Puts on things of one kind in a way of its own.
class ItemTypeEquiper {
public:
    virtual ~ItemTypeEquiper() = default;

    virtual ::ItemType ItemType() const = 0;
    virtual void Equip(CharacterSkin& skin, const std::string& itemSkin) const = 0;
};

/// Takes a head, and finds the body of the same tone.
class SkinEquiper : public ItemTypeEquiper {
public:
    ::ItemType ItemType() const override { return ::ItemType::Skin; }
    void Equip(CharacterSkin& skin, const std::string& head) const override;
};

} // namespace Game::Scripts::CharactersModule
