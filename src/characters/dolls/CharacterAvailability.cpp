/*
 * Remembers unlocked dolls as saved keys, one for each doll. Only the presence of the key counts,
 * not its value.
 */
#include "characters/dolls/CharacterAvailability.h"

#include "engine/device/Preferences.h"

namespace Game::Scripts::CharactersModule {

namespace Preferences = Engine::Preferences;

// Mira gives "CharacterAvailability_Mira"; if her enum name changed, the old key would no longer
// be found and she would be locked again.
static std::string Key(Character character) {
    return Text(CharacterAvailability::SAVE_KEY_PREFIX, Engine::EnumName(character));
}

bool CharacterAvailability::IsCharacterUnlocked(Character character) {
    return Preferences::Has(Key(character));
}

void CharacterAvailability::MarkIsCharacterUnlocked(Character character) {
    Preferences::SetInt(Key(character), 1);
    Preferences::Flush();
}

} // namespace Game::Scripts::CharactersModule
