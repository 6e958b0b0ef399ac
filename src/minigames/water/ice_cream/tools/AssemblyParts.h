#pragma once

#include "engine/draw/Particles.h"
#include "engine/draw/SpriteRenderer.h"
#include "minigames/water/ice_cream/recipe/IceCreamData.h"

namespace IceCream {

class IAssemblyPart {
public:
    virtual ~IAssemblyPart() = default;
    virtual IceCreamData::Part GetPartData() const = 0;
    /// Shows how the part gets from the hand onto the stand.
    virtual void Pour() = 0;
};

/// Tells which part a tool brings to the stand.
class AAssemblyPart : public Component, public IAssemblyPart {
public:
    IceCreamData::Part GetPartData() const override { return data; }
    void Pour() override {
        if (shower) shower->Play();
    }

    FIELDS(spriteRenderer, data, shower)

protected:
    Ref<Engine::SpriteRenderer> spriteRenderer;
    Ref<Engine::Particles> shower; ///< of syrup or sprinkles; none for what is put down in one piece

private:
    IceCreamData::Part data;
};

/// A cone, a ball or a sprinkle. Its tray has a picture of its own; this one is seen only in the hand.
class TrayAssemblyPart : public AAssemblyPart {
public:
    void EnableImage() { spriteRenderer->SetEnabled(true); }
    void DisableImage() { spriteRenderer->SetEnabled(false); }
};

/// A syrup bottle, which tilts as it nears the stand.
class BottleAssemblyPart : public AAssemblyPart {
public:
    float RotationSpeed() const { return rotationSpeed; }
    /// From now on it may tilt.
    void RotateForPouring() { canRotate = true; }
    /// False as soon as it is let go: on its way home it may pass the stand once more.
    bool IsCarried() const { return canRotate; }
    /// Tilts it for where it is now. Left of the middle it stays as it is.
    void ChekRotation();
    void BackRotation();

    FIELDS(rotationSpeed, finishPosition)

protected:
    void OnCreated() override;

private:
    float rotationSpeed = 0.3f;    ///< s that it takes to turn upright
    Ref<Transform> finishPosition; ///< where it is tilted fully, and by how much

    bool canRotate = false;
    Vec3 startRotation;
    float maxDistance = 0; ///< from its place to `finishPosition`

    float DistanceToFinish() const;
};

} // namespace IceCream
