#include "clubs/sport_water/water/slides/Chutes.h"

namespace Location::WaterClub {

using Mask = Engine::MaskInteraction;

constexpr auto sit = ActionsTypes::SIT_ON_FLOOR, lie = ActionsTypes::LIE_ON_FLOOR;
constexpr bool right = true, left = false;

// clang-format off
// Three times round: each turn is drawn before the one above it.
static const Chute lilacRight = {
    .name = "RightHill", .orderOnDeck = 1, .walk = 4, .start = {.order = 3, .move = sit}, .duration = 2,
    .waypoints = {{0, {.whirls = true, .order = 8, .facesRight = right}},
                  {1, {.whirls = true, .order = 10, .facesRight = left}},
                  {2, {.whirls = true, .order = 10, .facesRight = right}},
                  {3, {.whirls = true, .order = 14, .facesRight = left}},
                  {4, {.whirls = true, .facesRight = right}},
                  {5, {.whirls = true, .order = 17, .facesRight = left}},
                  {6, {.facesRight = left, .particle = 1}}},
    .landing = {.facesRight = right, .particle = 0}, .splashes = true};

static const Chute lilacLeft = {
    .name = "LeftHill", .fromMiddleFloor = true, .orderOnDeck = -2,
    .start = {.order = -2, .facesRight = left, .move = sit}, .duration = 1,
    .waypoints = {{0, {.whirls = true, .order = 8}},
                  {1, {.order = 10, .facesRight = right}},
                  {2, {.whirls = true, .facesRight = left}},
                  {3, {.order = 12, .particle = 1}}},
    .landing = {.facesRight = right, .particle = 0}};

// Glass tubes: until she shoots out, she is seen only inside them.
constexpr Cue intoTube = {.order = 8, .mask = Mask::VisibleInside, .move = lie};
constexpr Cue outOfTube = {.whirls = true, .mask = Mask::None, .particle = 0};

static const Chute centreRight = {
    .name = "RightHill", .orderInLift = 10, .orderOnDeck = -5, .walk = 0.5f, .untilFree = 0.5f,
    .start = intoTube, .duration = 1,
    .waypoints = {{0, {.whirls = true, .order = 5, .tiltAtOnce = -10}}, {2, outOfTube}},
    .splashes = true};

static const Chute centreLeft = {
    .name = "LeftHill", .orderInLift = 10, .orderOnDeck = -5, .walk = 4, .start = intoTube, .duration = 1,
    .waypoints = {{0, {.whirls = true, .order = 5, .tiltAtOnce = 10}}, {2, outOfTube}}};

// Over the waves.
static const Chute yellowRight = {
    .name = "RightHill", .orderOnDeck = 4, .start = {.mask = Mask::None, .move = sit}, .duration = 3,
    .waypoints = {{1, {.whirls = true, .tilt = 41}},
                  {2, {.whirls = true, .tilt = 27}},
                  {3, {.whirls = true, .tilt = 43}},
                  {4, {.whirls = true, .tilt = 0}}},
    .landing = {.particle = 0}, .splashes = true};

// Steeply down, and once round inside the sun.
static const Chute yellowLeft = {
    .name = "LeftHill", .orderOnDeck = 0, .start = {.move = lie}, .duration = 3,
    .waypoints = {{0, {.whirls = true, .tilt = -57}},
                  {3, {.whirls = true, .mask = Mask::VisibleInside}},
                  {6, {.whirls = true}},
                  {7, {.mask = Mask::None}},
                  {8, {.tilt = 0, .mask = Mask::None, .move = sit}}},
    .landing = {.particle = 0}};
// clang-format on

const Chute& ChuteOf(TakerType slide, int draw) {
    if (slide == TakerType::LILIAK_HILL1) return draw ? lilacRight : lilacLeft;
    if (slide == TakerType::CENTER_HILL1) return draw ? centreRight : centreLeft;
    return draw ? yellowLeft : yellowRight;
}

} // namespace Location::WaterClub
