#include "foundation/spare/world/LookAtObject.h"

COMPONENT(LookAtObject, Component)

void LookAtObject::OnFrame() {
    if (looakAtObject) transform->LookAt(looakAtObject->Position());
}
