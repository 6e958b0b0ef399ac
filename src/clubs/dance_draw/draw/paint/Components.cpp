#include "engine/objects/Class.h"

namespace Location::DrawClub {
COMPONENT_LIST(RegisterPaint, PaintingTexture, TransparentTextureController, PaintingProcessController,
               FreePaintingScreenLoader, FreePaintingScreenSaver)
}
