#pragma once

#include "engine/skeleton/SkeletonPlayer.h"
#include "foundation/records/CharacterSkin.h"

namespace Game::Scripts::CharactersModule {

/// A doll that faces right is drawn mirrored. What must not be, such as a letter on a shirt, has a picture of
/// its own for that, with "flip" in its name; this shows it.
class Fliper : public Component {
public:
    void Flip(const CharacterSkin& skin);
    void ResetFlip();

private:
    std::vector<int> flipped; // slots
};

} // namespace Game::Scripts::CharactersModule
