/*
 * Answers questions about clubs, entrances and scenes from three constant tables, searched row by
 * row from the top. The small lookups return a pointer to a row or nullptr; the public methods
 * turn that into a field of the row, a default value or a plain yes or no. Going from a game to
 * its club takes two calls: `GetCabinetByScene`, then `GetLocationByCabinet`. For Guitar these
 * give ROCK_STAR and then DANCE_CLUB.
 */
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

struct Entrance {
    CabinetType cabinet;
    Scenes scene;
    LocationType club;
};
// Each cabinet has one row, but a scene may have several, and then the order decides: FittingScene
// stands under FITTING and DRESSING, and `GetCabinetByScene` answers FITTING because that row
// comes first.
constexpr Entrance entrances[] = {
    {CabinetType::BOWLING, Scenes::Bowling, LocationType::SPORT_CLUB},
    {CabinetType::TENNIS, Scenes::Tennis, LocationType::SPORT_CLUB},
    {CabinetType::HOOPS, Scenes::Hoops, LocationType::SPORT_CLUB},
    {CabinetType::TRAMPOLINE, Scenes::StackJump, LocationType::SPORT_CLUB},
    {CabinetType::GYMNASTICS, Scenes::Gymnastics, LocationType::SPORT_CLUB},
    {CabinetType::FOOTBALL, Scenes::Soccer, LocationType::SPORT_CLUB},
    {CabinetType::FITTING, Scenes::FittingScene, LocationType::SPORT_CLUB},
    {CabinetType::WATER_SLIDE, Scenes::WaterSlide, LocationType::WATER_CLUB},
    {CabinetType::WATER_GUN, Scenes::WaterGun, LocationType::WATER_CLUB},
    {CabinetType::SNAKE, Scenes::Snake, LocationType::WATER_CLUB},
    {CabinetType::ICE_CREAM, Scenes::IceCreamCreation, LocationType::WATER_CLUB},
    {CabinetType::VOLLEYBALL, Scenes::Volleyball, LocationType::WATER_CLUB},
    {CabinetType::FIND_DOLL, Scenes::FindTheDoll, LocationType::DRAW_CLUB},
    {CabinetType::DIGITAL_ART, Scenes::NumbersPainting_SelectPicture, LocationType::DRAW_CLUB},
    {CabinetType::PAINT_STUDIO, Scenes::FreePainting, LocationType::DRAW_CLUB},
    {CabinetType::COLOR_MIX, Scenes::MixColors, LocationType::DRAW_CLUB},
    {CabinetType::COLOR_PUZZLE, Scenes::WaterColorSort, LocationType::DRAW_CLUB},
    {CabinetType::SCRAP_BOOKING, Scenes::Scrapbooking, LocationType::DRAW_CLUB},
    {CabinetType::DANCE_BATTLE, Scenes::DanceBattle, LocationType::DANCE_CLUB},
    {CabinetType::DJ, Scenes::DJGame, LocationType::DANCE_CLUB},
    {CabinetType::DOUBLE_FEATURE, Scenes::MusicVideo, LocationType::DANCE_CLUB},
    {CabinetType::DUOZ, Scenes::RurerEdar_ConnectPair, LocationType::DANCE_CLUB},
    {CabinetType::ROCK_STAR, Scenes::Piano, LocationType::DANCE_CLUB},
    {CabinetType::DRESSING, Scenes::FittingScene, LocationType::DANCE_CLUB},
    {CabinetType::COLOR_PUZZLE2, Scenes::ColorsInOrder2, LocationType::DRAW_CLUB},
};

/// Games that no entrance opens directly, and the one behind which they lie.
constexpr std::pair<Scenes, CabinetType> furtherScenes[] = {
    {Scenes::Drums, CabinetType::ROCK_STAR},
    {Scenes::Guitar, CabinetType::ROCK_STAR},
    {Scenes::Trumpet, CabinetType::ROCK_STAR},
    {Scenes::NumbersPainting, CabinetType::DIGITAL_ART},
    {Scenes::ColorsInOrder, CabinetType::COLOR_PUZZLE2},
};

/// The row with that value on one of its sides; none: nullptr.
template <class Table, class Side, class T> auto Find(const Table& table, Side side, T value) {
    // `side` is a pointer to a member, which `find` uses as the projection, so one function can
    // search either column. The table comes by reference and lives as long as the program, so the
    // returned pointer stays valid.
    auto row = std::ranges::find(table, value, side);
    return row == std::end(table) ? nullptr : &*row;
}

auto ClubOf(Scenes scene) { return Find(clubs, &std::pair<LocationType, Scenes>::second, scene); }
auto SceneOf(LocationType club) { return Find(clubs, &std::pair<LocationType, Scenes>::first, club); }
auto SceneOf(CabinetType entrance) { return Find(entrances, &Entrance::cabinet, entrance); }

} // namespace

// The pointer to the row becomes true when there is one. These three tell a real answer from a
// default: `GetLocationByScene` gives SPORT_CLUB for SportClubLocation and also for Bowling, but
// `IsHasLocationByScene` is true for the first alone.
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
    return row ? row->scene : Scenes::MainMenu;
}

CabinetType ScenesGetter::GetCabinetByScene(Scenes scene) {
    // Direct entrances go first, then the games that lie behind another one. Piano is found here
    // as ROCK_STAR; Drums has no row of its own here and reaches ROCK_STAR through the second
    // table. MainMenu is in neither and gives NONE.
    if (auto row = Find(entrances, &Entrance::scene, scene)) return row->cabinet;
    auto row = Find(furtherScenes, &std::pair<Scenes, CabinetType>::first, scene);
    return row ? row->second : CabinetType::NONE;
}

LocationType ScenesGetter::GetLocationByCabinet(CabinetType entrance) {
    // The lookup yields the whole row, so the club can be read from it as well as the scene.
    auto row = SceneOf(entrance);
    return row ? row->club : LocationType::NONE;
}

} // namespace Game::Scripts::Infrastructure
