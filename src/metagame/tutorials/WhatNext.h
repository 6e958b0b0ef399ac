#pragma once

#include "location/core/panel/CharactersUI.h"
#include "location/core/scene/ModifiedCharactersFactory.h"
#include "metagame/tutorials/EntranceInvitation.h"
#include "metagame/tutorials/IdleHint.h"

namespace Game::Tutorial {

/// For a child who does nothing in a club. If she sees no doll, the hand leads to one: there is always a next
/// step. Who only taps a doll in the panel is shown how to pull her out. Then an `EntranceInvitation` comes
/// first. Else it shows now and then where a doll wants to play with what she holds, what one lacks who waits
/// where something is played, how a wish is fulfilled that she sees, a way into a game, or to where one is:
/// after each game to one of its neighbours.
/// It stands below the club's `CharactersUI`.
class WhatNext : public Component {
public:
    FIELDS(toDoll, Engine::As(invited.hint, "toEntrance"), Engine::As(play.hint, "toPlay"), from, to,
           dollsButton, newDoll, portrait)

    bool isGameOn = false; ///< on the club's own floor: it shows by itself what comes next

protected:
    void OnStarted() override;

private:
    using Move = IdleHint::Move;
    using Doll = Location::PersonageController;
    using Card = Characters_UI::Scripts::CharacterContainer;

    /// A hint for who sees a doll. All times in seconds.
    struct Turn {
        float rest;      ///< after it has gone by itself: others have their turn
        float pause = 0; ///< after she has done something; each doubles the last, unless she follows the hand
        Ref<IdleHint> hint = {};
        double nextTime = 0, seenTime = 0; ///< when it was there last

        Move shown = {};
        std::function<bool()> isOver = {}; ///< that can't be done any more
        Ref<Doll> doll = {}; ///< whom the hand leads, or who gets something; she stays where she is
        double endTime = 0;
    };

    /// She can be pulled out; the hand comes if that doesn't happen in `patience` seconds.
    void Await(Card& card, float patience);
    void Insist();
    Move LeadToDoll();
    Move LeadOutOfPanel();
    /// In each frame in which nobody has touched anything for a while.
    Move Lead(Turn& turn, bool (WhatNext::*find)(Turn&));
    /// Lessons, the avatar creator, an entrance's play button and a thing that a finger holds come first.
    bool IsBusy() const;

    /// The picture rests again: if she has pulled it as shown, she is led on at once.
    void OnPulled();

    /// One of the ways to show that something is to be carried to a place. False when a finger can't do that
    /// now.
    using Way = bool (WhatNext::*)(Turn&, const Location::Activity& carried,
                                   const Location::ActivityTaker& place, const char* line);

    // each tells its turn what there is to do, until when, and who waits meanwhile
    bool ShowInvited(Turn& turn);
    bool ShowWhatToPlay(Turn& turn);
    /// Who has what it is played with only has to be carried there.
    bool ShowWishedGame(Turn& turn, Way lead);
    /// Free things come first, then those that other dolls hold.
    bool ShowMissingThing(Turn& turn, Way lead);
    /// For a ride she first gets a life buoy.
    bool ShowWish(Turn& turn);
    /// If the hand has brought her the buoy, it goes on at once.
    void OnGiven(ActivityType kind, Doll& doll);
    bool ShowGame(Turn& turn);
    bool ShowEntrance(Turn& turn, const Location::EntryPointController& entrance, bool isForAll,
                      const char* line);
    /// When it can't be seen: how the picture is pulled on to it.
    bool ShowWayToGame(Turn& turn);
    bool ShowPull(Turn& turn, float length);
    /// Both are well in view.
    bool Show(Turn& turn, const Location::Activity& carried, const Location::ActivityTaker& place,
              const char* line);
    /// One of them isn't: brings it there, or shows at least in which direction it goes.
    bool ShowWay(Turn& turn, const Location::Activity& carried, const Location::ActivityTaker& place,
                 const char* line);
    bool ShowCarrying(Turn& turn, const Location::Activity& carried, const Location::ActivityTaker& place,
                      const char* line);
    std::vector<Ref<Doll>> DollsInView(bool (*isWanted)(const Doll&)) const;

    Ref<IdleHint> toDoll;
    Turn invited{.rest = 15}, play{.rest = 10, .pause = 5};
    Ref<Transform> from, to;          ///< where the hand leads her, when she sees a doll
    Ref<Object> dollsButton, newDoll; ///< of the panel
    Ref<Object> portrait;             ///< its tap brings a doll into view

    Ref<Characters_UI::Scripts::CharactersUI> ui;
    Ref<Location::ModifiedCharactersFactory> dolls;
    Ref<Card> wanted; ///< who should have come out

    float pulledFrom = 0, pull = 0; ///< x of the view when a pull was shown, and how far that leads; units
    bool isFollowing = false;       ///< that was the first that she did then
    bool isToGame = false;          ///< the pull
    bool isOnWay = false;           ///< she follows the hand to a game
};

} // namespace Game::Tutorial
