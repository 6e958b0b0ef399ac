#pragma once

/// The keys under which the clubs' lessons are remembered, as their templates have them.
namespace Location::ClubLessons {

constexpr const char* makingADoll = "SpotClubLocationTutorial";
constexpr const char* playingWithHer = "SetDollInLocationTutorial";
constexpr const char* inWaterClub = "WaterClubLocationTutorial";

} // namespace Location::ClubLessons
