#pragma once

#include "location/core/scene/ModifiedCharactersFactory.h"

#include <map>

namespace Location {

/// Dolls who wait in a club when the player comes there for the first time after its lesson. They are the
/// player's own from then on.
class CharactersCreatorOnFirstLaunch : public Component {
public:
    static constexpr std::string_view CHARACTER_CREATED_KEY =
        "Characters_first_time_creator"; ///< and the scene's name

    struct CharacterAndSpawnPointMap {
        std::string name;
        std::map<std::string, std::string> wears; ///< a skin for each `ItemType`
        Ref<Transform> SpawnPoint;
        FIELDS(name, wears, SpawnPoint)
    };

    /// Takes them into the club's list, under ids that nobody has.
    void Initialize();
    void CreateCharacters();

private:
    std::string tutorialKey = "WaterClubLocationTutorial"; ///< is there once the lesson is over
    Ref<ModifiedCharactersFactory> modifiedCharactersFactory;
    std::vector<CharacterAndSpawnPointMap> characterAndSpawnPointMapping;
    std::vector<int> newIds;
    FIELDS(tutorialKey, modifiedCharactersFactory, characterAndSpawnPointMapping)
};

} // namespace Location
