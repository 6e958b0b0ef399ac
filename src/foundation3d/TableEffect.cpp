#include "foundation3d/TableEffect.h"

COMPONENT(TableEffect, Component)

void TableEffect::OnContactEnter3D(const Engine::Contact3D& contact) {
    if (contact.isTrigger || contact.object.tag != ball) return;
    particle->transform->SetPosition(contact.points.front().at);
    particle->Play();
}
