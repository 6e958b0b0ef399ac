#include "engine/objects/Class.h"

namespace Engine {

COMPONENT_LIST(RegisterObjects, Transform)

} // namespace Engine
