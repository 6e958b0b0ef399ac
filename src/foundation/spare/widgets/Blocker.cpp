#include "foundation/spare/widgets/Blocker.h"

COMPONENT(Blocker, Component)
