#include "location/life/wishes/PersonsWishesController.h"

#include "foundation/patterns/EnumerableExtensions.h"
#include "framework/Utils.h"
#include "location/core/LocationController.h"
#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"

namespace Location {

using EmojiDialogue::WishesTypes;
using WishControl::PersonageWishController;

COMPONENT(PersonsWishesController, Component, StopGenerate, OnMasterBallController_open)

constexpr float firstPause = 3; // s, and one interval
constexpr float zoneEnd = 7.5f; // units ahead of her: 5 s or more on foot

// ---- items and places are wished for in the same way ----

static ActivityType KindOf(const Activity& item) { return item.activityType; }
static TakerType KindOf(const ActivityTaker& place) { return place.takerType; }

/// Two dolls don't wish for the same one of these.
static bool IsForOne(ActivityType kind) {
    using enum ActivityType;
    return kind == WHISTLE || kind == PHONE || kind == SCISSORS;
}
static bool IsForOne(TakerType kind) {
    using enum TakerType;
    constexpr TakerType places[] = {BADMINTON_PLACE, BASKETBALL_PLACE,  BLUE_BIKE,         BOWLING_PLACE,
                                    FOOTBALL_FIELD,  HANGING_HOOPS_ONE, HANGING_HOOPS_TWO, PINK_BIKE,
                                    RUGBY_PLACE,     TREADMILL,         VOLLEY_BALL_PLACE, WATER_BALL_PLACE,
                                    TENNIS_PLACE};
    return std::ranges::find(places, kind) != std::end(places);
}

/// Masters keep their own clothes.
static bool IsFor(const PersonageController& doll, const Activity& item) {
    return doll.IsAvatar() || item.activityType != ActivityType::OUTFIT;
}
static bool IsFor(const PersonageController&, const ActivityTaker&) { return true; }

/// She may hold several things: shoes and a ball.
static std::vector<Ref<Activity>> UsedBy(const PersonageController& doll, const Activity&) {
    return doll.takerComponent->HeldActivities();
}
static std::vector<Ref<ActivityTaker>> UsedBy(const PersonageController& doll, const ActivityTaker&) {
    if (const auto& place = doll.activityComponent->currentTaker) return {place};
    return {};
}
static const Ref<Activity>& WishedBy(const PersonageWishController& doll, const Activity&) {
    return doll.wishedActivityObject;
}
static const Ref<ActivityTaker>& WishedBy(const PersonageWishController& doll, const ActivityTaker&) {
    return doll.wishedTakerObject;
}

static void SetWish(PersonageWishController& doll, Activity& item) { doll.SetWishedActivity(item); }
static void SetWish(PersonageWishController& doll, ActivityTaker& place) { doll.SetWishedTaker(place); }

template <class Thing> static void Wish(PersonageController& doll, Thing& thing) {
    SetWish(*doll.wishController, thing);
    doll.wishController->ShowWishCloud(thing.wishType);
}

/// Most things don't say it: then it is where they stand.
template <class Thing> static CabinetType ZoneOf(const Thing& thing, const PersonageController& doll) {
    return thing.cabinetType != CabinetType::NONE
               ? thing.cabinetType
               : doll.cabinetPositionChecker->ZoneAt(thing.transform->Position().x);
}

// ---- one wish ----

using Dolls = std::vector<Ref<PersonageController>>;

/// No doll has it, and nobody else wishes for it if there is only one.
template <class Thing> static bool IsFree(const Ref<Thing>& thing, const Dolls& dolls) {
    return std::ranges::none_of(dolls, [&](const auto& doll) {
        const PersonageWishController& wishes = *doll->wishController;
        return std::ranges::count(UsedBy(*doll, *thing), thing) ||
               (IsForOne(KindOf(*thing)) && WishedBy(wishes, *thing) == thing);
    });
}

/// Her wish would end before a child has seen what it is: as she gets up, at a place or in the next zone.
static bool WouldSoonDropIt(const PersonageController& doll) {
    const PersonageMovementController& legs = *doll.movementController;
    const CabinetsPositionChecker& zones = *doll.cabinetPositionChecker;
    const Vec3 ahead{legs.isMoving ? zoneEnd * float(legs.direction) : 0, 0};
    const float x = LocationController::PersonageArea().Clamp(doll.transform->Position() + ahead).x;
    return doll.IsLeaving() || doll.IsOnWayToPlace() || zones.ZoneAt(x) != zones.cabinetTypeIn;
}

/// For the first doll who may wish.
template <class Thing> static bool GiveWish(const std::vector<Ref<Thing>>& all, const Dolls& dolls) {
    const auto found = std::ranges::find_if(dolls, [](const auto& doll) {
        return doll->wishController->IsReady() && !doll->IsOnDraging() &&
               !doll->movementController->IsPassing() && !WouldSoonDropIt(*doll);
    });
    if (found == dolls.end()) return false;
    PersonageController& doll = **found;
    const PersonageWishController& wishes = *doll.wishController;
    const CabinetType zone = doll.cabinetPositionChecker->cabinetTypeIn;

    std::vector<Ref<Thing>> good;
    for (const auto& thing : all) {
        if (!thing || ZoneOf(*thing, doll) != zone || thing->wishType == WishType::NONE) continue;
        const bool isNew = thing->wishType != wishes.lastWishedType &&
                           !std::ranges::count(UsedBy(doll, *thing), thing->wishType, &Thing::wishType);
        if (isNew && IsFor(doll, *thing) && IsFree(thing, dolls)) good.push_back(thing);
    }
    const auto chosen = EnumerableExtensions::GetRandomElement(good);
    if (!chosen) return false;
    Wish(doll, *chosen);
    return true;
}

// ---- all of them ----

void PersonsWishesController::OnStarted() {
    for (const auto& item : World::FindAll<Activity>())
        if (item->forAvatarUsed) allActivitiesTypes.push_back(item);
    for (const auto& place : World::FindAll<ActivityTaker>())
        if (place->forAvatarUsed && place->takerType != TakerType::FLOOR) allTakersTypes.push_back(place);
    Start(Generate());
}

void PersonsWishesController::OnMasterBallController_open(int) {
    StopGenerate();
    Start(Generate());
}

Steps PersonsWishesController::Generate() {
    co_await Seconds(firstPause);
    for (;;) {
        co_await Seconds(wishesInerval);
        GiveWishes();
    }
}

void PersonsWishesController::GiveWishes() {
    const Dolls dolls = KOZ::Utils::Shuffle(World::FindAll<PersonageController>());
    const auto open =
        std::ranges::count_if(dolls, [](const auto& doll) { return doll->wishController->IsOpen(); });
    const int count = std::min(Random::Int(1, std::max(int(dolls.size()), 2)), wishesMaxCount - int(open));
    for (int i = 0; i < count; ++i)
        if (Random::Int(0, 2))
            GiveWish(allActivitiesTypes, dolls) || GiveWish(allTakersTypes, dolls);
        else
            GiveWish(allTakersTypes, dolls) || GiveWish(allActivitiesTypes, dolls);
}

void PersonsWishesController::GenerateWishForCurrentDoll(PersonageController& doll,
                                                         WishesTypes activityWishedType, WishType typeTaker,
                                                         float time) {
    Start(WishLater(&doll, activityWishedType, typeTaker, time));
}

Steps PersonsWishesController::WishLater(Ref<PersonageController> doll, WishesTypes what, WishType kind,
                                         float time) {
    co_await Seconds(time);
    if (!doll) co_return;
    const auto wish = [&](const auto& all) {
        const auto last = std::find_if(all.rbegin(), all.rend(),
                                       [=](const auto& thing) { return thing && thing->wishType == kind; });
        if (last != all.rend()) Wish(*doll, **last);
    };
    if (what == WishesTypes::Activity) wish(allActivitiesTypes);
    if (what == WishesTypes::Taker) wish(allTakersTypes);
}

} // namespace Location
