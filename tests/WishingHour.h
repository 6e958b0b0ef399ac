#pragma once

#include "WholeClub.h"

// Do wishes run dry while a child plays on and on? Here she does for 20 minutes, at 20 frames a second.
// FOURCLUBS_SECONDS, FOURCLUBS_RATE and FOURCLUBS_SEED play longer, smoother and differently.

namespace Location {

enum class Care {
    Fulfils,    ///< each wish that she sees, and brings who waits at a place what she lacks
    HandsThings ///< gives a doll the thing of what she wishes for, and never carries her
};

/// A child looks after so many dolls.
struct Afternoon {
    LocationType club;
    int dolls;
    Recipes fulfil;
    Care care = Care::Fulfils;
};
/// For the names of tests.
std::string NameOf(const Afternoon& afternoon);
inline void PrintTo(const Afternoon& afternoon, std::ostream* out) { *out << NameOf(afternoon); }

/// In each ten minutes there are two new wishes for each doll or more. Those that are fulfilled pay, and none
/// pays twice.
void ExpectWishesNeverRunDry(const Afternoon& afternoon);

/// A doll alone, before a child who only watches: three minutes in which she is free are never without a
/// wish.
void ExpectADollAloneWishesOn(LocationType club, int seed);

} // namespace Location
