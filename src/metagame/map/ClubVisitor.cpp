#include "metagame/map/ClubVisitor.h"

namespace Map {

COMPONENT(ClubVisitor, Component)

void ClubVisitor::OnCreated() { Contestant::Master(character, pose).Dress(*object, holds); }

} // namespace Map
