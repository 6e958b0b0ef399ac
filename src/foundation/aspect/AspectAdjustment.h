#pragma once

#include "engine/Engine.h"

// Fits a scene to the screen's shape. Shapes are a width and a height: [16, 9].
namespace Game::Scripts::Components::AspectAdjustment {

/// How much of a change this screen needs: nothing at the reference shape, all at the target's and beyond.
struct Adjustment {
    Vec2 referenceAspect{16, 9}, targetAspect{4, 3};
    Curve curve = Curve::Linear(0, 0, 1, 1);

    float GetEvaluatedRatio() const;

    FIELDS(referenceAspect, targetAspect, curve)
};

/// Moves an element of the UI towards another place, again whenever the window changes, unless it has been
/// moved away meanwhile.
class AspectAnchorPosition : public Component {
public:
    FIELDS(adjustment, targetAnchoredPosition)

protected:
    void OnCreated() override;

private:
    void Fit();

    Adjustment adjustment;
    Vec2 targetAnchoredPosition;
    Vec2 plainPosition; ///< at the reference shape
    Vec2 place;         ///< where this has put it
};

/// Moves a thing of the scene towards another place, again whenever the window changes.
class AspectPosition : public Component {
public:
    FIELDS(adjustment, targetPosition)

protected:
    void OnCreated() override;

private:
    void Fit();

    Adjustment adjustment;
    Vec3 targetPosition; ///< local, like its plain one
    Vec3 plainPosition;  ///< at the reference shape
};

/// Scales a flat thing towards another size, again whenever the window changes; its z scale becomes 0.
class AspectScale : public Component {
public:
    FIELDS(adjustment, targetScale)

protected:
    void OnCreated() override;

private:
    void Fit();

    Adjustment adjustment;
    Vec2 targetScale{1, 1};
    Vec2 plainScale; ///< at the reference shape
};

/// Raises an event when it is created on a screen of certain shapes.
class AspectAction : public Component {
public:
    /// The screen against the reference shape.
    enum class Ratio {
        Smaller = 1, ///< narrower
        Bigger = 2,  ///< wider
        Equals = 4,  ///< within a hundredth
    };

    Event<> onSelectedRatio;

    FIELDS(referenceAspect, ratio, onSelectedRatio)

protected:
    void OnCreated() override;

private:
    Vec2 referenceAspect{16, 9};
    std::vector<Ratio> ratio{Ratio::Bigger}; ///< any of these
};

} // namespace Game::Scripts::Components::AspectAdjustment

/// Gives a camera a window on the screen that is the wider the more the screen's shape differs from 20:9.
class AspectCameraKeeper : public Component {
protected:
    void OnStarted() override;
};
