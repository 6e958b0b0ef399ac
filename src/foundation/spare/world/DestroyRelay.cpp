#include "foundation/spare/world/DestroyRelay.h"

namespace Game::Scripts::Components {

COMPONENT(DestroyRelay, Component)

} // namespace Game::Scripts::Components
