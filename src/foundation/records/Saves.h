#pragma once

#include "foundation/records/CharacterSkin.h"
#include "foundation/records/SharedRecord.h"

// What clubs remember, see SaveSystem. The names and the order of the fields are those of the saved texts.
namespace Game::Scripts::SaveModule {

using CharactersModule::CharacterSkin;

/// Dolls that players made.
class CharactersSkinsSave {
public:
    std::vector<std::shared_ptr<CharacterSkin>> CharactersSkins;

    /// An empty one of that id, which is not in the list, when there is none.
    std::shared_ptr<CharacterSkin> GetSkinByID(int id) const;
    /// Takes the place of the first with the same id. The list holds this record, not a copy.
    void ReplaceOrAddSkin(std::shared_ptr<CharacterSkin> skin);
    void RemoveSkinByID(int id);
    void RemoveAll() { CharactersSkins.clear(); }
    /// The lowest that no doll has.
    int GetFreeID() const;

    FIELDS(CharactersSkins)
};

/// Dolls that come with the game, by name.
class MastersSkinsSave {
public:
    std::vector<std::string> Masters;

    void ReplaceOrAddSkin(const std::string& name);
    void RemoveSkin(const std::string& name);
    void RemoveAll() { Masters.clear(); }

    FIELDS(Masters)
};

/// An outfit that lies on a place of the club.
class ActivityData {
public:
    ActivityData() = default;
    ActivityData(int takerIndex, std::string skin, ::ItemType itemType, ::TakerType takerType)
        : takerIndex(takerIndex), skin(std::move(skin)), itemType(itemType), takerType(takerType) {}

    int TakerIndex() const { return takerIndex; } ///< the place's number in its scene
    const std::string& Skin() const { return skin; }
    ::ItemType ItemType() const { return itemType; }
    ::TakerType TakerType() const { return takerType; }

private:
    int takerIndex = 0;
    std::string skin;
    ::ItemType itemType{};
    ::TakerType takerType{};
    FIELDS(takerIndex, skin, itemType, takerType)
};

class ActivitiesSave {
public:
    std::vector<std::shared_ptr<ActivityData>> ActivitiesData;

    /// Unless this very record is there already. Others for the same place stay.
    void ReplaceOrAddData(std::shared_ptr<ActivityData> data);
    /// The first with that skin.
    void RemoveBySkin(std::string_view skin);

    FIELDS(ActivitiesData)
};

/// An outfit that floats in a club until somebody takes it.
struct FloatingOutfit {
    std::string skin;
    ::ItemType itemType{};
    Vec2 position;

    FIELDS(skin, itemType, position)
};

struct FloatingOutfitsSave {
    std::vector<FloatingOutfit> Outfits;

    FIELDS(Outfits)
};

} // namespace Game::Scripts::SaveModule
