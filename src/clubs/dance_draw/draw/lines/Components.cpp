#include "engine/objects/Class.h"

namespace Location::DrawClub {
COMPONENT_LIST(RegisterLines, CurvedLineRenderer)
}
