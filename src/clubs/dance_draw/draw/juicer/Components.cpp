#include "engine/objects/Class.h"

namespace Location::DrawClub {
COMPONENT_LIST(RegisterJuicer, JuiserController, JuiserActiivity, JuiserTaker, EmptyGlassController,
               EmptyGlassManyActivity)
}
