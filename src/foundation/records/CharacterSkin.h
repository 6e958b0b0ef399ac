#pragma once

#include "engine/Engine.h"
#include "foundation/Kinds.h"

namespace Game::Scripts::CharactersModule {

/// What a doll wears in one slot: a skin of its skeleton, or "null" for nothing.
class SkinSlot {
public:
    SkinSlot() = default;
    explicit SkinSlot(CharactersModule::Slot slot, std::string skinName = "null")
        : SkinName(std::move(skinName)), slot(slot) {}

    std::string SkinName = "null";

    CharactersModule::Slot Slot() const { return slot; }

private:
    CharactersModule::Slot slot{};
    FIELDS(Engine::As(slot, "_slot"), SkinName)
};

/// How a doll looks, as it is saved and handed from scene to scene. Whoever holds the same record sees the
/// changes of the others; take a `Clone` to keep one.
class CharacterSkin {
public:
    CharacterSkin() = default;
    /// No slots: all there are, empty.
    CharacterSkin(int id, std::string name, std::vector<SkinSlot> skinSlots = {});

    int ID() const { return id; }
    const std::string& Name() const { return name; }
    void SetName(std::string newName) { name = std::move(newName); }
    std::vector<SkinSlot>& SkinSlots() { return skinSlots; }
    const std::vector<SkinSlot>& SkinSlots() const { return skinSlots; }

    /// "null" also when the record lacks the slot.
    const std::string& GetSkinNameInSlot(Slot slot) const;
    /// One for each slot, "null" included.
    std::vector<std::string> GetAllSkinNames() const;
    std::shared_ptr<CharacterSkin> Clone() const;

private:
    int id = 0;
    std::string name;
    std::vector<SkinSlot> skinSlots;
    FIELDS(Engine::As(id, "_id"), Engine::As(name, "_name"), Engine::As(skinSlots, "_skinSlots"))
};

} // namespace Game::Scripts::CharactersModule
