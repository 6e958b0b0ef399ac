#pragma once

#include "metagame/minigame_frame/frame/Contestant.h"

namespace Map {

/// A master doll before her club, who shows what is done in it: the "animation" of her skeleton.
class ClubVisitor : public Component {
protected:
    void OnCreated() override;

private:
    using Contestant = Game::MiniGames::Contestant;

    Contestant::Character character = Contestant::Character::Mira;
    Contestant::StandingPose pose = Contestant::StandingPose::ThreeQuarters;
    std::vector<std::string> holds; ///< skins
    FIELDS(character, pose, holds)
};

} // namespace Map
