#include "location/core/doll/PersonageController.h"

#include "characters/dolls/CharacterConfig.h"
#include "characters/looks/SkeletonAnimationInitializer.h"
#include "characters/looks/SkinController.h"
#include "engine/physics/Physics.h"
#include "engine/tween/Tween.h"
#include "foundation/economy/ResourceViewInteractive.h"
#include "location/core/LocationController.h"
#include "location/core/Places.h"
#include "location/core/TouchChecker.h"
#include "location/core/doll/CabinetsPositionChecker.h"
#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageAnimationController.h"
#include "location/core/doll/PersonageLooks.h"
#include "location/core/doll/PersonageMovementController.h"
#include "location/core/doll/PersonagePropsController.h"
#include "location/core/doll/PersonageTaker.h"
#include "location/life/states/PersonageStates.h"
#include "location/life/talk/PersonageCommunicationController.h"
#include "location/life/wishes/PersonageCloudController.h"
#include "location/life/wishes/PersonageWishController.h"
#include "location/sounds/DistanceSoundVolumeController.h"

namespace Location {

using Engine::Tween;
using Game::Scripts::CharactersModule::SkeletonAnimationInitializer;
using Game::Scripts::CharactersModule::SkinControllerInitializer;
using Game::Scripts::CharactersModule::StandingPose;
using GameResources::ResourceSystem;
using GameResources::ResourceType;

COMPONENT(PersonageController, Component)

constexpr float walkBeforeLooking = 2, betweenLooks = 3; // s
constexpr int shortestWait = 33, longestWait = 62;       // s for which she watches who was faster
constexpr float aside = 2;                               // units: nearer, she would hide who is on a place
constexpr Vec2 roomForOne{1.5f, 2};                      // units to all sides of who gets onto a place
constexpr float hopTime = 0.25f;                         // s for the last step onto a place
constexpr float onFloor = 0.6f;                          // units from its edge: there she steps back onto it
constexpr int shortestLinger = 20, longestLinger = 30;   // s where she was served

// ---- her parts ----

void PersonageController::OnFieldsSet() {
    const auto find = [this]<class T>(Ref<T>& part) {
        part = GetBelow<T>(true);
        if constexpr (requires { part->personageController; })
            if (part) part->personageController = this;
    };
    find(activityComponent);
    find(takerComponent);
    find(movementController);
    find(animationController);
    find(propsController);
    find(skinsController);
    find(wishController);
    find(communicationController);
    find(raycaster);
    find(cabinetPositionChecker);
    find(completeIndicatorController);
    find(shineController);
    find(shadowController);
    find(distanceSoundVolumeController);
}

void PersonageController::OnCreated() {
    raycaster->activityRaycasted.Add(this, &PersonageController::RaycasterOnActivityRaycasted);
    raycaster->personageRaycasted.Add(this, &PersonageController::RaycasterOnPersonageRaycasted);
    completeIndicatorController->finish.Add(this, &PersonageController::OnCompleteIndicatorFinished);
    cabinetPositionChecker->cabinetChanged.Add(this, &PersonageController::OnCabinetChanged);
}

bool PersonageController::IsWishCloudShowed() const { return wishController->cloudController->IsShowed(); }

bool PersonageController::IsVisible() const {
    if (object->Children().empty()) return false;
    const auto body = object->Children().front()->Get<Engine::Renderer>();
    return body && body->IsVisible();
}

bool PersonageController::IsOnDraging() const { return activityComponent->isThisObject; }

int PersonageController::GetSkinIndex() const { return skinsController->SkinIndex(); }

// ---- coming and going ----

void PersonageController::InitializeCharacter(const CharacterConfig& config) {
    characterType = config.Character;
    skinsController->Get<SkeletonAnimationInitializer>()->Initialize(characterType);
    skinsController->CharacterType = characterType;
    skinsController->SetSkin(config.CharacterSkin());
    skinsController->EquipItemTypes();
    if (const auto dresser = GetBelow<SkinControllerInitializer>(true)) {
        skinsController->Reload();
        dresser->Initialization();
    }
    skinsController->SetStanding(StandingPose::ThreeQuarters);
    shineController->Initialize(!IsAvatar());
    Initialize();
}

void PersonageController::Initialize() {
    animationController->ResetLastIdleAnimation();
    movementController->Initialize();
    activityComponent->Initialize();
    wishController->SetEnabled(false);
    if (activityComponent->currentTaker) FreeTaker(), ResetTaker();
}

void PersonageController::ActivateSimpleMode() {
    wishController->SetEnabled(true);
    wishController->StartWish();
    movementController->isCanMove = true;
    ShowShine(true);
    EnableMainCollider(true);
    EnableObstaclesDetectionCollider(true);
    animationController->PropsTransitionToIdleAnimation(ActionsTypes::WANT_IT, 0);
    ActivateMoving(3, 7);
}

void PersonageController::ActivateBlockingMode() {
    wishController->SetEnabled(false);
    movementController->isCanMove = false;
    EnableMainCollider(false);
    KillAllMovements(); // she may be on her way to a place
    animationController->SetIdleAnimation(PersonagePosition::STAY);
    EnableObstaclesDetectionCollider(false);
}

void PersonageController::ResetActions() {
    BreakAllActivities();
    if (IsOnTaker()) FreeTaker(), ResetTaker();
    if (isOnDialog) BreakCurrentDialog();
    movementController->isCanMove = movementController->initialized = false;
    isHeDialogStarted = isOnDialog = false;
    isStartActivity = isHasBackgroundActivity = isNeedLifeBuoy = false;
    activityComponent->isOnExceptionTaker = activityComponent->isThisObject = false;
    cabinetPositionChecker->inDownPosition = false;
    EnableMainCollider(false);
    ShowShine(true);
    KillAllMovements();
    BreakCoroutines();
    StopDelayBreakActivityCoroutine();
    StopDelayBreakTakerCoroutine();
    StopFillCompleteIndicator();
    activityComponent->BackLayer();
    wishController->SetEnabled(false);
    wishController->EndWish();
    OnWishFinished();
    currentPosition = PersonagePosition::STAY;
    animationController->SetIdleAnimation();
}

void PersonageController::Hide() {
    activityComponent->ResetParent();
    object->SetActive(false);
    onCharacterHide.Raise(*this);
}

// ---- places ----

void PersonageController::PlayReactionsOnTaker(ActivityTaker& place) {
    takerTaken.Raise(place);
    isStartActivity = true;
    KillAllMovements();
    StopDelayBreakActivityCoroutine();
    StopDelayBreakTakerCoroutine();
    takerState = PersonageTakersStateController::GetCurrentActionState(place.takerType, *this);
    if (auto state = takerState)
        state->Play(place); // it may already take her away again
    else
        SetOnTaker(true); // the place moves her itself; a finger can free both
    // A thing that she had to let go of has cleared it, and the place would count as free under her.
    if (IsOnTaker()) isStartActivity = true;
    if (wishController->wishCompleted) wishedTakerCompleted.Raise();
    priorityController.UpPriorityIndex();
}

void PersonageController::BreakReactionsOnTaker(ActivityTaker& place) {
    takerFree.Raise(&place);
    const auto state = takerState =
        PersonageTakersStateController::GetCurrentBreakActionState(place.takerType, *this);
    if (state) state->Play(place);
    if (takerState == state) takerState = nullptr;
    isStartActivity = false;
    wishController->OnPlaceLeft();
}

void PersonageController::BreakCurrentTaker() {
    if (IsOnTaker()) activityComponent->BreakAction(nullptr);
}

void PersonageController::FreeTaker() {
    takerFree.Raise(activityComponent->currentTaker);
    activityComponent->FreeTaker();
}

void PersonageController::ResetTaker() { activityComponent->ResetTaker(); }

void PersonageController::LeaveTaker() {
    BreakCurrentTaker();
    FreeTaker();
    ResetTaker();
}

void PersonageController::BreakTakers() {
    if (!IsOnTaker()) return;
    StopEnjoyingPlace();
    LeaveTaker();
    isStartActivity = takerComponent->IsHasActivities(); // she goes on with what she holds
}

/// She stays where she is. The seat's break state would put her beside it, and end the wish that is just
/// coming true.
void PersonageController::GiveUpSeat() {
    const Vec3 from = transform->Position();
    KillAllMovements();
    takerState = nullptr;
    StopDelayBreakTakerCoroutine();
    FreeTaker();
    ResetTaker();
    ShowShine(true);
    movementController->SetOnFreeGround(from); // she may have been about to sit down
    GlideFrom(from);
}

// ---- things ----

void PersonageController::PlayReactionsOnActivity(Activity& item) {
    activityTaken.Raise(item);
    isStartActivity = true;
    if (activityComponent->IsOnWayToSeat()) GiveUpSeat();
    Stop(placeLeaving); // until she has let go of it; what she uses besides, as shoes come on, stays due
    const auto used = std::exchange(
        activityState, PersonageActivitiesSatesController::GetCurrentActionState(item.activityType, *this));
    if (auto state = activityState) state->Play(dynamic_cast<MovableActivity&>(item));
    if (used && takerComponent->IsWorn(item.activityType)) activityState = used; // she goes on with that
    if (wishController->wishCompleted) wishedActivityCompleted.Raise();
    priorityController.UpPriorityIndex();
}

void PersonageController::BreakReactionsOnActivity(Activity& item) {
    activityFree.Raise(item);
    auto& thing = dynamic_cast<MovableActivity&>(item);
    const auto state =
        PersonageActivitiesSatesController::GetCurrentBreakActionState(item.activityType, *this);
    if (takerComponent->IsWorn(item.activityType))
        return state->Play(thing); // she goes on with what she uses
    activityState = state;
    state->Play(thing);
    if (activityState == state) activityState = nullptr;
    isStartActivity = false;
    // The bar goes on and pays, but must not take away what she gets next.
    if (targetActivityInUse == ActivitiesTypes::Activity) targetActivityInUse = ActivitiesTypes::None;
}

void PersonageController::BreakAllActivities() { takerComponent->ResetAllActivities(); }

void PersonageController::BreakAllActivitiesWithoutTyped(const ActivityTaker::Kinds& kept) {
    takerComponent->ResetAllActivitiesWithoutTyped(kept);
}

void PersonageController::KillAllStates() {
    if (auto state = activityState) state->StopPlay();
    if (auto state = takerState) state->StopPlay();
}

// ---- talks ----

void PersonageController::RaycasterOnPersonageRaycasted(PersonageController& other) {
    if (!communicationController || !other.communicationController) return;
    isHeDialogStarted = true;
    OnStartDialog();
    other.OnStartDialog();
    communicationController->ConectPersonage(other);
    communicationController->StartDialogWithPersonage();
}

void PersonageController::OnEndDialog() { isOnDialog = isHeDialogStarted = false; }

void PersonageController::BreakCurrentDialog() {
    if (isHeDialogStarted)
        BreakDialog();
    else
        dialogBreak.Raise();
}

void PersonageController::BreakDialog() {
    if (communicationController) communicationController->BreakDialog();
    OnBreakingDialog();
}

void PersonageController::OnBreakingDialog() {
    if (!object->IsShown()) return;
    KillAllMovements();
    BreakCoroutines();
    EnableMainCollider(true);
    wishController->HideWishCloud(); // her wish stays: it may be just coming true
    WalkAbout();
    StartCheckActivities(true);
    OnEndDialog();
}

// ---- later, by herself ----

void PersonageController::Stop(Running& machine) { Engine::Stop(std::exchange(machine, nullptr)); }

void PersonageController::WalkAbout() {
    animationController->SetWalkAnimation();
    movementController->StartRandomMoving();
    EnableObstaclesDetectionCollider(true);
}

void PersonageController::ActivateMoving(float delay) {
    if (!movementController->isCanMove) return;
    Start(walking, WalkLater(delay));
}

Steps PersonageController::WalkLater(float delay) {
    co_await Seconds(delay);
    if (!movementController->isCanMove) co_return;
    WalkAbout();
    co_await Seconds(walkBeforeLooking);
    StartCheckActivities(true);
}

void PersonageController::StartCheckActivities(bool start) {
    Stop(looking);
    if (start && object->IsShown()) Start(looking, LookAhead());
}

Steps PersonageController::LookAhead() {
    while (movementController->isMoving) {
        co_await Seconds(betweenLooks);
        if (IsVisible() && !movementController->IsPassing())
            raycaster->Checking(movementController->direction);
    }
}

void PersonageController::RaycasterOnActivityRaycasted(ActivityTaker& place) {
    raycastedTakerObject = &place;
    StartUseActivities(true);
}

void PersonageController::StartUseActivities(bool start) {
    if (!object->IsShown()) return;
    Stop(placeUse);
    if (!start || !raycastedTakerObject) return;
    KillAllMovements();
    Start(placeUse, UsePlace());
}

/// Where she stands before she uses it. Dolls get into a pool all along it.
static Vec3 Beside(const ActivityTaker& place) {
    const Ref<Transform> point = place.nearPosition ? place.nearPosition : place.activityPosition;
    const auto pool = place.Get<FreeTableTaker>();
    const Vec3 aside = pool ? pool->RandomPointInBounds() : Vec3();
    return LocationController::PersonageArea().Clamp((point ? *point : *place.transform).Position() + aside);
}

/// Somebody bathes right there, or has not yet walked on.
static bool IsCrowded(Vec3 beside, const PersonageController& her) {
    return std::ranges::any_of(World::FindAll<PersonageController>(), [&](const auto& other) {
        const Vec2 away = other->transform->Position() - beside;
        return other.Get() != &her && !other->movementController->isMoving &&
               std::abs(away.x) < roomForOne.x && std::abs(away.y) < roomForOne.y;
    });
}

/// There she would hide the place, or who uses one beside it, or stand where dolls only pass.
static bool IsInTheWay(const PersonageController& her, const ActivityTaker& place) {
    const auto isNear = [&](const Component& other) {
        return std::abs(her.transform->Position().x - other.transform->Position().x) < aside;
    };
    return isNear(place) || !her.movementController->IsRoomToRest() ||
           std::ranges::any_of(World::FindAll<PersonageController>(),
                               [&](const auto& other) { return other->IsOnTaker() && isNear(*other); });
}

/// She goes there on foot, and only her last step is a hop. Seats see to that themselves. A place that takes
/// her stops this with all her other movements.
Steps PersonageController::UsePlace() {
    const Ref<ActivityTaker> place = raycastedTakerObject;
    const auto isFree = [this, place] { return place->IsCanBeStanded(*activityComponent); };
    if (!place->IsSeat()) {
        const Vec3 beside = Beside(*place);
        animationController->SetWalkAnimation();
        EnableObstaclesDetectionCollider(true);
        movementController->StartRandomMoving(beside);
        while (isFree() && movementController->IsOnWayTo(beside)) co_await NextFrame();
        if (isFree() && (!movementController->IsNear(beside) || IsCrowded(beside, *this))) {
            WalkAbout(); // something was in her way, or somebody is
            StartCheckActivities(true);
            co_return;
        }
        if (isFree()) co_await Seconds(movementController->StartMovingTo(beside));
    }
    if (!isFree()) {
        if (IsInTheWay(*this, *place)) WalkAbout();
        while (movementController->isMoving && IsInTheWay(*this, *place)) co_await NextFrame();
        movementController->Rest(shortestWait, longestWait);
        co_return;
    }
    const Vec3 from = transform->Position();
    goOnTakerFromRaycast = true;
    place->SetActivity(*activityComponent);
    goOnTakerFromRaycast = false;
    GlideFrom(from, hopTime);
    if (activityComponent->currentTaker) co_return;
    StepAside(); // it has sent her off at once, and here they come out who leave it
    ActivateMoving(2, 4);
}

void PersonageController::DelayBreakCurrentActivity(float delay) { Start(itemRelease, ReleaseLater(delay)); }

Steps PersonageController::ReleaseLater(float delay) {
    co_await Seconds(delay);
    BreakAllActivitiesWithoutTyped();
}

void PersonageController::DelayBreakCurrentTaker(float delay, ActivityType kept) {
    isVisiting = true;
    Start(placeLeaving, LeaveLater(delay, kept));
}

/// A finger holds her over it, and there is no room.
static bool IsAwaitedBy(const PersonageActivity& next, const ActivityTaker& place) {
    return !place.IsCanBeStanded(next) &&
           std::ranges::any_of(Engine::Physics::At(TouchChecker::Pointer()),
                               [&](const auto& area) { return area->object == place.object; });
}

/// A finger brings something that may be for her, or somebody to be with her.
bool PersonageController::IsWorthStaying() const {
    const auto brought = MovableActivity::Carried();
    const auto& place = activityComponent->currentTaker;
    if (!brought || !place) return false;
    if (const auto other = brought->Get<PersonageActivity>()) return !IsAwaitedBy(*other, *place);
    const ActivityType kind = brought->activityType; // a second one of what she has is for who is with her
    return takerComponent->TryToFindActivity(kind) || takerComponent->IsTakenOn(*place, kind);
}

Steps PersonageController::LeaveLater(float delay, ActivityType kept) {
    while (delay > 0) {
        co_await NextFrame();
        if (!activityComponent->IsOnWayToSeat() && !IsWorthStaying()) delay -= Engine::Time::Delta();
    }
    if (!IsOnTaker()) co_return;
    BreakAllActivitiesWithoutTyped({kept});
    KillAllMovements();
    LeaveTaker();
}

void PersonageController::StopDelayBreakTakerCoroutine() {
    Stop(placeLeaving);
    isVisiting = false;
}

void PersonageController::CarryOn(int from, int to) {
    if (!IsOnTaker())
        ActivateMoving(from, to);
    else if (isVisiting && !placeLeaving)
        DelayBreakCurrentTaker(float(Random::IntIncluding(shortestLinger, longestLinger)));
}

void PersonageController::Linger() {
    if (!walking && !movementController->isMoving) CarryOn(shortestLinger, longestLinger);
}

void PersonageController::KillAllMovements() {
    takerComponent->KillAllMovements();
    Stop(placeUse);
    StartCheckActivities(false);
    EnableObstaclesDetectionCollider(false);
    Stop(walking);
    animationController->StopAllAnimCoroutines();
    movementController->StopRandomMoving();
    activityComponent->KillAllMovements();
}

void PersonageController::BreakCoroutines() {
    Stop(placeUse);
    StartCheckActivities(false);
    Stop(walking);
    KillAllStates();
}

void PersonageController::GlideFrom(Vec3 from, float seconds) {
    if (!skeletonRoot) return;
    Tween::KillAll(skeletonRoot);
    skeletonRoot->SetPosition(from);
    Tween::MoveLocal(skeletonRoot, skeletonShift, seconds).Ease(Engine::Ease::InOutSine);
}

void PersonageController::StepAside() {
    const Vec3 from = transform->Position();
    if (Distance(LocationController::PersonageArea().Clamp(from), from) > onFloor) return;
    movementController->SetOnFreeGround(from);
    GlideFrom(from);
}

void PersonageController::ArriveAtOnce() {
    ChangeSkeletonRootPosition(skeletonShift);
    movementController->EndTurn();
    animationController->EndTransition();
}

void PersonageController::ChangeSkeletonRootPosition(Vec2 by) {
    Tween::KillAll(skeletonRoot);
    skeletonShift = by;
    skeletonRoot->SetLocalPosition(by);
}

// ---- wishes that come true ----

void PersonageController::StartFillCompleteIndicator(float time, ActivitiesTypes kind, bool leaves) {
    targetActivityInUse = kind;
    needToBreakTakerAfterIndicatorFinished = leaves;
    if (kind == ActivitiesTypes::Taker && leaves) isVisiting = true;
    completeIndicatorController->Show(true);
    completeIndicatorController->StartFill(time);
    wishController->EndWish();
}

void PersonageController::StopFillCompleteIndicator() {
    targetActivityInUse = ActivitiesTypes::None;
    completeIndicatorController->StopFill();
    completeIndicatorController->Show(false);
}

void PersonageController::StopEnjoyingPlace() {
    if (targetActivityInUse != ActivitiesTypes::Taker) return;
    StopFillCompleteIndicator();
    OnWishFinished();
}

void PersonageController::OnCompleteIndicatorFinished() {
    if (!object->IsShown()) return;
    AddResources();
    EnableMainCollider(true);
    wishedIndicatorCompleted.Raise(*this);
    const auto kind = std::exchange(targetActivityInUse, ActivitiesTypes::None);
    if (kind == ActivitiesTypes::Activity) BreakAllActivitiesWithoutTyped();
    if (kind == ActivitiesTypes::Taker && std::exchange(needToBreakTakerAfterIndicatorFinished, false))
        LeaveTaker();
}

/// However the club is left, she goes with it.
void PersonageController::OnDestroyed() { PayEarly(); }

/// Phones end a game in the background without a word.
void PersonageController::OnAppPaused(bool paused) {
    if (paused) PayEarly();
}

/// A wish that is just coming true, and may not come to its end.
void PersonageController::PayEarly() {
    if (completeIndicatorController->object->IsActive()) AddResources();
}

void PersonageController::AddResources(int count, Vec3 position) {
    if (!std::exchange(wishController->wishCompleted, false)) return;
    wishController->EndWish();
    const auto diamonds = ResourceSystem::GetResource(ResourceType::Diamonds);
    diamonds->Add(count);
    GameResources::AnimatedAccrualConsumption::ResourceViewInteractive::Accrue(count, ResourceType::Diamonds,
                                                                               position);
}

void PersonageController::OnWishFinished() { wishController->wishCompleted = false; }

void PersonageController::OnCabinetChanged(CabinetType zone) {
    if (!IsOnDraging()) wishController->StartWish(); // else it matters only where she is let go
    if (zone == CabinetType::TENNIS && takerComponent->TryToFindActivity(ActivityType::BOWLING_SHOES))
        BreakAllActivities();
}

// ---- how she is seen and touched ----

void PersonageController::ShowShine(bool show) { shineController->Show(show); }
void PersonageController::ShowShadow(bool show) { shadowController->Show(show); }

void PersonageController::SetMaskInteraction(Engine::MaskInteraction mask) {
    skinsController->SetMaskInteraction(mask);
    for (const auto& part : forMaskHide)
        if (part) part->mask = mask;
}

void PersonageController::EnableMainCollider(bool on) { activityComponent->EnableCollider(on); }

void PersonageController::EnableObstaclesDetectionCollider(bool on) {
    if (obstaclesDetectionCollider) obstaclesDetectionCollider->SetEnabled(on);
}

void PersonageController::EnableTriggerDetectionCollider(bool on) {
    if (triggerDetectionCollider) triggerDetectionCollider->SetEnabled(on);
}

void PersonageController::ChangeParametrsInBackToPanel() { activityComponent->ChangeLayer("OverCanvas"); }
void PersonageController::ChangeParametrsInBackFromPanel() { activityComponent->UpLayerForDrag(); }

} // namespace Location
