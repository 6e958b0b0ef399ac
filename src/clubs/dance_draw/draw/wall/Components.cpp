#include "engine/objects/Class.h"

namespace Location::DrawClub {

COMPONENT_LIST(RegisterWall, WallHolderTaker, BacketHolderTaker, WallCustomFrameHolderTaker,
               FramePictureController, FramePictureActivity, StickerController, StickerActivity,
               StickersGenerator, StickersCreator)

} // namespace Location::DrawClub
