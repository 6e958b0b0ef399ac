#pragma once

#include "characters/dolls/Character.h"
#include "engine/draw/Renderer.h"
#include "foundation/Kinds.h"
#include "location/core/ActivityTaker.h"
#include "location/core/doll/PersonagePriorityController.h"

namespace Game::Scripts::CharactersModule {
class CharacterConfig;
class SkinController;
} // namespace Game::Scripts::CharactersModule
namespace WishControl {
class PersonageWishController;
}

namespace Location {

using Game::Scripts::CharactersModule::Character;
using Game::Scripts::CharactersModule::CharacterConfig;
using Game::Scripts::CharactersModule::SkinController;

class AActivityState;
class ATakerState;
class CabinetsPositionChecker;
class DistanceSoundVolumeController;
class PersonageActivitiesRaycaster;
class PersonageActivity;
class PersonageAnimationController;
class PersonageCommunicationController;
class PersonageCompleteIndicatorEffect;
class PersonageMovementController;
class PersonagePropsController;
class PersonageShadowController;
class PersonageShine;
class PersonageTaker;

/// A doll in a club. Whoever wants something of her goes through here: to her parts, which stand on her
/// object or below and are found by themselves; to what she is doing; and to what she does later by herself.
///
/// She walks about, and every 3 s looks ahead for a place or for another doll. Put on a place or handed a
/// thing, she does what the state of that kind says (see ATakerState, AActivityState), until she is done or
/// taken away.
///
/// `LeaveTaker` takes her off a place in three steps: `BreakCurrentTaker`, `FreeTaker`, `ResetTaker`. Places
/// that refuse her, or move her themselves, do only some of them.
class PersonageController : public Component {
public:
    static constexpr bool onlyOne = true;
    static constexpr int wishReward = 5; ///< diamonds

    // ---- her parts ----

    Ref<PersonageActivity> activityComponent; ///< she as a thing that is dragged
    Ref<PersonageTaker> takerComponent;       ///< she as a place for things
    Ref<PersonageMovementController> movementController;
    Ref<PersonageAnimationController> animationController;
    Ref<PersonagePropsController> propsController;
    Ref<SkinController> skinsController;
    Ref<WishControl::PersonageWishController> wishController;
    Ref<PersonageCommunicationController> communicationController; ///< may be none: then she talks to nobody
    Ref<PersonageActivitiesRaycaster> raycaster;                   ///< her eyes
    Ref<CabinetsPositionChecker> cabinetPositionChecker;
    Ref<PersonageCompleteIndicatorEffect> completeIndicatorController;
    Ref<PersonageShine> shineController;
    Ref<PersonageShadowController> shadowController;
    Ref<DistanceSoundVolumeController>
        distanceSoundVolumeController; ///< for sounds that go on while she does something

    // ---- what is going on ----

    Character characterType = Character::Avatar;
    PersonagePosition currentPosition = PersonagePosition::STAY;
    bool goOnTakerFromRaycast = false;    ///< only while a place takes her: she came by herself
    bool isOnDialog = false;              ///< she talks to another doll
    bool isHeDialogStarted = false;       ///< and began it
    double hasNewsFrom = 0;               ///< s; she has just talked, and nobody asks her sooner
    bool isStartActivity = false;         ///< she does something with a thing or at a place
    bool isHasBackgroundActivity = false; ///< she holds something while she stands about
    bool isNeedLifeBuoy = false;          ///< she walks and stands with a life buoy
    PersonagePriorityController priorityController;

    bool IsAvatar() const { return characterType == Character::Avatar; }
    bool IsOnTaker() const { return isOnTaker; }
    void SetOnTaker(bool on) { isOnTaker = on; }
    /// Until a finger comes for her: nobody can call her, nor does she walk on.
    bool StandsWithThing() const { return isStartActivity && !IsOnTaker(); }
    bool IsOnDraging() const;
    bool IsWishCloudShowed() const;
    /// Some camera shows her.
    bool IsVisible() const;
    /// The id of her record, for those that the player made.
    int GetSkinIndex() const;

    // ---- events; the static ones are told by all dolls ----

    static inline Event<ActivityTaker&> takerTaken;
    static inline Event<Ref<ActivityTaker>> takerFree; ///< none: she was on no place
    static inline Event<Activity&> activityTaken, activityFree;
    static inline Event<PersonageController&> onCharacterHide; ///< she went back into the panel
    Event<> wishedTakerCompleted, wishedActivityCompleted;     ///< she got what she wished for
    Event<PersonageController&> wishedIndicatorCompleted;      ///< and has enjoyed and paid it
    Event<> dialogBreak;                                       ///< for the doll that began their talk

    // ---- coming and going ----

    /// Becomes that doll, in her looks and with nothing on her mind. Then set her free.
    void InitializeCharacter(const CharacterConfig& config);
    /// Free: she wishes, and walks after 3 to 7 s.
    void ActivateSimpleMode();
    /// Held still, deaf to fingers.
    void ActivateBlockingMode();
    /// Ends all that she does, before she is hidden.
    void ResetActions();
    void Hide();

    // ---- places ----

    /// A place has taken her: plays its state.
    void PlayReactionsOnTaker(ActivityTaker& place);
    /// She leaves it: plays its break state.
    void BreakReactionsOnTaker(ActivityTaker& place);
    void BreakCurrentTaker();
    void FreeTaker();
    void ResetTaker();
    /// All three.
    void LeaveTaker();
    /// The same, if she is on one.
    void BreakTakers();

    // ---- things ----

