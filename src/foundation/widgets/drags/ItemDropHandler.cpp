#include "foundation/widgets/drags/ItemDropHandler.h"

COMPONENT(ItemDropHandler, Component)
