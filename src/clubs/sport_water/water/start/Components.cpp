#include "engine/objects/Class.h"

namespace Location::WaterClub {
COMPONENT_LIST(RegisterStart, SceneInitializer)
}
