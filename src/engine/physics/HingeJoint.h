#pragma once

#include "engine/physics/Body.h"

class b2Joint;

namespace Engine {

/// Pins the Body beside it to another one, so that the two can only turn about that pin: a link of a chain, a
/// lamp on its hook. They are pinned as they stand in the next physics step, and pass through each other.
///
/// While either is switched off it waits; afterwards it pulls them together again. A body needs a collider to
/// turn at all; a trigger will do.
class HingeJoint : public Component {
public:
    using Needs = Companions<Body>;

    const Ref<Body>& ConnectedBody() const { return connectedBody; }
    /// None: it holds nothing. To hang a thing on the wall, connect it to a kinematic body.
    void Connect(Ref<Body> to);

    FIELDS(connectedBody, anchor, limits)

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    friend class Hinges;
    /// How the two stood when they were pinned.
    struct Rest {
        Vec2 pin;   ///< in the other's space
        float turn; ///< degrees against the other
    };

    Ref<Body> connectedBody;
    Vec2 anchor; ///< the pin, in its own space
    Vec2 limits; ///< degrees that it may turn from how it was pinned, the least and the most; equal: any
    Ref<Body> body;
    std::optional<Rest> rest;
    b2Joint* joint = nullptr;
};

} // namespace Engine
