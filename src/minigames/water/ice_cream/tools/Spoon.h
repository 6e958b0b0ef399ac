#pragma once

#include "engine/draw/Sprite.h"
#include "foundation/widgets/drags/DragObjectController.h"

namespace IceCream {

/// A scoop that fills itself at a tub. What it holds is only shown, and gets into no recipe; the stand's
/// scene does without it.
class SpoonController : public Component {
public:
    bool IceCreamTaken() const { return iceCreamTaken; }
    /// Moves over the tub, where the ball of that index grows in it.
    void OnIceCreamHolderCollisionAction(const Transform& iceHolderTransform, int iceCreamIndex);
    /// Puts its ball down, if it has one.
    void OnStandCollisionAction();
    void IncreaseBall(int index);
    void ShrinkBall();
    /// None while it is empty.
    Ref<Engine::Sprite> GetIceCreamSprite() const;
    void EnableCollider(bool enable) { coll->SetEnabled(enable); }

    FIELDS(coll, balls, ballToCenterMovementSpeed, ballIncreaseSpeed)

private:
    static constexpr int noBall = -1;

    Steps Scoop(Vec2 tub);
    Steps PutDown();

    Ref<Engine::Collider> coll;
    std::vector<Ref<Object>> balls;         ///< one for each tub, at scale 0
    float ballToCenterMovementSpeed = 0.3f; ///< s to get over a tub
    float ballIncreaseSpeed = 0.3f;         ///< s for a ball to grow or shrink

    bool iceCreamTaken = false;
    int memoriedBallIndex = noBall;
};

/// Carries the spoon, which stays where it is let go.
class SpoonDragController : public DragObjectController {
public:
    FIELDS(spoonController)

protected:
    void OnBeginDragAction() override { spoonController->EnableCollider(true); }
    void OnBackAction() override { canMove = true; }

private:
    Ref<SpoonController> spoonController;
};

/// A tub for the spoon.
class IceCreamHolderController : public Component {
public:
    int Index() const { return index; }

    FIELDS(index)

private:
    int index = 0; ///< of the spoon's ball that it fills
};

/// Fills an empty spoon that enters its trigger.
class IceCreamHolderCollisionChecker : public Component {
public:
    void OnContactEnter(const Engine::Contact& contact) override;

    FIELDS(iceCreamHolderController)

private:
    Ref<IceCreamHolderController> iceCreamHolderController;
};

} // namespace IceCream
