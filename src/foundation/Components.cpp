#include "engine/objects/Class.h"

void RegisterPatterns();
void RegisterEconomy();
void RegisterWidgets();
void RegisterRopes();
void RegisterEffects();

COMPONENT_LIST(RegisterGlobals, Timer, PrintScreenSaverController, CameraMover, CustomProjection,
               AspectCameraKeeper, LookAtObject, PhotoCamera, SheetSprite, Permissions, PlayerMoving)
COMPONENT_LIST(RegisterSplines, Spline, CubicBezierSpline, CatmullRomSpline, SplineMesh, MoveAlongCurve)

namespace FreePainting {
COMPONENT_LIST(RegisterCurvedLines, CurvedLinePoint, CurvedLineRenderer)
}

namespace Game::Scripts {
COMPONENT_LIST(RegisterMusic, BackgroundSound)
}
namespace Game::Scripts::Components {
COMPONENT_LIST(RegisterSounds, PlaySoundComponent)
COMPONENT_LIST(RegisterRelays, DestroyRelay)
} // namespace Game::Scripts::Components
namespace Game::Scripts::Components::AspectAdjustment {
COMPONENT_LIST(RegisterAspects, AspectAnchorPosition, AspectPosition, AspectScale, AspectAction)
}
namespace Additions::Utils {
COMPONENT_LIST(RegisterAreas, RectangleArea, RectangleAreaUI, RectangleHeightLimitation)
}
namespace Additions::Utils::Rectangle {
COMPONENT_LIST(RegisterAreaObservers, RectTriggerObserver, RectangleAreaObserver)
}
namespace Game::Scripts::Common {
COMPONENT_LIST(RegisterPlaces, PositionCalculation, NoPositionCalculation, BetweenCamerasPositionCalculation,
               FixedUpdateTimer, CameraFitSprite, CameraFollow, Shadow, ShadowMovable, TriggerEnterRelay,
               CollisionEnterRelay)
} // namespace Game::Scripts::Common
namespace Game::Scripts::PointerSystem {
COMPONENT_LIST(RegisterPointers, PointerSystem, PointerEventForwarder)
}
namespace Additions::CameraUtils {
COMPONENT_LIST(RegisterCameras, CameraController)
}
namespace Additions::Missions {
COMPONENT_LIST(RegisterMissions, MissionBase, MissionController, MissionControllerLooped)
}

void RegisterFoundation() {
    RegisterGlobals();
    RegisterSplines();
    FreePainting::RegisterCurvedLines();
    Game::Scripts::RegisterMusic();
    Game::Scripts::Components::RegisterSounds();
    Game::Scripts::Components::RegisterRelays();
    Game::Scripts::Components::AspectAdjustment::RegisterAspects();
    Additions::Utils::RegisterAreas();
    Additions::Utils::Rectangle::RegisterAreaObservers();
    Game::Scripts::Common::RegisterPlaces();
    Game::Scripts::PointerSystem::RegisterPointers();
    Additions::CameraUtils::RegisterCameras();
    Additions::Missions::RegisterMissions();
    RegisterPatterns();
    RegisterEconomy();
    RegisterWidgets();
    RegisterRopes();
    RegisterEffects();
}
