#pragma once

#include "foundation/Kinds.h"

namespace Location::WaterClub {

/// The lift of a slide. It waits at the bottom with open doors.
class ElevatorController : public Component {
public:
    void OpenDoor();
    void CloseDoor();
    /// The cabin sets off half a second later.
    void MoveUp();
    void MoveMiddle();
    void MoveDown();
    /// Its rider is gone: it is at the bottom at once, and opens.
    void ComeBack();

    Transform& Lift() const { return *lift; }
    Transform& InPosition() const { return *inPosition; }

    FIELDS(lift, leftDoor, rightDoor, inPosition, upPosition, middlePosition, downPosition)

protected:
    void OnStarted() override { OpenDoor(); }

private:
    void MoveDoors(float width, ActionsTypes sound);
    void MoveTo(float height, float seconds);

    Ref<Transform> lift; ///< the cabin
    Ref<Transform> leftDoor, rightDoor;
    /// Where a doll steps in. Not a child of the cabin: the next one may come while that is still on its way
    /// down.
    Ref<Transform> inPosition;
    float upPosition = 0, middlePosition = 0, downPosition = 0; ///< the cabin's local heights
};

} // namespace Location::WaterClub
