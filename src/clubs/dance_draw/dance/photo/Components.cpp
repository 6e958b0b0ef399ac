#include "engine/objects/Class.h"

namespace Location::DrawClub {
COMPONENT_LIST(RegisterPhotoCamera, PhotoController)
}

namespace Location::RurerEdar {

COMPONENT_LIST(RegisterPhotoThings, PhotoCreator, PhotoStandActivity, PhotoZoneController, PhotoZoneActivity,
               PhotoZoneTaker, FrameImageController, PrinterController, PrinterActivity,
               PrinterPaperController, PrinterPaperActivity, PhotoFrameTaker, ProjectorController,
               ProjectorActivity, ProjectorDiscActivity, ProjectorTaker)

void RegisterPhoto() {
    DrawClub::RegisterPhotoCamera();
    RegisterPhotoThings();
}

} // namespace Location::RurerEdar
