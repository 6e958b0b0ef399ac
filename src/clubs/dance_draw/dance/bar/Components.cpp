#include "engine/objects/Class.h"

namespace Location::RurerEdar {
COMPONENT_LIST(RegisterBar, BlenderController, BlenderActivity, BlenderTaker, BlenderTopActivity,
               BlenderDownActivity, CoctailTaker, JuiceGlass, FruitActivity, PopcornActivity)
}
