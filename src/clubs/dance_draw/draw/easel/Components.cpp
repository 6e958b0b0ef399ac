#include "engine/objects/Class.h"

namespace Location::DrawClub {
COMPONENT_LIST(RegisterEasel, AShelvedItem, PaintingCanvasActivity, CanvasTaker, PaintingBrushActivity,
               DollTransparentBrush, StillLifeItemActivity, StilLifeItemController, StillLifeTaker)
}
