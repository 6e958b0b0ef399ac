#include "engine/objects/Class.h"

namespace Location::SportClub {

COMPONENT_LIST(RegisterPlayables, CourtPlayable, FieldPlayable, TennisTablePlayable)

} // namespace Location::SportClub
