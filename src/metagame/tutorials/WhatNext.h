#pragma once

#include "location/core/panel/CharactersUI.h"
#include "metagame/tutorials/Errands.h"
#include "metagame/tutorials/HandWay.h"
#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

/// For a child who does nothing in a club: there is always a next step. If she sees no doll, a `DollHint`
/// leads to one. Then an `EntranceInvitation` comes first. Else the hand comes now and then: a club's game
/// that somebody has begun is finished before it shows a wish, or the way into the next mini-game, after each
/// to one of its neighbours, and once she has been to all, the way out. It stands below the club's
/// `CharactersUI`.
class WhatNext : public Component {
public:
    FIELDS(Engine::As(invited.hint, "toEntrance"), Engine::As(play.hint, "toPlay"), from, to, dollsButton,
           wayOut)

    bool isBattleOn = false; ///< on the club's own floor: it shows by itself what comes next

    /// Lessons, the avatar creator, an entrance's play button and a thing that a finger holds come first.
    bool IsBusy() const;

protected:
    void OnStarted() override;

private:
    /// A hint for who sees a doll. All times in seconds.
    struct Turn {
        float rest;      ///< after it has gone by itself: others have their turn
        float pause = 0; ///< after she has done something; each doubles the last, unless she follows the hand
        Ref<IdleHint> hint = {};
        double nextTime = 0; ///< not before that, unless she follows the hand
        double lookTime = 0; ///< nothing has been found; not before that either
        double seenTime = 0; ///< when it was there last

        // what it shows, or has shown last
        std::optional<Errand> errand = {}; ///< none: only where the next game is, or who could play it
        HandWay way = {};
        double endTime = 0;
    };

    /// In each frame in which nobody has touched anything for a while.
    IdleHint::Move Lead(Turn& turn, bool (WhatNext::*find)());
    static bool IsDue(const Turn& turn);
    bool IsOver(const Turn& turn) const;
    void Aim(const HandWay& way);
    /// She has gone on, to a talk, say: the hand does the same from there. False: it can't.
    bool GoAfter(Turn& turn);

    // What comes next. False: nothing that a finger could do now.
    bool FindInvited();
    bool FindWhatToPlay();
    bool FindNextGame();
    /// If nobody who could be led there has come into view for a while.
    bool FindWhoPlays(const std::vector<Errand>& errands);
    /// The first of them that can be done in this way.
    static bool Take(Turn& turn, const std::vector<Errand>& errands, decltype(HandWay::InView) find);
    /// Only the view is to go on by so many units.
    bool TakePull(float length);
    bool IsAwaited(const Errand& errand) const;

    /// The picture rests again: if she has pulled it as shown, she is led on at once.
    void OnPulled();
    /// If the hand has brought her a life buoy, it goes on at once.
    void OnGiven(ActivityType kind, Location::PersonageController& doll);

    static constexpr float firstPause = 5;
    Turn invited{.rest = 15}, play{.rest = 10, .pause = firstPause};
    Ref<Transform> from, to; ///< where the hand leads her
    Ref<Object> dollsButton, wayOut;
    bool isOnWay = false; ///< she has just followed the hand towards the next mini-game

    Ref<Characters_UI::Scripts::CharactersUI> ui;
};

} // namespace Game::Tutorial
