#pragma once

/// The keys under which the sport club's two lessons are remembered, as its template has them.
namespace Location::ClubLessons {

constexpr const char* makingADoll = "SpotClubLocationTutorial";
constexpr const char* playingWithHer = "SetDollInLocationTutorial";

} // namespace Location::ClubLessons
