#include "engine/objects/Class.h"

namespace Location::DrawClub {
COMPONENT_LIST(RegisterPrinter, CoilController, CoilActivity, DollToyActivity, PrinterFigureController,
               PrinterFigureActivity, PrinterFigureChooserController, PrinterFigureChooserActivity,
               PrinterMachineController, PrinterMachineActivity, PrinterMachineTaker, HologramTableActivity)
}
