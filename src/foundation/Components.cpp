#include "engine/objects/Class.h"

void RegisterPatterns();
void RegisterEconomy();
void RegisterWidgets();

COMPONENT_LIST(RegisterGlobals, Timer, PrintScreenSaverController, CameraMover, CubicBezierSpline,
               MoveAlongCurve)

namespace FreePainting {
COMPONENT_LIST(RegisterCurvedLines, CurvedLinePoint, CurvedLineRenderer)
}

namespace Game::Scripts {
COMPONENT_LIST(RegisterMusic, BackgroundSound)
}
namespace Game::Scripts::Components {
COMPONENT_LIST(RegisterSounds, PlaySoundComponent)
}
namespace Game::Scripts::Common {
COMPONENT_LIST(RegisterPlaces, PositionCalculation, NoPositionCalculation, BetweenCamerasPositionCalculation,
               FixedUpdateTimer, CameraFitSprite, CameraFollow, Shadow, ShadowMovable, TriggerEnterRelay,
               CollisionEnterRelay)
}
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
    FreePainting::RegisterCurvedLines();
    Game::Scripts::RegisterMusic();
    Game::Scripts::Components::RegisterSounds();
    Game::Scripts::Common::RegisterPlaces();
    Game::Scripts::PointerSystem::RegisterPointers();
    Additions::CameraUtils::RegisterCameras();
    Additions::Missions::RegisterMissions();
    RegisterPatterns();
    RegisterEconomy();
    RegisterWidgets();
}
