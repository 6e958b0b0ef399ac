#pragma once

#include "characters/dolls/Character.h"
#include "foundation/Kinds.h"
#include "foundation/records/CharacterSkin.h"

namespace Game::Scripts::CharactersModule {

/// Who went into a game or room, from where and through which entrance. Games dress their doll by it, and the
/// club finds her place again. It is filled by each entrance, and lives as long as the program.
class CharacterTransferInfo {
public:
    static CharactersModule::Character Character;
    static ::LocationType LocationType;
    static ::CabinetType CabinetType;
    static int AvatarID; ///< of a doll that the player made
    /// The doll's own record: take a `Clone` to change it.
    static std::shared_ptr<CharacterSkin> SkinVariant;

    /// Nobody; the looks stay.
    static void Reset();
    /// As if somebody had come from a club, for games that are opened by themselves. What is left empty
    /// follows from the rest: the entrance from a game's scene, the club from the entrance, and the doll is
    /// that club's first master. An avatar is the first that the player made there. Throws
    /// std::invalid_argument with a sentence for the user when nobody is called so.
    static void Preset(std::string_view character, std::string_view club, std::string_view entrance,
                       std::string_view scene = "");
};

} // namespace Game::Scripts::CharactersModule
