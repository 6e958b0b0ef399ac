#include "engine/objects/Class.h"
#include "location/life/states/GenericStates.h"

namespace Location {
COMPONENT_LIST(RegisterThings, LocationController, TouchChecker, GroundOrder, Passage, Activity,
               MovableActivity, StationaryActivity, ClickItem)
void RegisterClubThings();
void RegisterTalk();
void RegisterRewards();
COMPONENT_LIST(RegisterPlaces, ActivityTaker, ChairTaker, FreeTableTaker, AStartTakerInializator, AGamePlace,
               GamePlaceTaker)
COMPONENT_LIST(RegisterDolls, PersonageController, PersonageActivity, PersonageTaker,
               PersonageActivitiesRaycaster, PersonageMovementController, PersonageAnimationController,
               PersonagePropsController, CabinetsPositionChecker, PersonageShine, PersonageShadowController,
               PersonageCompleteIndicatorEffect, PersonageCloudController, CompleteFillIndicator,
               FillIndicator, CloudsInView, DistanceSoundVolumeController)
COMPONENT_LIST(RegisterCameras, CameraMoving, CameraFollow, VisibleOnCameraController)
COMPONENT_LIST(RegisterEntrances, EntryPointController, PlayButtonController, BackToLocationController,
               RoomEnterController, RoomEnterActivator, PulseParticleButtonHint, PersonsWishesController)
COMPONENT_LIST(RegisterClubs, ModifiedCharactersFactory, DollsCreationPositionHolder, LoadDollOnSceneManager,
               CharactersCreatorOnFirstLaunch, LocationUIController, SceneInitializerLocationBase)
} // namespace Location

namespace Game::BottomPanel {
COMPONENT_LIST(RegisterBottomPanel, DollDragManager, LoadDollManager, ChangeDoll, CreateDollHandler)
}
namespace Game::Characters_UI::Scripts {
COMPONENT_LIST(RegisterDollIcons, CharacterContainer, Panel, CharactersUI)
}

namespace WishControl {
COMPONENT_LIST(RegisterWishes, PersonageWishController)
}

/// Clubs and the dolls in them.
void RegisterLocation() {
    Location::RegisterThings();
    Location::RegisterClubThings();
    Location::RegisterPlaces();
    Location::RegisterDolls();
    Location::RegisterTalk();
    Location::RegisterRewards();
    Location::RegisterCameras();
    Location::RegisterEntrances();
    Location::RegisterClubs();
    Game::BottomPanel::RegisterBottomPanel();
    Game::Characters_UI::Scripts::RegisterDollIcons();
    WishControl::RegisterWishes();
    Location::RegisterGenericStates();
}
