#include "engine/objects/Class.h"

namespace Map {

COMPONENT_LIST(RegisterMap, MapController, MapFinger, GoToClub, ClubVisitor)

} // namespace Map
