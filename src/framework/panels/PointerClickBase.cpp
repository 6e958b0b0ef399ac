/*
 * Registers the tap components; their behaviour is inline in the class definitions.
 */
#include "framework/panels/PointerClickBase.h"

namespace KOZ {

COMPONENT(PointerClickBase, Component, Click)
COMPONENT(PointerClickHandler, PointerClickBase)

} // namespace KOZ
