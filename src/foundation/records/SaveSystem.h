#pragma once

#include "foundation/records/Saves.h"

namespace Game::Scripts::SaveModule {

/// What each club remembers from one visit to the next. Loading gives a record of one's own, empty when
/// nothing was saved; saving puts it on the device at once.
///
///     auto dolls = SaveSystem::LocationCharactersSkinsSaveSystem::Load(club);
///     dolls.ReplaceOrAddSkin(doll);
///     SaveSystem::LocationCharactersSkinsSaveSystem::Save(dolls, club);
///
/// Without a club, the one whose scene is open is meant; elsewhere nothing is saved, and what is loaded is
/// empty.
class SaveSystem {
public:
    using Club = std::optional<LocationType>;
    /// None outside the clubs.
    static Club OpenClub();

    /// For the start of the game, before a club opens. Copies a sound store, at most once a day; after damage
    /// it looks for all dolls that can still be found.
    static void KeepSafe();

    /// The dolls that the player made for a club.
    class LocationCharactersSkinsSaveSystem {
    public:
        static constexpr std::string_view KEY_PREFIX = "LocationCharactersSkins_";

        static void Save(const CharactersSkinsSave& dolls, Club club = OpenClub());
        static CharactersSkinsSave Load(Club club = OpenClub());
        static void RemoveBySkinID(int id);
    };

    /// The dolls that stood in a club when it was left.
    class LocationOnSceneCharactersSkinsSaveSystem {
    public:
        static constexpr std::string_view KEY_PREFIX_AVATARS = "LocationOnSceneAvatarsSkins_";
        static constexpr std::string_view KEY_PREFIX_MASTERS = "LocationOnSceneMastersSkins_";

        static void SaveAvatars(const CharactersSkinsSave& dolls, Club club = OpenClub());
        static CharactersSkinsSave LoadAvatars(Club club = OpenClub());
        static void SaveMasters(const MastersSkinsSave& dolls, Club club = OpenClub());
        static MastersSkinsSave LoadMasters(Club club = OpenClub());
    };

    /// The outfits on the shelves and mannequins of a club.
    class ActivitiesDataSaveSystem {
    public:
        static constexpr std::string_view KEY_PREFIX = "ActivitiesData_";

        static void SaveData(const ActivitiesSave& outfits, Club club = OpenClub());
        static ActivitiesSave LoadData(Club club = OpenClub());
    };

    /// The outfits that were won in a club, and that no doll wears and no shelf holds yet.
    class FloatingOutfitsSaveSystem {
    public:
        static constexpr std::string_view KEY_PREFIX = "FloatingOutfits_";

        static void Save(const FloatingOutfitsSave& outfits, Club club = OpenClub());
        static FloatingOutfitsSave Load(Club club = OpenClub());
    };
};

} // namespace Game::Scripts::SaveModule
