/*
 * Registers VideoSurface as a component on top of Engine::Graphic.
 */
#include "framework/video/VideoSurface.h"

namespace KOZ::Video {

COMPONENT(VideoSurface, Engine::Graphic)

} // namespace KOZ::Video
