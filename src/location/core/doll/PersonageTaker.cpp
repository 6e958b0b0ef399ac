#include "location/core/doll/PersonageTaker.h"

#include "engine/physics/Physics.h"
#include "engine/tween/Tween.h"
#include "location/core/IGamePlace.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/life/states/PersonageStates.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

using enum ActivityType;

COMPONENT(PersonageTaker, ActivityTaker)
COMPONENT(PersonageActivitiesRaycaster, Component)

// ---- what she takes ----

/// What only dolls that the player made can wear.
constexpr ActivityType clothes[] = {OUTFIT, WIG, BOWLING_SHOES, SHOP_OUTFIT, SHOP_ACCESSORY};

/// At these places she takes nothing else.
struct PlaceRule {
    std::vector<TakerType> places;
    std::vector<ActivityType> items;
    bool onlyOne = false; ///< of each kind
};
static const PlaceRule placeRules[] = {
    {{TakerType::TENNIS_PLACE}, {TENNIS_RACQUET}, true},
    {{TakerType::RUGBY_PLACE}, {OVOID_BALL}, true},
    {{TakerType::WATER_BALL_PLACE}, {WATER_BALL}, true},
    {{TakerType::BOWLING_PLACE}, {BOWLING_BALL, BOWLING_SHOES}},
    {{TakerType::VOLLEY_BALL_PLACE}, {VOLLEY_BALL}, true},
    {{TakerType::BASKETBALL_PLACE}, {BASKETBALL_BALL}, true},
    {{TakerType::BADMINTON_PLACE}, {BADMINTON_RACQUET, BASEBALL_BAT}},
    {{TakerType::WOODEN_GAME_PLACE}, {SCOOTER, SKATE_BOARD}},
    {{TakerType::WATER_POOL}, {LIFE_BUOY}, true},
    {{TakerType::CHAIR, TakerType::ARMCHAIR, TakerType::PILLOW, TakerType::LONGUE, TakerType::SOFA},
     {BACKGROUND_ITEM, FOOD, BLENDER_FRUITS, DRINK_COCTAIL, ITEM_ON_SHELF, EMPTY_GLASS, DRINK_CUPS,
      DRINK_SODA, DRINK_PACKS, DRINK_FRESH, POPCORN}},
    {{TakerType::WATER_LONG_POOL}, {}},
};

/// A balloon is held only by its string; the blender's jug, a photo and a frame would be left in the air.
/// The fuel nozzle is tied to its pump.
constexpr ActivityType neverTaken[] = {PERSONAGE,     BALOON, BLENDER,           PRINTER_PAPER,
                                       FRAME_PICTURE, PISTOL, ActivityType::NONE};

bool PersonageTaker::Takes(ActivityType kind) const {
    return activitiesTypes.empty() ? !std::ranges::count(neverTaken, kind) : ActivityTaker::Takes(kind);
}

bool PersonageTaker::IsTakenOn(const ActivityTaker& place, ActivityType kind) const {
    for (const PlaceRule& rule : placeRules)
        if (std::ranges::count(rule.places, place.takerType))
            return std::ranges::count(rule.items, kind) && !(rule.onlyOne && TryToFindActivity(kind));
    return true;
}

bool PersonageTaker::IsCanUsed(const Activity& target) {
    const PersonageController& doll = *personageController;
    if (!doll.IsAvatar() && std::ranges::count(clothes, target.activityType)) return false;
    if (doll.activityComponent->isOnExceptionTaker) return false;
    const auto& place = doll.activityComponent->currentTaker;
    if (place && !IsTakenOn(*place, target.activityType)) return false;
    if (doll.wishController->IsItWishedActivity(target)) doll.wishController->wishCompleted = true;
    return true;
}

// ---- where she holds it ----

constexpr ActivityType inRightHand[] = {BADMINTON_RACQUET, BASEBALL_BAT,   BOOK,      TENNIS_RACQUET,
                                        WHISTLE,           DRINK_FRESH,    ICE_CREAM, MICROPHONE,
                                        PAPER_PENCIL,      PAINTING_SPRAY, SUB_BOARD, SERF_BOARD};
constexpr ActivityType atWaist[] = {HOOP, LIFE_BUOY};
constexpr ActivityType underFeet[] = {ROLLER_SHOES, ONE_WHEEL, SCOOTER, SKATE_BOARD, GYROSCOOTER};

