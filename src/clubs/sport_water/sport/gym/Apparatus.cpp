#include "clubs/sport_water/sport/gym/Apparatus.h"

#include "location/core/doll/IsDoll.h"
#include "location/life/things/switches/Switches.h"
#include "location/sounds/LocationSounds.h"

namespace Location::SportClub {

using enum ItemStep;
using enum TakerType;

COMPONENT(HoopActivity, ShelfItem)
COMPONENT(PopPomsActivities, ShelfItem)
COMPONENT(RollerShoesActivity, ShelfItem)
COMPONENT(SportInventarActivity, HeldItem)

constexpr float whistleDelay = 0.5f; // s until she has it at her lips

// clang-format off
static const ItemRules::Row onShelf = {{ITEMS_ON_SHELF_HOLDER}, {ForgetPlace}, {ForgetPlace}};
static const ItemRules::Row usedQuietly = {
    {PERSONAGE}, {Hang, ColliderOff, Unmask, Centre, Hide}, {GoHome, ColliderOn, Show}};
static const ItemRules::Row usedAloud = {
    {PERSONAGE}, {Hang, ColliderOff, Unmask, Centre, Hide, LoopIfFaded}, {GoHome, ColliderOn, Show, LoopOff}};
static const ItemRules::Row refused = {{}, {}, {GoHome}};

static const ItemRules hoop        = {.rows = {onShelf, usedAloud}};
static const ItemRules pomPoms     = {.rows = {onShelf, usedQuietly}, .picked = {Unmask}, .arrived = {Mask}};
static const ItemRules rollerShoes = {.rows = {onShelf, usedAloud},   .picked = {Unmask}, .arrived = {Mask}};

static const ItemRules quiet = {.rows = {usedQuietly, refused}, .leavesNoPlace = {GoHome}};
static const ItemRules swung = {.rows = {usedAloud, refused},   .leavesNoPlace = {GoHome}};
static const ItemRules heavy = {.rows = quiet.rows,             .leavesNoPlace = {GoHome},
                                .dropSound = ActionsTypes::WEIGHT_PUT};
// clang-format on

const ItemRules& HoopActivity::Rules() const { return hoop; }
const ItemRules& PopPomsActivities::Rules() const { return pomPoms; }
const ItemRules& RollerShoesActivity::Rules() const { return rollerShoes; }

const ItemRules& SportInventarActivity::Rules() const {
    if (activityType == ActivityType::JUMP_ROPE || activityType == ActivityType::CLUBS) return swung;
    return activityType == ActivityType::WEIGHT ? heavy : quiet;
}

void SportInventarActivity::Action(ActivityTaker* place) {
    HeldItem::Action(place);
    if (activityType == ActivityType::WHISTLE && IsDoll(place)) Start(delaySoundRoutine, Whistle());
}

void SportInventarActivity::BreakAction(ActivityTaker* place) {
    HeldItem::BreakAction(place);
    Stop(delaySoundRoutine);
}

Steps SportInventarActivity::Whistle() {
    co_await Seconds(whistleDelay);
    LocationSounds::PlayActivitySound(ActivityType::WHISTLE);
}

void SportInventarActivity::OnDragStart() {
    HeldItem::OnDragStart();
    if (isThisObject && shadowHider) shadowHider->Show(false);
}

void SportInventarActivity::OnDragEnd() {
    if (isThisObject && shadowHider) shadowHider->Show(true);
    HeldItem::OnDragEnd();
}

} // namespace Location::SportClub
