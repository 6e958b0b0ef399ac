#include "foundation/widgets/DragListener.h"

namespace Game::Scripts::DragDropUIElementsInScroll {
COMPONENT(DragListener, Component)
}
