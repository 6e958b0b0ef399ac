#include "engine/objects/Class.h"

namespace Location::DrawClub {

COMPONENT_LIST(RegisterShredder, MashineForPaperController, MashineForPaperTaker, BallPapersController,
               BallPapersActivity)

} // namespace Location::DrawClub
