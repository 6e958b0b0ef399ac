#pragma once

#include <cstdint>

namespace KOZ {

/// The game's scenes; a value's name is the scene's name. Saved data holds the numbers.
enum class Scenes : std::int32_t {
    None = 0, ///< the empty scene between two others
    MainMenu = 1,
    RateMeScene = 2,
    NewAdsDemo = 4,
    RurerEdarLocation = 5,
    Scrapbooking = 6,
    DJGame = 7,
    Map = 8,
    SportClubLocation = 9,
    WaterClubLocation = 10,
    DrawClubLocation = 11,
    Tennis = 12,
    Bowling = 13,
    FindTheDoll = 14,
    MusicVideo = 15,
    ColorsInOrder = 16,
    RurerEdar_ConnectPair = 17,
    Hoops = 18,
    IceCreamCreation = 19,
    MixColors = 21,
    NumbersPainting = 22,
    Soccer = 24,
    WaterGun = 25,
    FreePainting = 26,
    NumbersPainting_SelectPicture = 27,
    Gymnastics = 29,
    WaterSlide = 30,
    FittingScene = 31,
    Drums = 32,
    Guitar = 33,
    Piano = 34,
    Volleyball = 35,
    Trumpet = 36,
    Loading = 37,
    DanceBattle = 38,
    StackJump = 39,
    Snake = 40,
    ColorsInOrder2 = 41,
    WaterColorSort = 42,
    ShopScene = 43,
};

} // namespace KOZ
