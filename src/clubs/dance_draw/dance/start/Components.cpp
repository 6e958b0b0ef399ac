#include "engine/objects/Class.h"

namespace Location::RurerEdar {
COMPONENT_LIST(RegisterStart, SceneInitializer)
}
