#include "engine/objects/Class.h"

namespace Location::DrawClub {
COMPONENT_LIST(RegisterSpray, PaintingProcess, PaintingFigureController, PaintingFigureActivity,
               PaintingSprayController, PaintingSprayActivity, PaintingTableTaker, PaintingMachineController,
               PaintingMachineTaker, PaintingBottleController, PaintingBottleActivity)
}
