#include "engine/objects/Class.h"

namespace Location::DrawClub {
COMPONENT_LIST(RegisterTaxi, TaxiTankerController, TaxiCarController, TaxiCarActivity, TaxiTankTaker,
               PatrolIndicator, PatrolPistolControler, PatrolPistolActivity, FuelHose)
}
