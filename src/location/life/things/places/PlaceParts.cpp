#include "location/life/things/places/PlaceParts.h"

namespace Location {

COMPONENT(HillController, Component, PlayParticle)
COMPONENT(WoodenSportInventarController, Component)

void HillController::PlayParticle(int index) {
    if (size_t(index) < particles.size() && particles[size_t(index)]) particles[size_t(index)]->Play();
}

} // namespace Location
