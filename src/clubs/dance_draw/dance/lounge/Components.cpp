#include "engine/objects/Class.h"

namespace Location::RurerEdar {
COMPONENT_LIST(RegisterLounge, DVDController, DVDActivity, DVDTaker, DVDDiscController, DVDDiscActivity)
}