void PersonageTaker::OnCreated() { currentActivityPositions = {handLf, handRt, middle, up, down}; }

void PersonageTaker::SetActivityPosition(ActivityType kind) {
    activityPosition = std::ranges::count(inRightHand, kind) ? handRt
                       : std::ranges::count(atWaist, kind)   ? middle
                       : kind == HEADPHONES                  ? up
                       : std::ranges::count(underFeet, kind) ? down
                                                             : handLf;
}

void PersonageTaker::SetActivity(Activity& target) {
    if (personageController->isOnDialog) personageController->BreakCurrentDialog();
    if (!MakeRoomFor(target)) return;
    target.Action(this);
    Action(target);
    PersonageController& doll = *personageController;
    if (!doll.isStartActivity) return target.BreakAction(this);
    // Clothes go back by themselves, and shoes stay on: both leave her free.
    if (!std::ranges::all_of(HeldActivities(), [this](const auto& one) { return IsWorn(one->activityType); }))
        return;
    doll.isStartActivity = doll.IsOnTaker();
}

void PersonageTaker::Action(Activity& target) {
    onSetActivity.Raise(target.activityType, *personageController);
    onSetActivityPosition.Raise(target.activityType, *personageController);
    personageController->PlayReactionsOnActivity(target);
    LocationSounds::PlayAt(*this, TakerType::PERSONAGE); // she may have taken it by herself
}

void PersonageTaker::BreakAction(Activity* target) {
    ActivityTaker::BreakAction(target);
    const Ref<Activity> item = target ? Ref(target) : TryToFindActivity();
    if (!item) return;
    onBreakActivity.Raise(item->activityType, *personageController);
    onBreakActivityPosition.Raise(item->activityType, *personageController);
    personageController->BreakReactionsOnActivity(*item);
}

void PersonageTaker::KillAllMovements() {
    StopSteps();
    Engine::Tween::KillAll(transform);
}

/// With these she walks about, or wishes on.
constexpr ActivityType light[] = {LIFE_BUOY, BALOON_ROPE, PILLOW_CUBE};

Ref<Activity> PersonageTaker::Burden() const {
    for (const auto& held : HeldActivities())
        if (!IsWorn(held->activityType) && !std::ranges::count(light, held->activityType)) return held;
    return nullptr;
}

// ---- her eyes ----

constexpr float roomToTalk = 2, sameHeight = 0.3f; // units

void PersonageActivitiesRaycaster::Checking(int direction) {
    const Vec2 at = transform->Position(),
               from = at + Vec2{x_ActivitiesRayPosStart * float(direction), y_ActivitiesRayPosStart};
    for (const auto& hit :
         Engine::Physics::CastLine(from, from + Vec2{lengthActivitiesRay * float(direction), 0}, LayerMask)) {
        const Object& thing = *hit.collider->object;
        if (auto other = thing.Get<PersonageController>()) {
            if (IsPartner(*other, direction)) return personageRaycasted.Raise(*other);
        } else if (auto place = thing.Get<ActivityTaker>(); place && IsWanted(*place, direction))
            return activityRaycasted.Raise(*place);
    }
}

bool PersonageActivitiesRaycaster::IsPartner(const PersonageController& other, int direction) const {
    const Vec2 away = other.transform->Position() - transform->Position();
    return away.x * float(direction) > roomToTalk && std::abs(away.y) < sameHeight &&
           !other.isStartActivity && !other.isOnDialog && !other.IsOnTaker() && !other.IsOnDraging() &&
           !other.movementController->IsPassing() && Engine::Time::Now() >= other.hasNewsFrom;
}

bool PersonageActivitiesRaycaster::IsWanted(ActivityTaker& place, int direction) const {
    const Activity& she = *personageController->activityComponent;
    const Vec2 away = place.transform->Position() - transform->Position();
    const bool lacksBuoy =
        place.IsUsedWith(LIFE_BUOY) && !personageController->takerComponent->TryToFindActivity(LIFE_BUOY);
    if (lacksBuoy && personageController->IsWishCloudShowed()) return false; // she is already asking for it
    return place.forAvatarUsed && PersonageTakersStateController::table.Find(place.takerType) &&
           !place.Get<IGamePlace>() && // there only the player puts her, and where she wishes to be
           !personageController->wishController->IsItWishedActivity(place) && away.x * float(direction) > 0 &&
           away.y > 0 && place.IsCanBeStanded(she) && place.IsCanUsed(she);
}

} // namespace Location
