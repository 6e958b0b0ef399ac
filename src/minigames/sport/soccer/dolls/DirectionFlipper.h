#pragma once

#include "characters/looks/Fliper.h"
#include "minigames/sport/soccer/Roles.h"

namespace Game::SportClub::Soccer::Scripts {

/// Turns the doll on its object to the left or right.
class DirectionFlipper : public Component {
public:
    using CharacterSkin = ::Game::Scripts::CharactersModule::CharacterSkin;

    void Initialize(std::shared_ptr<CharacterSkin> skin) { characterSkin = std::move(skin); }
    Direction GetDirection() const { return direction; }
    void SetDirection(Direction to);
    void Flip();

private:
    Direction direction = Direction::Left; ///< at first: as she is drawn
    Ref<::Game::Scripts::CharactersModule::Fliper> fliper;
    std::shared_ptr<CharacterSkin> characterSkin;
    FIELDS(direction, fliper)
};

} // namespace Game::SportClub::Soccer::Scripts
