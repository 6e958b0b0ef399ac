#include "foundation/widgets/pulses/PulseAnimationComponent.h"

COMPONENT(PulseAnimationComponent, Component)
