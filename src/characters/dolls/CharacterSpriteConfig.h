#pragma once

#include "characters/dolls/Character.h"
#include "engine/draw/Sprite.h"

namespace Game::Scripts::CharactersModule {

/// A picture that stands for a doll.
class CharacterSpriteConfig : public SettingsAsset {
public:
    CharactersModule::Character Character = CharactersModule::Character::Avatar;
    Ref<Engine::Sprite> Sprite;

    FIELDS(Character, Sprite)
};

} // namespace Game::Scripts::CharactersModule
