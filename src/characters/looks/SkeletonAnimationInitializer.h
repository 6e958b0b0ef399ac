#pragma once

#include "characters/dolls/Character.h"
#include "engine/skeleton/SkeletonPlayer.h"

namespace Game::Scripts::CharactersModule {

void HideShadow(Engine::Skeleton& doll);

/// Gives the skeleton on its object, in the world or in the UI, the body of a doll. Do that before dressing
/// her.
class SkeletonAnimationInitializer : public Component {
public:
    /// Starts the skeleton anew.
    void Initialize(CharactersModule::Character character);
    /// The last one; `NONE` before.
    CharactersModule::Character Character() const { return character; }

private:
    bool hidesShadow = false;
    CharactersModule::Character character = CharactersModule::Character::NONE;
    FIELDS(hidesShadow)
};

} // namespace Game::Scripts::CharactersModule
