#include "engine/objects/Class.h"

namespace Location::DrawClub {

namespace Pyatnashki {
COMPONENT_LIST(RegisterNumberPuzzle, BoxController, FieldController)
}
COMPONENT_LIST(RegisterBottleShelf, ItemColorsInOrderActivity, ColorsInOrderShelfItemsHolderController)

void RegisterPuzzles() {
    Pyatnashki::RegisterNumberPuzzle();
    RegisterBottleShelf();
}

} // namespace Location::DrawClub
