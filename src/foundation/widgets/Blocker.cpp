#include "foundation/widgets/Blocker.h"

COMPONENT(Blocker, Component)