    void PlayReactionsOnActivity(Activity& item);
    void BreakReactionsOnActivity(Activity& item);
    void BreakAllActivities();
    /// Lets go of all but what leaves only for its own kind, and `kept`.
    void BreakAllActivitiesWithoutTyped(const ActivityTaker::Kinds& kept = {});
    /// Tells the states of her place and of her thing to end.
    void KillAllStates();

    // ---- talks with another doll ----

    void OnStartDialog() { isOnDialog = true; }
    void OnEndDialog();
    void BreakCurrentDialog();
    /// For the one who began it.
    void BreakDialog();
    /// She walks on and may wish again.
    void OnBreakingDialog();

    // ---- later, by herself; times in seconds ----

    /// Walks, and looks ahead from 2 s after that. The last call counts.
    void ActivateMoving(float delay);
    /// The usual pause: so many whole seconds, both ends included.
    void ActivateMoving(int from, int to) { ActivateMoving(float(Random::IntIncluding(from, to))); }
    /// Walks at once, without looking ahead.
    void WalkAbout();
    /// Looks ahead every 3 s while she walks.
    void StartCheckActivities(bool start);
    /// She walks to a place that she has found by herself.
    bool IsOnWayToPlace() const { return bool(placeUse); }
    /// Walks to the place that she found last, and takes it. If somebody is faster, she stops beside it for
    /// up to a minute, and walks on. False ends her way there.
    void StartUseActivities(bool start);
    void DelayBreakCurrentActivity(float delay);
    /// The time begins once she sits. It stands still while a finger brings something that she may take
    /// there, or somebody; but not for whom it holds over her place, who would have it next.
    void DelayBreakCurrentTaker(float delay, ActivityType kept = ActivityType::NONE);
    void StopDelayBreakActivityCoroutine() { Stop(itemRelease); }
    void StopDelayBreakTakerCoroutine();
    /// That time runs, or stands still for a finger.
    bool IsLeaving() const { return bool(placeLeaving); }
    /// After she has done something: walks on after such a pause. On a place she lingers, and gets up if her
    /// visit had an end.
    void CarryOn(int from = 2, int to = 4);
    /// She has been served, and nobody sends her off: the same after half a minute, unless she goes sooner.
    void Linger();
    /// Stops all that moves her. A timed leave or release still comes, and the wish goes on filling.
    void KillAllMovements();
    /// Stops what she would do later, and her states.
    void BreakCoroutines();
    /// Her body, seen at `from` until now, comes after her to where she has been put.
    void GlideFrom(Vec3 from, float seconds = 0.15f);
    /// She has come to rest: beside whatever stands there already, and whoever. Not out of a pool, though.
    void StepAside();
    /// Her body is where she has been put, turned and moving as it should: no glide, no turn, no transition.
    void ArriveAtOnce();

    // ---- wishes that come true ----

    /// She enjoys it for `time`, then pays, and lets go of it or leaves if `leaves`.
    void StartFillCompleteIndicator(float time, ActivitiesTypes kind, bool leaves = true);
    void StopFillCompleteIndicator();
    /// What she was given she goes on enjoying.
    void StopEnjoyingPlace();
    /// Pays if the player has just made her wish come true, and only once.
    void AddResources(int count, Vec3 position);
    void AddResources(int count = wishReward) { AddResources(count, transform->Position()); }
    /// It came true, and is not paid.
    void OnWishFinished();

    // ---- how she is seen and touched ----

    void ShowShine(bool show);
    void ShowShadow(bool show);
    void SetMaskInteraction(Engine::MaskInteraction mask);
    void EnableMainCollider(bool on); ///< by which fingers find her
    void EnableObstaclesDetectionCollider(bool on);
    void EnableTriggerDetectionCollider(bool on);
    /// Over the panel of dolls while she is held there, and back.
    void ChangeParametrsInBackToPanel();
    void ChangeParametrsInBackFromPanel();
    /// Shifts her body against her place.
    void ChangeSkeletonRootPosition(Vec2 by);
    void BackSkeletonRootPosition() { ChangeSkeletonRootPosition({}); }

    FIELDS(skeletonRoot, obstaclesDetectionCollider, triggerDetectionCollider, forMaskHide)

protected:
    void OnFieldsSet() override;
    void OnCreated() override;
    void OnAppPaused(bool paused) override;
    void OnDestroyed() override;

private:
    void Initialize();
    void RaycasterOnActivityRaycasted(ActivityTaker& place);
    void RaycasterOnPersonageRaycasted(PersonageController& other);
    void GiveUpSeat();
    void OnCompleteIndicatorFinished();
    void PayEarly();
    void OnCabinetChanged(CabinetType zone);

    Steps WalkLater(float delay);
    Steps LookAhead();
    Steps UsePlace();
    Steps ReleaseLater(float delay);
    bool IsWorthStaying() const;
    Steps LeaveLater(float delay, ActivityType kept);
    static void Stop(Running& machine);

    Ref<Transform> skeletonRoot;
    Ref<Engine::Collider> obstaclesDetectionCollider, triggerDetectionCollider;
    std::vector<Ref<Engine::Renderer>> forMaskHide; ///< besides her body

    Vec2 skeletonShift;
    bool isOnTaker = false; ///< settled there: as she comes and goes only `currentTaker` is set
    ActivitiesTypes targetActivityInUse = ActivitiesTypes::None; ///< what fills the indicator
    bool needToBreakTakerAfterIndicatorFinished = false;
    bool isVisiting = false; ///< she leaves her place by herself, sooner or later
    std::shared_ptr<ATakerState> takerState;
    std::shared_ptr<AActivityState> activityState;
    Ref<ActivityTaker> raycastedTakerObject; ///< the place that she found last
    Running walking, looking, placeUse, itemRelease, placeLeaving;
};

} // namespace Location
