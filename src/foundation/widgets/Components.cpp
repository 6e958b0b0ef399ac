#include "engine/objects/Class.h"

COMPONENT_LIST(RegisterPanelsAndDrags, PanelMover, DragObjectController, DropObjectController,
               ItemDropHandler)
COMPONENT_LIST(RegisterSmallParts, PulseAnimationComponent)

namespace RurerEdar::MusicVideo {
COMPONENT_LIST(RegisterAskPanels, AskPanel)
}
namespace Additions::RetractableUI {
COMPONENT_LIST(RegisterRetractables, RetractableBase, RetractablePanel, RetractableButton)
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
COMPONENT_LIST(RegisterSelected, SelectableButton, ScrollRectSliderMediator)
}
namespace Game::Scripts::ToggleGroupModule {
COMPONENT_LIST(RegisterToggles, ToggleGroupComponent, ToggleGroupMember)
}
namespace UISelect {
COMPONENT_LIST(RegisterSelections, SelectedHighlight, ImageAlphaControlByScroll)
}

void RegisterWidgets() {
    RegisterPanelsAndDrags();
    RegisterSmallParts();
    RurerEdar::MusicVideo::RegisterAskPanels();
    Additions::RetractableUI::RegisterRetractables();
    Additions::DragNDrop::RegisterDragged();
    Additions::Utils::RegisterTouched();
    DragDropInScroll::RegisterLifted();
    Game::Scripts::DragDropUIElementsInScroll::RegisterListeners();
    Game::Scripts::Components::RegisterEffects();
    Game::Scripts::Common::RegisterSelected();
    Game::Scripts::ToggleGroupModule::RegisterToggles();
    UISelect::RegisterSelections();
}
