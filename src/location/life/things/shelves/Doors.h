#pragma once

#include "location/core/StationaryActivity.h"

namespace Location {

/// A door is two objects, shut and open; a tap on one shows the other in its place. Fingers find what is
/// behind it only while it is open.
class SwappingDoor : public StationaryActivity {
public:
    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override {}

    FIELDS(changeDoor, isClosedDoors, idSoundType)

protected:
    /// The colliders of the things behind it; some may be none.
    virtual std::vector<Ref<Engine::Collider>> Behind() const = 0;

private:
    Ref<Object> changeDoor;
    bool isClosedDoors = false; ///< a tap sounds like shutting, and switches the colliders on
    int idSoundType = 0;
};

/// Before slots, whatever lies in them.
class ShelfDoorActivity : public SwappingDoor {
protected:
    std::vector<Ref<Engine::Collider>> Behind() const override;

private:
    std::vector<Ref<Object>> objectsIn;
    FIELDS(objectsIn)
};

/// Before things that are always the same.
class SimpleDoorActivity : public SwappingDoor {
protected:
    std::vector<Ref<Engine::Collider>> Behind() const override { return objectsIn; }

private:
    std::vector<Ref<Engine::Collider>> objectsIn;
    FIELDS(objectsIn)
};

} // namespace Location
