#include "engine/objects/Class.h"

COMPONENT_LIST(RegisterPanelsAndDrags, PanelMover, HiddenPanel, DragObjectController, DropObjectController,
               ItemDropHandler)
COMPONENT_LIST(RegisterSmallParts, Blocker, PulseAnimationComponent)

namespace RurerEdar::MusicVideo {
COMPONENT_LIST(RegisterAskPanels, AskPanel)
}
namespace Additions::RetractableUI {
COMPONENT_LIST(RegisterRetractables, RetractableBase, RetractablePanel, RetractableButton,
               RetractableScrollBar, StepProgress, StepByStepProgrgessBar)
}
namespace Additions::RetractableUI::Checks {
COMPONENT_LIST(RegisterChecks, CheckBox, CheckPanel, CheckBoxButton, CheckBoxButtonPanel, ExampleItem,
               ExampleItemPanel, ExampleBoxButton, ExampleCheckBoxButtonPanel)
}
namespace Additions::InfiniteScroll {
COMPONENT_LIST(RegisterEndless, ScrollContentA, InfiniteScrollA)
}
namespace Game::Scripts::RateMe {
COMPONENT_LIST(RegisterRating, RateMeButton)
}
namespace Game::Scripts::DebugScripts {
COMPONENT_LIST(RegisterReadouts, Readout, FpsCounter)
}
namespace Game::Scripts::Profiling {
COMPONENT_LIST(RegisterProfiling, MemoryUsageProfiling)
}
namespace Additions::DragNDrop {
COMPONENT_LIST(RegisterDragged, DragNDrop2D)
}
namespace Additions::Utils {
COMPONENT_LIST(RegisterTouched, MultiTouchController)
}
namespace DragDropInScroll {
COMPONENT_LIST(RegisterLifted, DragHandler, DragHandlerController)
}
namespace Game::Scripts::DragDropUIElementsInScroll {
COMPONENT_LIST(RegisterListeners, DragListener)
}
namespace Game::Scripts::Components {
COMPONENT_LIST(RegisterEffects, ConfirmButton, PulsingEffect)
}
namespace Game::Scripts::Common {
COMPONENT_LIST(RegisterSelected, SelectableButton, ScrollRectSliderMediator, ReloadSceneButton,
               ChangeFontOnLanguageChange)
}
namespace Game::Scripts::ToggleGroupModule {
COMPONENT_LIST(RegisterToggles, ToggleGroupComponent, ToggleGroupMember)
}
namespace UISelect {
COMPONENT_LIST(RegisterSelections, SelectedHighlight, ImageAlphaControlByScroll)
}
namespace UI {
COMPONENT_LIST(RegisterBars, ProgressBar)
}

void RegisterWidgets() {
    RegisterPanelsAndDrags();
    RegisterSmallParts();
    RurerEdar::MusicVideo::RegisterAskPanels();
    Additions::RetractableUI::RegisterRetractables();
    Additions::RetractableUI::Checks::RegisterChecks();
    Additions::InfiniteScroll::RegisterEndless();
    Game::Scripts::RateMe::RegisterRating();
    Game::Scripts::DebugScripts::RegisterReadouts();
    Game::Scripts::Profiling::RegisterProfiling();
    Additions::DragNDrop::RegisterDragged();
    Additions::Utils::RegisterTouched();
    DragDropInScroll::RegisterLifted();
    Game::Scripts::DragDropUIElementsInScroll::RegisterListeners();
    Game::Scripts::Components::RegisterEffects();
    Game::Scripts::Common::RegisterSelected();
    Game::Scripts::ToggleGroupModule::RegisterToggles();
    UISelect::RegisterSelections();
    UI::RegisterBars();
}
