#include "foundation/patterns/UniqueID.h"

namespace CustomComponents {

COMPONENT(UniqueID, Component)

} // namespace CustomComponents
