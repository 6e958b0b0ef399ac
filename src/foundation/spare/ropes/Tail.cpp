#include "foundation/spare/ropes/Tail.h"

COMPONENT(Tail, Component, UpdateTail)

void Tail::UpdateTail() {
    for (size_t i = tailObjects.size(); i-- > 1;) {
        const Vec3 leader = tailObjects[i - 1]->Position();
        Transform& link = *tailObjects[i];
        link.SetPosition(leader + (link.Position() - leader).Normalized() * tailDistance);
    }
}
