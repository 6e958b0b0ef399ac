#pragma once

#include "engine/physics/Body.h"

/// Draws its body after a target, as the end of a wire follows the hand that holds it.
class HookFollow : public Component {
public:
    using Needs = Engine::Companions<Engine::Body>;

    /// Looked at from its start on, one a frame; the last active one stays the target.
    std::vector<Ref<Transform>> targets;
    Ref<Transform> target;        ///< none: the body is left alone
    float speed = 4;              ///< part of the way in a second
    bool followImmediate = false; ///< once it has come near, it sticks to its targets for good

    void SetTarget(Ref<Transform> to) { target = std::move(to); }

    FIELDS(targets, target, speed, followImmediate)

protected:
    void OnCreated() override { body = Get<Engine::Body>(); }
    void OnStarted() override { Start(LampPosition()); }
    void OnFrame() override;

private:
    Steps LampPosition();

    Ref<Engine::Body> body;
    bool inRange = false;
};

namespace Location::SportClub {

/// The handle by which a finger, anywhere on the screen, pulls the lower end of a wire about.
class FollowWireDown : public Component {
public:
    static inline Ref<FollowWireDown> instance; ///< the last one created

    Ref<HookFollow> bottomWirePart;
    float minX = 0, maxX = 0, minY = 0, maxY = 0; ///< where the handle may go, in the world

    /// How far the finger has moved in this frame: 1 unit at most, 0 while the wire is free.
    float GetDelta() const { return delta; }
    /// Switched off, it lets the wire go.
    void SetEnableDisable(bool enable);

    FIELDS(isEnabled, bottomWirePart, minX, maxX, minY, maxY)

protected:
    void OnCreated() override { instance = this; }
    void OnFrame() override;

private:
    void Grab();
    void LetGo();

    bool isEnabled = false;
    Vec2 prevClickPos;
    float delta = 0;
};

} // namespace Location::SportClub
