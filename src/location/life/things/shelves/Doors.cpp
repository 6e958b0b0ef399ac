#include "location/life/things/shelves/Doors.h"

#include "location/life/things/shelves/SlotHolder.h"
#include "location/sounds/LocationSounds.h"

namespace Location {

COMPONENT(SwappingDoor, StationaryActivity)
COMPONENT(ShelfDoorActivity, SwappingDoor)
COMPONENT(SimpleDoorActivity, SwappingDoor)

void SwappingDoor::Action(ActivityTaker*) {
    LocationSounds::PlayActionSound(isClosedDoors ? ActionsTypes::DOOR_CLOSE : ActionsTypes::DOOR_OPEN,
                                    idSoundType);
    for (const auto& collider : Behind())
        if (collider) collider->SetEnabled(isClosedDoors);
    if (changeDoor) changeDoor->SetActive(true);
    object->SetActive(false);
}

std::vector<Ref<Engine::Collider>> ShelfDoorActivity::Behind() const {
    std::vector<Ref<Engine::Collider>> colliders;
    for (const auto& place : objectsIn)
        if (const auto slot = place ? place->Get<ItemPosition>() : nullptr; slot && slot->Item)
            colliders.push_back(slot->Item->Get<Engine::Collider>());
    return colliders;
}

} // namespace Location
