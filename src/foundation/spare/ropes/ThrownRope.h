#pragma once

#include "engine/physics/Body.h"
#include "foundation/ropes/RopeLines.h"

class ThrowHook;

/// A hook that flies to `destiny` and lays a rope behind it, node by node, whose end it ties to the thrower.
/// Hook and nodes each have a Body and a HingeJoint; the hook's body is kinematic.
class RopeScript : public Component {
public:
    bool setImmediate = false; ///< it does not fly: the whole rope is there at its start
    Vec2 destiny;
    float speed = 1;    ///< units a frame
    float distance = 2; ///< between two nodes
    Ref<Object> nodeTemplate;
    Ref<ThrowHook> throwHook;
    Ref<Object> lastNode;                      ///< from which the next one hangs; the hook itself if not said
    Event<RopeScript&, Object&> OnNodeCreated; ///< when the node is joined in

    /// One more, towards the thrower.
    void CreateNode();
    /// It has arrived, and the thrower hangs on it.
    bool IsDone() const { return done; }

    FIELDS(setImmediate, destiny, speed, distance, nodeTemplate, lastNode, OnNodeCreated)

protected:
    void OnStarted() override;
    void OnFrame() override;

private:
    /// From the last node.
    Vec2 WayToThrower() const;

    bool done = false;
};

/// Throws a hook as soon as it is created, and then hangs on its rope.
class ThrowHook : public Component {
public:
    using Needs = Engine::Companions<Engine::Body>;

    bool isFollowEnabled = false;  ///< a finger anywhere on the screen draws it along
    bool useLimitMaxRange = false; ///< but not farther from the hook than it was at first
    float speed = 1;               ///< part of the way to the finger in a second
    Ref<Object> srcHook;           ///< a template with a RopeScript
    Ref<Transform> destiny;        ///< the object "HookDestiny" if not said

    /// None when the hook is gone; the next press then throws a new one at the finger.
    const Ref<RopeScript>& Rope() const { return curRopeScript; }
    /// One frame's step towards the finger.
    void DoMove();
    /// It swings freely again.
    void SetMouseUp() { body->SetKinematic(false); }

    FIELDS(isFollowEnabled, useLimitMaxRange, speed, srcHook, destiny)

protected:
    void OnCreated() override;
    void OnFrame() override;

private:
    void Throw(Vec2 to);

    Ref<Engine::Body> body;
    Ref<RopeScript> curRopeScript;
    float defaultDistance = 0;
};

/// Shows the rope of a thrown hook.
class RopeLine : public LineThroughNodes {
public:
    Ref<RopeScript> ropeScript; ///< the one beside it if not said

    void SetLineOrder(int order) { line->SetOrder(order); }
    /// Fades towards this alpha, in place of an earlier fade.
    void LerpColor_A(float alpha);

    FIELDS(ropeScript)

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void TakeNode(RopeScript&, Object& node) { AddNode(&node); }
    Steps Fade(float alpha);

    Running fading;
};
