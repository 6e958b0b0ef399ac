#include "engine/objects/Class.h"

void RegisterPatterns();
void RegisterEconomy();
void RegisterWidgets();

COMPONENT_LIST(RegisterGlobals, Timer, PrintScreenSaverController, CameraMover, AspectCameraKeeper,
               SheetSprite)
COMPONENT_LIST(RegisterRopes, LineThroughNodes, Rope2dLine, HookFollow)
COMPONENT_LIST(RegisterSplines, Spline, CubicBezierSpline, CatmullRomSpline, MoveAlongCurve)

namespace FreePainting {
COMPONENT_LIST(RegisterCurvedLines, CurvedLinePoint, CurvedLineRenderer)
}

namespace Game::Scripts {
COMPONENT_LIST(RegisterMusic, BackgroundSound)
}
namespace Game::Scripts::Components {
COMPONENT_LIST(RegisterSounds, PlaySoundComponent)
} // namespace Game::Scripts::Components
namespace Game::Scripts::Components::AspectAdjustment {
COMPONENT_LIST(RegisterAspects, AspectAnchorPosition, AspectPosition, AspectScale, AspectAction)
}
namespace Game::Scripts::Common {
COMPONENT_LIST(RegisterPlaces, PositionCalculation, NoPositionCalculation, BetweenCamerasPositionCalculation,
               FixedUpdateTimer, CameraFitSprite, CameraFollow, Shadow, ShadowMovable, TriggerEnterRelay,
               CollisionEnterRelay)
} // namespace Game::Scripts::Common
namespace Game::Scripts::PointerSystem {
COMPONENT_LIST(RegisterPointers, PointerSystem, PointerEventForwarder)
}
namespace Additions::Missions {
COMPONENT_LIST(RegisterMissions, MissionBase, MissionController, MissionControllerLooped)
}
namespace Location::SportClub {
COMPONENT_LIST(RegisterWires, FollowWireDown)
}

void RegisterFoundation() {
    RegisterGlobals();
    RegisterRopes();
    Location::SportClub::RegisterWires();
    RegisterSplines();
    FreePainting::RegisterCurvedLines();
    Game::Scripts::RegisterMusic();
    Game::Scripts::Components::RegisterSounds();
    Game::Scripts::Components::AspectAdjustment::RegisterAspects();
    Game::Scripts::Common::RegisterPlaces();
    Game::Scripts::PointerSystem::RegisterPointers();
    Additions::Missions::RegisterMissions();
    RegisterPatterns();
    RegisterEconomy();
    RegisterWidgets();
}
