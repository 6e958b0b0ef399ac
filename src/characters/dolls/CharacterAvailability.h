#pragma once

#include "characters/dolls/Character.h"

namespace Game::Scripts::CharactersModule {

/// Which of the dolls that come with the game may be played with already.
class CharacterAvailability {
public:
    static constexpr std::string_view SAVE_KEY_PREFIX = "CharacterAvailability_";

    static bool IsCharacterUnlocked(Character character);
    /// For good, and at once on the device.
    static void MarkIsCharacterUnlocked(Character character);
};

} // namespace Game::Scripts::CharactersModule
