#include "foundation/widgets/ItemDropHandler.h"

COMPONENT(ItemDropHandler, Component)
