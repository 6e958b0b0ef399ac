#pragma once

#include "location/core/ActivityTaker.h"

namespace Game::Tutorial {

/// How a hand shows in a club that something is to be carried to a place, or that the view is to be pulled
/// on: from one point of the world to another. It is asked for when the hand comes; none: a finger can't do
/// that now.
struct HandWay {
    using Activity = Location::Activity;
    using Place = Location::ActivityTaker;

    Vec3 from, to;
    float pull = 0;                   ///< units that the view goes on by it; 0: something is carried
    float view = 0;                   ///< x of its middle before that
    Ref<const Activity> carried = {}; ///< from there
    Ref<const Place> place = {};      ///< that takes it there; none: the view goes on towards it
    bool isAfloat = false;            ///< the river carries her on meanwhile

    /// Both are well in view.
    static std::optional<HandWay> InView(const Activity& carried, const Place& place);
    /// One of them isn't: pulls the view on until they are, or shows at least in which direction it goes.
    static std::optional<HandWay> FromAfar(const Activity& carried, const Place& place);
    /// The place is anywhere: at its edge, the view goes along with what is carried.
    static std::optional<HandWay> Along(const Activity& carried, const Place& place);
    /// Only a tap; out of view, the view is pulled on to there.
    static std::optional<HandWay> Tap(const Transform& button);
    /// The view goes on by so many units, or as many as one pull can.
    static std::optional<HandWay> Pull(float length);
    /// She has pulled the view as shown, or nearly.
    bool IsPulled() const;
    /// A finger that does the same wouldn't carry it there any more: she has gone, somebody stands before
    /// her, the place is taken, or the river has carried her on. The hand has to come after her.
    bool IsMissed() const;

    /// Units from there to the middle of the view.
    static float Away(const Component& place);
    /// In the picture, or just beside it.
    static bool IsNear(const Component& thing);
    /// The view stands still while something is carried from or to there, and all stays where the hand shows
    /// it.
    static bool IsInView(const Component& thing);
};

} // namespace Game::Tutorial
