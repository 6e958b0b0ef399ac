#include "location/life/things/held/Items.h"

namespace Location {

using enum ItemStep;
using enum TakerType;

COMPONENT(DrinkActivity, HeldItem)
COMPONENT(FoodActivity, HeldItem)
COMPONENT(FoodManyActivity, HeldItem)
COMPONENT(BackgroundItemActivity, HeldItem)
COMPONENT(BookActivity, HeldItem)

// clang-format off
static const ItemRules::Row thrownAway = {{TRASH}, {Hang, UseUp, LeaveAtOnce}, {GoHome}};
static const ItemRules::Row servedElsewhere = {{}, {ColliderOn}, {GoHome, ColliderOn, Show}};

static const ItemRules can = {
    .rows = {
        {{PERSONAGE},  {Hang, ColliderOff, OrderZero, Hide, LoopOn},
                       {GoHome, ColliderOn, BackOrder, Show, LoopOff}},
        {{FREE_TABLE}, {Lie, OverDefault, OrderZero}, {GoHome, BackOrder}},
        thrownAway, servedElsewhere},
    .leavesNoPlace = {GoHome}};

static const ItemRules glass = {
    .rows = can.rows,
    .leavesNoPlace = {GoHome},
    .pickSound = ActionsTypes::GLASS_START_DRAG, .dropSound = ActionsTypes::GLASS_PUT_ON};

static const ItemRules food = {
    .rows = {
        {{PERSONAGE},  {Hang, Centre, OrderZero, ColliderOff, LoopOn},
                       {GoHome, Hide, BackOrder, ColliderOn, BackRotation, LoopOff}},
        {{FREE_TABLE}, {Lie, OverDefault, OrderZero}, {GoHome}},
        thrownAway, servedElsewhere},
    .leavesNoPlace = {GoHome},
    .picked = {Show}, // also when it is caught on its way home
    .arrived = {Show}};

static const ItemRules portion = {
    .rows = {
        {{PERSONAGE},  {Hang, Show, ColliderOff, LoopOn},   {GoHome, Hide, ColliderOn, LoopOff}},
        {{FREE_TABLE}, {Lie, OverDefault, OrderZero, Show}, {GoHome, Show}},
        {{TRASH},      {Hang, LeaveAtOnce},                 {GoHome}},
        {{},           {Hang, Show, ColliderOn},            {GoHome, ColliderOn, Show}}},
    .leavesNoPlace = {GoHome},
    .picked = {Show}, .dropped = {Hide},
    .pickSound = ActionsTypes::FOOD_START_DRAG, .dropSound = ActionsTypes::FOOD_PUT_ON};

static const ItemRules prop = {
    .rows = {
        {{PERSONAGE},  {Hang, Centre, ColliderOn, OverDefault, OrderZero}, {GoHome, ColliderOn, BackOrder}},
        {{TRASH},      {Hang, UseUp},                                      {GoHome}},
        {{FREE_TABLE}, {Lie},                                              {GoHome}},
        {{},           {Hang, ColliderOn},                                 {GoHome, ColliderOn}}},
    .leavesNoPlace = {GoHome}};

static const ItemRules book = {
    .rows = {{{}, {Hang, Hide, ColliderOff}, {GoHome, ColliderOn}}},
    .leavesNoPlace = {GoHome, ColliderOn},
    .picked = {Show}, .dropped = {Hide}};
// clang-format on

const ItemRules& DrinkActivity::Rules() const {
    return activityType == ActivityType::DRINK_SODA || activityType == ActivityType::DRINK_PACKS ? can
                                                                                                 : glass;
}
const ItemRules& FoodActivity::Rules() const { return food; }
const ItemRules& FoodManyActivity::Rules() const { return portion; }
const ItemRules& BackgroundItemActivity::Rules() const { return prop; }
const ItemRules& BookActivity::Rules() const { return book; }

void DrinkActivity::OnDragStart() {
    HeldItem::OnDragStart();
    if (isThisObject) TryToBreakActivity();
}

/// Also while it may not be moved; and it is turned as at home before it looks for a place.
void FoodActivity::OnDragEnd() {
    if (!isThisObject) return;
    BackLayer();
    PostEventEndDrag();
    MovableActivity::BackRotation();
    TryToSetTaker();
    isThisObject = false;
    PlayEndDragSound();
}

} // namespace Location
