#pragma once

#include "clubs/sport_water/sport/physics_props/PropBodies.h"
#include "location/core/MovableActivity.h"

namespace Location::SportClub {

/// A thing that falls where it is let go, and slides back from outside its area. Its own collider is the
/// trigger by which fingers find it; its solid shape is a child. See the template "Location/Sport/Ball".
class PhysicsProp : public MovableActivity {
public:
    explicit PhysicsProp(Vec3 restingPoint = {}) : topCenterPosition(restingPoint) {}

    void OnDragStart() override;
    void OnDragEnd() override;
    void BackOnStart() override;
    /// Off the floor: its shape must not be stretched.
    void Hop() override;
    /// To `topCenterPosition`, if it is beside or below its area.
    void CorrectPosition();

    FIELDS(posXMax, posXMin, posYMin, topCenterPosition)

protected:
    void OnCreated() override;
    /// One that was squeezed out of its pen comes back, instead of falling for ever.
    void OnPhysicsStep() override;
    /// In a doll's hand. Fingers find it there, but it pushes nothing: it would shoot the others out of their
    /// pen.
    void Freeze();
    /// It falls again.
    void Unfreeze();

    Ref<PropBody> body;

private:
    float posXMax = 0, posXMin = 0, posYMin = 0; ///< its area, in its parent
    Vec3 topCenterPosition;                      ///< in its parent
};

/// For dolls' hands, and to drop through the basket. It needs a SportBallController.
class SportBallActivity : public PhysicsProp {
public:
    SportBallActivity() : PhysicsProp({0, 2.55f, 0}) {}

    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;

private:
    void LeaveBasket();
};

/// Only dolls take it. It needs a TrampolinePillowController.
class TrampolinePillowActivity : public PhysicsProp {
public:
    TrampolinePillowActivity() : PhysicsProp({0, 2.3f, 0}) {}

    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
};

/// It needs a PillowCubeController.
class PillowCubeActivity : public PhysicsProp {
public:
    PillowCubeActivity() : PhysicsProp({0, 3.9f, 0}) {}

    void Action(ActivityTaker* place) override;
    void BreakAction(ActivityTaker* place) override;
};

/// Lies on the floor below a thing that bounces, and is smaller the higher that is. It is not seen while the
/// thing is dragged or in a doll's hand.
class PropShadow : public Component {
protected:
    void OnCreated() override { size = transform->Scale(); }
    void OnLateFrame() override;

private:
    Ref<MovableActivity> of;
    Vec3 size;
    FIELDS(of)
};

} // namespace Location::SportClub
