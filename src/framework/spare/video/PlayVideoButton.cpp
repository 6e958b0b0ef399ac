#include "framework/spare/video/PlayVideoButton.h"

namespace KOZ::Video {

COMPONENT(PlayVideoButton, PointerClickBase)

} // namespace KOZ::Video
