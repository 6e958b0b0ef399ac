#pragma once

#include "location/core/doll/PersonageController.h"

namespace Location {

/// Brings dolls into the club. A doll who was here before is used again, wherever she is, so there is never a
/// second one of her.
class ModifiedCharactersFactory : public Component {
public:
    static inline Event<PersonageController&> OnCharacterCreated; ///< she stands in the club, free
    static inline Event<PersonageController&> OnCharacterRemoved; ///< she went back into the panel

    /// `skinID`: which of the player's dolls; of no meaning for masters.
    Ref<PersonageController> CreateCharacter(Character character, int skinID, Vec3 position);

    /// Those who are in the club now, in the order in which they first came.
    std::vector<Ref<PersonageController>> ActiveDollsInLocation() const;
    /// None when she is not in the club.
    Ref<PersonageController> GetActiveDollInLocation(Character character, int skinID) const;

    /// Whether she is the one. Ids are only of meaning among those that the player made.
    static bool Is(const PersonageController& doll, Character character, int skinID) {
        return doll.characterType == character && (!doll.IsAvatar() || doll.GetSkinIndex() == skinID);
    }

protected:
    void OnCreated() override;

private:
    Ref<PersonageController> FindDollOrNull(Character character, int skinID) const;
    CharacterConfig ConfigFor(Character character, int skinID) const;

    std::vector<Ref<PersonageController>> Characters;
    Ref<PersonageController> characterPrefab;
    Ref<Object> parent;
    FIELDS(characterPrefab, parent)
};

} // namespace Location
