#include "foundation/records/ScenesGetter.h"

#include <algorithm>
#include <iterator>

namespace Game::Scripts::Infrastructure {

using KOZ::Scenes;

namespace {

constexpr std::pair<LocationType, Scenes> clubs[] = {
    {LocationType::SPORT_CLUB, Scenes::SportClubLocation},
    {LocationType::DANCE_CLUB, Scenes::RurerEdarLocation},
    {LocationType::WATER_CLUB, Scenes::WaterClubLocation},
    {LocationType::DRAW_CLUB, Scenes::DrawClubLocation},
};

constexpr std::pair<CabinetType, Scenes> entrances[] = {
    {CabinetType::BOWLING, Scenes::Bowling},
    {CabinetType::TENNIS, Scenes::Tennis},
    {CabinetType::HOOPS, Scenes::Hoops},
    {CabinetType::TRAMPOLINE, Scenes::StackJump},
    {CabinetType::GYMNASTICS, Scenes::Gymnastics},
    {CabinetType::FOOTBALL, Scenes::Soccer},
    {CabinetType::FITTING, Scenes::FittingScene},
    {CabinetType::WATER_SLIDE, Scenes::WaterSlide},
    {CabinetType::WATER_GUN, Scenes::WaterGun},
    {CabinetType::SNAKE, Scenes::Snake},
    {CabinetType::ICE_CREAM, Scenes::IceCreamCreation},
    {CabinetType::VOLLEYBALL, Scenes::Volleyball},
    {CabinetType::FIND_DOLL, Scenes::FindTheDoll},
    {CabinetType::DIGITAL_ART, Scenes::NumbersPainting_SelectPicture},
    {CabinetType::PAINT_STUDIO, Scenes::FreePainting},
    {CabinetType::COLOR_MIX, Scenes::MixColors},
    {CabinetType::COLOR_PUZZLE, Scenes::WaterColorSort},
    {CabinetType::SCRAP_BOOKING, Scenes::Scrapbooking},
    {CabinetType::DANCE_BATTLE, Scenes::DanceBattle},
    {CabinetType::DJ, Scenes::DJGame},
    {CabinetType::DOUBLE_FEATURE, Scenes::MusicVideo},
    {CabinetType::DUOZ, Scenes::RurerEdar_ConnectPair},
    {CabinetType::ROCK_STAR, Scenes::Piano},
    {CabinetType::DRESSING, Scenes::FittingScene},
    {CabinetType::COLOR_PUZZLE2, Scenes::ColorsInOrder2},
};

/// The row with that value on one of its sides; none: nullptr.
template <class Table, class Side, class T> auto Find(const Table& table, Side side, T value) {
    auto row = std::ranges::find(table, value, side);
    return row == std::end(table) ? nullptr : &*row;
}

auto ClubOf(Scenes scene) { return Find(clubs, &std::pair<LocationType, Scenes>::second, scene); }
auto SceneOf(LocationType club) { return Find(clubs, &std::pair<LocationType, Scenes>::first, club); }
auto SceneOf(CabinetType entrance) {
    return Find(entrances, &std::pair<CabinetType, Scenes>::first, entrance);
}

} // namespace

bool ScenesGetter::IsHasSceneByLocation(LocationType club) { return SceneOf(club); }
bool ScenesGetter::IsHasLocationByScene(Scenes scene) { return ClubOf(scene); }
bool ScenesGetter::IsHasSceneByCabinet(CabinetType entrance) { return SceneOf(entrance); }

Scenes ScenesGetter::GetSceneByLocation(LocationType club) {
    auto row = SceneOf(club);
    return row ? row->second : Scenes::MainMenu;
}

LocationType ScenesGetter::GetLocationByScene(Scenes scene) {
    auto row = ClubOf(scene);
    return row ? row->first : LocationType::SPORT_CLUB;
}

Scenes ScenesGetter::GetSceneByCabinet(CabinetType entrance) {
    auto row = SceneOf(entrance);
    return row ? row->second : Scenes::MainMenu;
}

} // namespace Game::Scripts::Infrastructure
