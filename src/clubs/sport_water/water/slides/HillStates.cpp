#include "clubs/sport_water/water/slides/HillStates.h"

#include "clubs/sport_water/water/bank/Ashore.h"
#include "clubs/sport_water/water/bank/PersonageHillsActionController.h"
#include "clubs/sport_water/water/bank/RideWish.h"
#include "clubs/sport_water/water/slides/Hills.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/LocationSounds.h"

namespace Location::WaterClub {

using Engine::Ease;
using Engine::Tween;

constexpr float beforeDoorsClose = 1, inLift = 2; // s
constexpr float tiltTime = 0.2f;                  // s
constexpr float farAway = 0.7f;   // of her size: so her face stays below the buttons on the highest deck
constexpr float sizeTime = 0.25f; // s in which she shrinks in the lift, and grows just before the pool
constexpr int beforeSlide = 30;   // order: she passes all its parts
constexpr int splashSound = 0, whirlSound = 1; // in a slide's row

static void LetFingersReachBuoy(PersonageController& doll, bool reach) {
    if (const auto buoy = doll.takerComponent->TryToFindActivity(ActivityType::LIFE_BUOY))
        buoy->EnableCollider(reach);
}

static void LookAsEver(PersonageController& doll) {
    doll.activityComponent->BackSortingOrder();
    doll.SetMaskInteraction(Engine::MaskInteraction::None);
    doll.EnableObstaclesDetectionCollider(true);
    LetFingersReachBuoy(doll, true);
}

// ---- she comes ----

void HillTakerState::Play(ActivityTaker& place) {
    slide = &place;
    fullSize = doll.transform->Scale();
    if (!doll.takerComponent->TryToFindActivity(ActivityType::LIFE_BUOY)) return Refuse();
    if (IsWished(place)) doll.AddResources(PersonageController::wishReward, place.transform->Position());

    LetFingersReachBuoy(doll, false);
    if (doll.goOnTakerFromRaycast) wayToLift = doll.transform->Position();
    doll.activityComponent->GoStand(wayToLift);
    doll.BreakAllActivitiesWithoutTyped({ActivityType::LIFE_BUOY});
    doll.ShowShine(false);
    doll.EnableObstaclesDetectionCollider(false);
    doll.wishController->HideWishCloud();
    doll.KillAllMovements();
    if (!ChooseChute()) return; // she waits for a finger
    doll.EnableMainCollider(false);
    doll.Start(sequence, Ride());
}

void HillTakerState::Refuse() {
    doll.Get<RideWish>()->Keep(*slide);
    slide->isOccuped = false;
    if (const auto hills = slide->Get<HillsController>()) hills->PlayLifeBuoyHint();
    SendForLifeBuoy(doll, *slide);
}

bool HillTakerState::ChooseChute() {
    chute = &ChuteOf(slide->takerType, Random::Int(0, 2));
    if (const auto hill = slide->object->Find(chute->name))
        currentHillController = hill->Get<HillController>();
    if (!currentHillController || !currentHillController->pathHolder) {
        slide->isOccuped = false;
        return false;
    }
    elevator = currentHillController->elevatorController->Get<ElevatorController>();
    return true;
}

// ---- the ride ----

Steps HillTakerState::Ride() {
    if (wayToLift) co_await WalkToLift();
    doll.SetMaskInteraction(Engine::MaskInteraction::VisibleOutside);
    co_await TakeLift();
    co_await WalkToChute();
    co_await SlideDown();
    Land();
}

Steps HillTakerState::WalkToLift() {
    doll.activityComponent->ChangeSortingOrder(beforeSlide);
    co_await Seconds(doll.movementController->StartMovingTo(elevator->InPosition().Position()));
    doll.animationController->SetIdleAnimation();
}

Steps HillTakerState::TakeLift() {
    doll.transform->SetPosition(elevator->InPosition().Position());
    Tween::Scale(doll.transform, fullSize * farAway, sizeTime);
    doll.activityComponent->ChangeSortingOrder(chute->orderInLift);
    co_await Seconds(beforeDoorsClose);

    elevator->CloseDoor();
    doll.animationController->SetIdleAnimation();
    const Ref<Object> parent = doll.object->Parent();
    doll.object->SetParent(elevator->Lift().object);
    if (chute->fromMiddleFloor)
        elevator->MoveMiddle();
    else
        elevator->MoveUp();
    co_await Seconds(inLift);

    elevator->MoveDown();
    doll.object->SetParent(parent.Get());
}

Steps HillTakerState::WalkToChute() {
    const Vec3 top = currentHillController->positionOnHill->Position();
    doll.activityComponent->ChangeSortingOrder(chute->orderOnDeck);
    doll.movementController->Rotate(top);
    doll.animationController->SetWalkAnimation();
    const Tween walk = Tween::Move(doll.transform, top, chute->walk).Ease(Ease::Linear);
    co_await Seconds(chute->untilFree);

    std::exchange(elevator, nullptr)->OpenDoor();
    slide->isOccuped = false;
    if (walk) co_await walk;
}

Steps HillTakerState::SlideDown() {
    Engine::Path path{.bend = Engine::Path::Bend::Straight,
                      .onPoint = {this, &HillTakerState::OnWayPointChange}};
    for (const Object* point : currentHillController->pathHolder->object->Children())
        path.points.push_back(point->transform->Position());

    Follow(chute->start);
    Tween::Scale(doll.transform, fullSize, sizeTime).Delay(chute->duration - sizeTime);
    co_await Tween::Follow(doll.transform, std::move(path), chute->duration).Ease(Ease::Linear);
}

void HillTakerState::OnWayPointChange(int point) {
    if (const auto cue = chute->waypoints.find(point); cue != chute->waypoints.end()) Follow(cue->second);
}

void HillTakerState::Follow(const Cue& cue) {
    if (cue.whirls) LocationSounds::PlayAt(doll, slide->takerType, whirlSound);
    if (cue.order) doll.activityComponent->ChangeSortingOrder(*cue.order);
    if (cue.facesRight) doll.movementController->Rotate(*cue.facesRight);
    if (cue.tilt) Tween::Turn(doll.transform, {0, 0, *cue.tilt}, tiltTime);
    if (cue.tiltAtOnce) doll.transform->SetLocalAngles({0, 0, *cue.tiltAtOnce});
    if (cue.mask) doll.SetMaskInteraction(*cue.mask);
    if (cue.move) Show(Move::Loop, *cue.move);
    if (cue.particle) currentHillController->PlayParticle(*cue.particle);
}

void HillTakerState::Land() {
    StandUpright();
    Follow(chute->landing);
    Show(Move::Loop, ActionsTypes::IN_POOL_IDLE);
    const bool splashes = chute->splashes;
    const TakerType kind = slide->takerType;
    const PersonageController& she = doll;
    doll.Get<PersonageHillsActionController>()->SetInPool(*slide, *currentHillController->pool);
    // This state is gone now. The pool splashes with the same sound, which mustn't be heard twice at a time.
    if (splashes) LocationSounds::PlayAt(she, kind, splashSound, /*allowDuplicate*/ false);
}

// ---- she leaves ----

void HillTakerState::StandUpright() {
    Tween::KillAll(doll.transform);
    doll.transform->SetLocalAngles({});
    doll.transform->SetScale(fullSize);
}

void HillTakerState::StopPlay() {
    ATakerState::StopPlay();
    Engine::Stop(sequence);
    if (const auto hers = std::exchange(elevator, nullptr)) { // or nobody could ever ride again
        hers->ComeBack();
        slide->isOccuped = false;
    }
    StandUpright();
    LookAsEver(doll); // no break state comes for a doll who is taken out of the club
    doll.activityComponent->BackLayer();
    doll.EnableTriggerDetectionCollider(true);
    GiveUp();
    doll.BreakCurrentTaker();
}

void HillBreakTakerState::Play(ActivityTaker&) {
    doll.StopDelayBreakTakerCoroutine();
    doll.ResetTaker();
    doll.activityComponent->ResetParent();
    LookAsEver(doll);
    doll.animationController->SetIdleAnimation();
    doll.ActivateMoving(2, 4);
}

} // namespace Location::WaterClub
