/*
 * Registers PlayVideoButton as a component whose base is PointerClickBase.
 */
#include "framework/video/PlayVideoButton.h"

namespace KOZ::Video {

COMPONENT(PlayVideoButton, PointerClickBase)

} // namespace KOZ::Video
