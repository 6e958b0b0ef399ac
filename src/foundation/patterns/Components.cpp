#include "engine/objects/Class.h"

namespace CustomComponents {
COMPONENT_LIST(RegisterIds, UniqueID)
}

void RegisterPatterns() { CustomComponents::RegisterIds(); }
