#pragma once

/// The keys under which the lessons on the way into the clubs are remembered, as scenes and templates have
/// them.
namespace Location::ClubLessons {

constexpr const char* choosingAClub = "MapTutorial";
constexpr const char* makingADoll = "SpotClubLocationTutorial";
constexpr const char* playingWithHer = "SetDollInLocationTutorial";
constexpr const char* dressingHer = "FirstDressTutorial";            ///< until she has bought something
constexpr const char* goingToDressHer = "WayToFirstDressTutorial";   ///< from the bowling hall
constexpr const char* playingInSportClub = "FirstSportGameTutorial"; ///< of her own choice
constexpr const char* inWaterClub = "WaterClubLocationTutorial";
constexpr const char* playingInWaterClub = "FirstWaterGameTutorial";
constexpr const char* pullingHerOut = "NewDollTutorial"; ///< in any club, after a new doll

constexpr const char* all[] = {choosingAClub,      makingADoll,     playingWithHer,
                               dressingHer,        goingToDressHer, inWaterClub,
                               playingInWaterClub, pullingHerOut,   playingInSportClub};

} // namespace Location::ClubLessons
