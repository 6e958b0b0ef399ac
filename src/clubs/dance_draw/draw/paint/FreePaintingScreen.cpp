#include "clubs/dance_draw/draw/paint/FreePaintingScreen.h"

namespace Location::DrawClub {

COMPONENT(FreePaintingScreenLoader, Component, LoadPhoto)
COMPONENT(FreePaintingScreenSaver, Component, SetPhoto)

} // namespace Location::DrawClub
