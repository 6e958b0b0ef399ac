#include "framework/services/CanvasBlocker.h"

namespace KOZ {

COMPONENT(CanvasBlocker, Component)

} // namespace KOZ
