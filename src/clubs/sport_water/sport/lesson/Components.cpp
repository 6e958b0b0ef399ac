#include "engine/objects/Class.h"

namespace Location::SportClub {
COMPONENT_LIST(RegisterLesson, SetDollInLocation, SceneInitializer)
}
