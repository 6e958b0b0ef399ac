#pragma once

#include "characters/dolls/Character.h"
#include "engine/skeleton/UiSkeleton.h"
#include "foundation/records/CharacterSkin.h"

namespace Game::Scripts::CharactersModule {

/// A doll's portrait: her head, as large as its own rectangle allows.
class ChangeAvatarVisualComponent : public Component {
public:
    /// A master is known by her name; `skin` is for dolls that the player made, and may be none.
    void SetParams(Character type, std::shared_ptr<const CharacterSkin> skin);
    /// Nobody.
    void DefaultVisual();

private:
    Ref<Engine::UiSkeleton> skeletonGraphic; ///< right below
    bool showsAccessories = false;           ///< hat, glasses and earrings; a master always has hers
    FIELDS(skeletonGraphic, showsAccessories)
};

} // namespace Game::Scripts::CharactersModule
