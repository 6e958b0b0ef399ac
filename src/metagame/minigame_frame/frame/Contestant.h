#pragma once

#include "characters/dolls/Character.h"
#include "characters/looks/StandingPose.h"

namespace Game::MiniGames {

/// A doll who takes part in a game: who she is, and how she looks.
///
///     Contestant::Player().Dress(*doll);
///     Contestant::Master(Contestant::OpponentFrom(enemies), StandingPose::Front).Dress(*rival);
struct Contestant {
    using Character = Scripts::CharactersModule::Character;
    using StandingPose = Scripts::CharactersModule::StandingPose;

    Character character = Character::Avatar;
    std::shared_ptr<Scripts::CharactersModule::CharacterSkin> skin; ///< a copy: the club's doll keeps hers

    /// She who came from the club. When nobody did, a doll in the looks that were handed over last.
    static Contestant Player(StandingPose pose = StandingPose::ThreeQuarters);
    static Contestant Master(Character master, StandingPose pose = StandingPose::ThreeQuarters);
    /// The first of them, or the last when the first is the player's own doll. Throws when there is none.
    static Character OpponentFrom(const std::vector<Character>& candidates);

    /// For name plates and score lists.
    std::string Name() const;
    /// `doll` is like the template "MiniGame/Doll", in the world or in the UI. Her moves start anew.
    /// `extra` are things in her hand, or a costume.
    void Dress(Object& doll, const std::vector<std::string>& extra = {}) const;
};

} // namespace Game::MiniGames
