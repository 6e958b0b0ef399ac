/*
 * Registers the component; the turning itself happens inline, frame by frame.
 */
#include "framework/panels/EndlessRotation.h"

namespace KOZ {

COMPONENT(EndlessRotation, Component)

} // namespace KOZ
