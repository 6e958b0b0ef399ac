#include "engine/objects/Class.h"

namespace Location::RurerEdar {
COMPONENT_LIST(RegisterBand, MultitrackItem, MultitrackController, MultitrackPlayableController,
               MultitrackTakersHolder, InstrumentActivity, InstrumentTaker, DUOZGuitarSound,
               DUOZGuitarActiviy)
}
