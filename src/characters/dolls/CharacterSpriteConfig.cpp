#include "characters/dolls/CharacterSpriteConfig.h"

namespace Game::Scripts::CharactersModule {

SETTINGS(CharacterSpriteConfig, SettingsAsset)

} // namespace Game::Scripts::CharactersModule
