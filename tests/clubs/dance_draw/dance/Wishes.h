/*
 * Turns the view to halfway between a doll and the goal of her wish, then grants the wish by
 * handing over, by carrying or directly.
 */
#pragma once

#include "WholeClub.h"

namespace Location::RurerEdar {

inline void Fulfil(Wisher& her) {
    her.club.LookAt((her.goal.transform->Position() + her.ana.transform->Position()) / 2);
    if (her.wish == WishType::WANT_HEADPHONES) her.Give(ActivityType::HEADPHONES);
    if (her.wish == WishType::GIVE_INTERVIEWS) her.Give(ActivityType::MICROPHONE);
    if (her.wish != WishType::NEW_OUTFIT) return her.Grant();
    her.club.Carry(her.goal, her.ana); // it goes back by itself
}

} // namespace Location::RurerEdar
