/*
 * Gathers the component classes of the water slide into lists by subject, and runs the
 * registration of all the lists from one function at the bottom. Only the class header is
 * included, so the lists work from names alone. What a class derives from is said elsewhere: for
 * the animation states, in the COMPONENT lines beside their code.
 */
#include "engine/objects/Class.h"

namespace Game::WaterSlide {
// The first name in a list is the function called below, and the others are classes. A class added
// to an existing list needs no change to the caller, but a new list needs its own call there.
COMPONENT_LIST(RegisterRaceParts, EntityIdentifier, Character, Game, GameFactory, SceneInitializer)
COMPONENT_LIST(RegisterTrackParts, FinishChecker, Track, TracksProvider, SortingGroupLayerSortable,
               LayersSorting, PositionSortingRule, TriggerSwitchLayerSortable, OrderInLayerTrigger,
               ComponentParentSettable, ParentSetTrigger, CharacterFlip, FlipTrigger,
               CollisionSettingsAllowed, CollisionSettingsTrigger, Chute, Surroundings)
COMPONENT_LIST(RegisterMovementParts, Rigidbody2DVelocityMovement, ConstantRotation, Path,
               MovementDirectionSetter, ConstantSetMovementDirectionCalculation,
               PathSetMovementDirectionCalculation, MovementMultiplierModifier, SpeedModifierTrigger,
               PushableObject, CollisionForce)
COMPONENT_LIST(RegisterAnimationParts, AnimationState, IdleState, AnimationStateToIdleTransition, JumpState,
               WhirlpoolState, HitState, BonusTakeState, SpeedDownState, SpeedUpState, FountainState,
               WinState, LoseState, AnimationStateMachine)
COMPONENT_LIST(RegisterInputParts, KeyboardInputSystem, UIInputSystem, InputController, EnemyInputSystem)
COMPONENT_LIST(RegisterJumpParts, Jump, JumpProcessColliderHandler, JumpToMovementMediator)
COMPONENT_LIST(RegisterObstaclesParts, HoldHandler, FountainHandler, Fountain, WhirlPoolHandler, WhirlPool,
               PhysicsObstacle, BallObstacle, CharacterEnterTrigger, DropBallsObstacle,
               ActivateBallsCollidersOnEnter, RotatableObstacle)
COMPONENT_LIST(RegisterBonusesParts, FlyableMagnetizableObject, Magnet, MagnetActivator, DiamondCollectable,
               Collector)
COMPONENT_LIST(RegisterViewParts, FxSoundPlayer, FollowSmoothCamera, ProgressIndicator,
               ProgressIndicationSystem, MagnetUIProgress, RaceGuide, UI)
} // namespace Game::WaterSlide

void RegisterMinigamesWaterSlide() {
    using namespace Game::WaterSlide;
    RegisterRaceParts();
    RegisterTrackParts();
    RegisterMovementParts();
    RegisterAnimationParts();
    RegisterInputParts();
    RegisterJumpParts();
    RegisterObstaclesParts();
    RegisterBonusesParts();
    RegisterViewParts();
}
