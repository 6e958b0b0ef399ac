#pragma once

#include "engine/draw/Line.h"

class RopeScript;

/// Lays the Line beside it through a row of objects, wherever they go. Those that are gone are passed over.
class LineThroughNodes : public Component {
public:
    using Needs = Engine::Companions<Engine::Line>;

    const std::vector<Ref<Object>>& Nodes() const { return nodes; }
    void AddNode(Ref<Object> node);

protected:
    static constexpr float fadeRate = 2; ///< part of the way to another colour in a second

    void OnCreated() override { line = Get<Engine::Line>(); }
    void OnLateFrame() override { Redraw(); }
    void Redraw();

    Ref<Engine::Line> line;
    std::vector<Ref<Object>> nodes;
};

/// Shows a rope that is laid out in the scene: the active objects at and below it with "Segment" in their
/// names, in their order.
class Rope2dLine : public LineThroughNodes {
public:
    int oderInLayer = 0;
    /// Where a segment, other than "Segment_(0)", is hinged to a HookFollow, the line goes on to its target.
    bool isIncludeTopHook = false;

    /// With `isIncludeTopHook` there must be one at least.
    void SetManualNodes(std::vector<Ref<Object>> to);
    /// Tears it at its middle node, which then belongs to neither half. The second half gets a line of its
    /// own, the object "NewRope". Throws when the rope is too short for that.
    void SetBreakRope();
    /// For `RopeScript::OnNodeCreated`.
    void RopeScript_OnNodeCreated(RopeScript& rope, Object& node);

    void SetNewLineOrder(int order) { line->SetOrder(order); }
    void SetAddLineOrder(int order) { line->SetOrder(line->Order() + order); }
    void SetDefaultLineOrder() { line->SetOrder(defaultOrderInLayer); }

    /// The line's colour is always on its way to these two.
    void LerpColor(Color color) { targetColor = color; }
    void LerpColor_A(float alpha) { targetColorA = alpha; }

    FIELDS(oderInLayer, isIncludeTopHook, targetColor, targetColorA)

protected:
    void OnCreated() override;
    void OnPhysicsStep() override;

private:
    void AddHookPoints(const Object& segment);
    Ref<Rope2dLine> NewRopeLikeThis() const;

    Color targetColor{0, 0, 0, 0};
    float targetColorA = 1;
    int defaultOrderInLayer = 0;
};
