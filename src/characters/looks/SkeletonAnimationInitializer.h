#pragma once

#include "characters/dolls/Character.h"
#include "engine/skeleton/SkeletonPlayer.h"

namespace Game::Scripts::CharactersModule {

void HideShadow(Engine::Skeleton& doll);

/// What has to be done to a skeleton each time it has got a new body.
class SkeletonPostInitializer : public Component {
public:
    virtual void Initialize() = 0;
};

/// For a doll who stands on nothing, as on a card.
class ShadowDisabler : public SkeletonPostInitializer {
public:
    void Initialize() override;

private:
    /// For dolls that the player made: the first slot that is hidden, and the first that is seen again. Not
    /// said: as for masters.
    std::vector<std::string> avatarParts;
    FIELDS(avatarParts)
};

/// Gives the skeleton on its object, in the world or in the UI, the body of a doll. Do that before dressing
/// her.
class SkeletonAnimationInitializer : public Component {
public:
    /// Starts the skeleton anew.
    void Initialize(CharactersModule::Character character);
    /// The last one; `NONE` before.
    CharactersModule::Character Character() const { return character; }

private:
    std::vector<Ref<SkeletonPostInitializer>> postInitializers; ///< in this order
    CharactersModule::Character character = CharactersModule::Character::NONE;
    FIELDS(postInitializers)
};

} // namespace Game::Scripts::CharactersModule
