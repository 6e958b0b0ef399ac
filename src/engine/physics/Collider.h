#pragma once

#include "engine/physics/Contact.h"

namespace Engine {

class Body;
class Simulation;
struct Presence;

/// A part of a shape: one point is a circle, two are a line, more a convex polygon.
struct ShapePart {
    std::array<Vec2, 8> points;
    int count = 0;
    float radius = 0;
};

/// The outline with which an object touches others and is found by touches. It belongs to the nearest Body on
/// its object or above; without one it is scenery, which code may move as well.
///
/// Any two meet unless they belong to the same object or Body, or neither ever moved. It follows its
/// transform, scale and mirroring included; at scale 0 it touches nothing.
class Collider : public Component {
public:
    Collider();
    ~Collider() override;

    /// A trigger tells of contacts but pushes nothing.
    bool IsTrigger() const { return trigger; }
    void SetTrigger(bool on) { trigger = on, Change(); }
    Vec2 Offset() const { return offset; }
    void SetOffset(Vec2 to) { offset = to, Change(); }

    /// None for scenery, and while it is out of the world.
    Ref<Body> GetBody() const;
    /// They touched in the last physics step.
    bool Touches(const Collider& other) const;
    /// These two pass through each other from now on.
    void Ignore(const Collider& other, bool on = true);

    FIELDS(trigger, offset, friction, bounce)

protected:
    /// Adds its parts, each point taken through `to`.
    virtual void Build(const Matrix& to, std::vector<ShapePart>& parts) const = 0;
    /// Its shape is another; call it after each such change.
    void Change() { isChanged = true; }
    /// Of the picture on the same object, or of its rectangle in the UI; nothing without one.
    Rect PictureBounds() const;

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;

    Vec2 offset;

private:
    friend class Simulation;
    friend class Pairs;

    bool trigger = false;
    bool isChanged = false;
    bool ignoresSome = false;
    bool hasMoved = false;              ///< without a body, ever; also while it was switched off
    std::optional<Vec2> stoodAt;        ///< when it last came into the simulation without a body
    float friction = 0.4f;              ///< 0: ice
    float bounce = 0;                   ///< 1: comes back as fast as it came
    const unsigned number;              ///< later ones have higher numbers
    std::unique_ptr<Presence> presence; ///< in the simulation, while shown
};

} // namespace Engine
