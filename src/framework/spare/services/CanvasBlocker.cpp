#include "framework/spare/services/CanvasBlocker.h"

namespace KOZ {

COMPONENT(CanvasBlocker, Component)

} // namespace KOZ
