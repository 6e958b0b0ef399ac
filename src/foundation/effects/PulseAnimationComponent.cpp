/*
 * Makes PulseAnimationComponent known to the engine as a Component, naming no methods.
 */
#include "foundation/effects/PulseAnimationComponent.h"

COMPONENT(PulseAnimationComponent, Component)
