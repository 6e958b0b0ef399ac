/*
 * Keeps a row of nodes and rebuilds the line's points from it after every change and in each late
 * frame. A `Rope2dLine` fills the row from the segments below it, from nodes a `RopeScript`
 * reports, or from a list given by hand, and adds hook targets where wanted. Breaking splits the
 * row between this rope and a new one.
 */
#include "foundation/ropes/RopeLines.h"

#include "engine/physics/HingeJoint.h"
#include "foundation/ropes/HookFollow.h"

using namespace Engine;

COMPONENT(LineThroughNodes, Component)
COMPONENT(Rope2dLine, LineThroughNodes, SetBreakRope, SetNewLineOrder, SetAddLineOrder, SetDefaultLineOrder,
          LerpColor, LerpColor_A)

void LineThroughNodes::AddNode(Ref<Object> node) {
    nodes.push_back(std::move(node));
    Redraw();
}

void LineThroughNodes::Redraw() {
    line->points.clear();
    // The points are in this object's own space, so they go stale when it or a node moves.
    for (const Ref<Object>& node : nodes)
        if (node) line->points.push_back(transform->ToLocal(node->transform->Position()));
}

void Rope2dLine::OnCreated() {
    // Must come first: it sets `line`, which `AddNode` draws into.
    LineThroughNodes::OnCreated();
    for (const Ref<Transform>& part : object->GetAllBelow<Transform>()) {
        Object& segment = *part->object;
        if (segment.name.find("Segment") == std::string::npos) continue;
        AddNode(&segment);
        if (segment.name.find("Segment_(0)") == std::string::npos) AddHookPoints(segment);
    }
    defaultOrderInLayer = oderInLayer;
    SetDefaultLineOrder();
}

void Rope2dLine::AddHookPoints(const Object& segment) {
    if (!isIncludeTopHook) return;
    for (const Ref<HingeJoint>& hinge : segment.GetAllBelow<HingeJoint>(true)) {
        // From the hinge to the body it hangs on, to that body's follower, to what this follows.
        // Any of these may be absent, and then no point is added.
        const Ref<Body>& holder = hinge->ConnectedBody();
        const Ref<HookFollow> follower = holder ? holder->Get<HookFollow>() : nullptr;
        if (follower && follower->target) AddNode(follower->target->object);
    }
}

void Rope2dLine::RopeScript_OnNodeCreated(RopeScript&, Object& node) {
    AddNode(&node);
    AddHookPoints(node);
}

void Rope2dLine::OnPhysicsStep() {
    const float part = fadeRate * Time::Delta();
    for (Color& color : line->colors) {
        color = Mix(color, targetColor, part);
        color.a = Mix(color.a, targetColorA, part);
    }
}

void Rope2dLine::SetManualNodes(std::vector<Ref<Object>> to) {
    if (isIncludeTopHook && to.empty()) throw std::out_of_range("a rope without nodes has no hook");
    nodes = std::move(to);
    Redraw();
    // Only the last node is asked for hooks, so their points end the row. `back()` must not be
    // called on an empty one.
    if (!nodes.empty() && nodes.back()) AddHookPoints(*nodes.back());
}

void Rope2dLine::SetBreakRope() {
    // The first half gets size / 2 nodes and must keep one if it has a hook, hence 2. The new rope
    // may be left empty, as its `isIncludeTopHook` is false.
    if (nodes.size() < (isIncludeTopHook ? 2u : 1u))
        throw std::out_of_range(Text("a rope of ", nodes.size(), " nodes can't break"));
    // Of 5 nodes, number 2 loses its hinge, 3 and 4 go to the new rope, and 0 and 1 stay.
    const auto middle = nodes.begin() + std::ssize(nodes) / 2;
    if (*middle) DestroyNow((*middle)->Get<HingeJoint>());
    // Before this rope's own list is replaced, since that makes `middle` invalid.
    NewRopeLikeThis()->SetManualNodes({middle + 1, nodes.end()});
    SetManualNodes({nodes.begin(), middle});
}

Ref<Rope2dLine> Rope2dLine::NewRopeLikeThis() const {
    const Ref<Rope2dLine> rope = Object::New<Rope2dLine>("NewRope");
    rope->targetColor = targetColor;
    rope->transform->SetScale(transform->WorldScale()); // the widths count in it
    Line& its = *rope->line;
    its.startWidth = line->startWidth;
    its.endWidth = line->endWidth;
    its.colors = line->colors;
    its.sprite = line->sprite;
    its.tileLength = line->tileLength;
    its.joint = line->joint;
    its.material = line->material;
    its.SetLayer(line->Layer());
    // Copied after creation, because the new rope's `OnCreated` has set its order to 0.
    its.SetOrder(line->Order());
    return rope;
}
