#include "foundation/widgets/drags/DragListener.h"

namespace Game::Scripts::DragDropUIElementsInScroll {
COMPONENT(DragListener, Component)
}
