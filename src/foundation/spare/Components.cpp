#include "engine/objects/Class.h"

COMPONENT_LIST(RegisterSpare, CustomProjection, LookAtObject, PhotoCamera, Permissions, SplineMesh,
               RewardedContent, SkyDrifters, CloudsControler, BallonsController, TrailRendererLocal, Tail,
               RopeScript, ThrowHook, RopeLine, HiddenPanel, Blocker, PlayerMoving)
namespace Game::Scripts::Components {
COMPONENT_LIST(RegisterSpare, DestroyRelay)
}
namespace UI {
COMPONENT_LIST(RegisterSpare, ProgressBar)
}
namespace Additions::Utils {
COMPONENT_LIST(RegisterSpare, RectangleArea, RectangleAreaUI, RectangleHeightLimitation)
}
namespace Additions::Utils::Rectangle {
COMPONENT_LIST(RegisterSpare, RectTriggerObserver, RectangleAreaObserver)
}
namespace Additions::CameraUtils {
COMPONENT_LIST(RegisterSpare, CameraController)
}
namespace GameResources {
COMPONENT_LIST(RegisterSpare, TempAddResources)
}
namespace Game::Scripts::AnimatedObjectsFlightModule {
COMPONENT_LIST(RegisterSpare, PlayParticleOnCollectorComplete)
}
namespace CameraView {
COMPONENT_LIST(RegisterSpare, CRTPostProcess)
}
namespace Game::Scripts::Common {
COMPONENT_LIST(RegisterSpare, PlayAnimatorState, ReloadSceneButton, ChangeFontOnLanguageChange)
}
namespace Additions::Pool {
COMPONENT_LIST(RegisterSpare, ComponentPoolObject, PushOverLifetimeComponent)
}
namespace Additions::RetractableUI {
COMPONENT_LIST(RegisterSpare, RetractableScrollBar, StepProgress, StepByStepProgrgessBar)
}
namespace Additions::RetractableUI::Checks {
COMPONENT_LIST(RegisterSpare, CheckBox, CheckPanel, CheckBoxButton, CheckBoxButtonPanel, ExampleItem,
               ExampleItemPanel, ExampleBoxButton, ExampleCheckBoxButtonPanel)
}
namespace Additions::InfiniteScroll {
COMPONENT_LIST(RegisterSpare, ScrollContentA, InfiniteScrollA)
}
namespace Game::Scripts::RateMe {
COMPONENT_LIST(RegisterSpare, RateMeButton)
}
namespace Game::Scripts::DebugScripts {
COMPONENT_LIST(RegisterSpare, Readout, FpsCounter)
}
namespace Game::Scripts::Profiling {
COMPONENT_LIST(RegisterSpare, MemoryUsageProfiling)
}

/// What the game doesn't use yet.
void RegisterFoundationSpare() {
    RegisterSpare();
    Game::Scripts::Components::RegisterSpare();
    UI::RegisterSpare();
    Additions::Utils::RegisterSpare();
    Additions::Utils::Rectangle::RegisterSpare();
    Additions::CameraUtils::RegisterSpare();
    GameResources::RegisterSpare();
    Game::Scripts::AnimatedObjectsFlightModule::RegisterSpare();
    CameraView::RegisterSpare();
    Game::Scripts::Common::RegisterSpare();
    Additions::Pool::RegisterSpare();
    Additions::RetractableUI::RegisterSpare();
    Additions::RetractableUI::Checks::RegisterSpare();
    Additions::InfiniteScroll::RegisterSpare();
    Game::Scripts::RateMe::RegisterSpare();
    Game::Scripts::DebugScripts::RegisterSpare();
    Game::Scripts::Profiling::RegisterSpare();
}
