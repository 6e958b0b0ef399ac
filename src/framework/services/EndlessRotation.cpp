#include "framework/services/EndlessRotation.h"

namespace KOZ {

COMPONENT(EndlessRotation, Component)

} // namespace KOZ
