#include "foundation/spare/ropes/ThrownRope.h"

#include "engine/physics/HingeJoint.h"
#include "foundation/world/FingerInWorld.h"

using namespace Engine;

COMPONENT(RopeScript, Component, CreateNode)
COMPONENT(ThrowHook, Component, DoMove, SetMouseUp)
COMPONENT(RopeLine, LineThroughNodes, SetLineOrder, LerpColor_A)

constexpr Vec2 besideFinger{-1.5f, 0}; // units; there the hand does not cover the thrower
constexpr float shortestLink = 0.01f;  // units; shorter ones would be nodes without end
constexpr float unseenAlpha = 0.002f;  // a smaller difference can't be seen, and ends a fade

// ---- the hook ----

void RopeScript::OnStarted() {
    if (!(distance >= shortestLink)) {
        Log::Error(Text(Describe(), ": nodes can't be ", distance, " apart; there is no rope"));
        return SetEnabled(false);
    }
    if (!lastNode || setImmediate) lastNode = object;
    if (!setImmediate) return;
    transform->SetPosition(destiny);
    for (int nodes = int(WayToThrower().Length() / distance); nodes > 0; --nodes) CreateNode();
}

void RopeScript::OnFrame() {
    if (!throwHook) return;
    const Vec2 at = transform->Position();
    if (at != destiny) transform->SetPosition(MoveTowards(at, destiny, speed));
    if (NearlyEqual(Vec2(transform->Position()), destiny)) {
        if (!std::exchange(done, true)) lastNode->Get<HingeJoint>()->Connect(throwHook->Get<Body>());
    } else if (WayToThrower().Length() > distance) {
        CreateNode();
    }
}

void RopeScript::CreateNode() {
    const Vec2 at = Vec2(lastNode->transform->Position()) + WayToThrower().Normalized() * distance;
    const Ref<Object> node = CopyAt(*nodeTemplate, at, object);
    lastNode->Get<HingeJoint>()->Connect(node->Get<Body>());
    lastNode = node;
    OnNodeCreated.Raise(*this, *node);
}

Vec2 RopeScript::WayToThrower() const {
    return throwHook->transform->Position() - lastNode->transform->Position();
}

// ---- the thrower ----

void ThrowHook::OnCreated() {
    body = Get<Body>();
    if (!destiny) destiny = World::FindObject("HookDestiny")->transform;
    defaultDistance = Distance(body->Position(), Vec2(destiny->Position()));
    Throw(destiny->Position());
}

void ThrowHook::Throw(Vec2 to) {
    curRopeScript = CopyAt(*srcHook, transform->Position())->Get<RopeScript>();
    curRopeScript->destiny = to;
    curRopeScript->throwHook = this;
}

void ThrowHook::OnFrame() {
    if (!isFollowEnabled) return;
    if (FirstFinger::IsPressed()) {
        if (!curRopeScript) Throw(FingerInWorld());
        body->Halt();
        body->SetKinematic(true);
    }
    if (FirstFinger::IsHeld() && curRopeScript) {
        const Vec2 hook = curRopeScript->transform->Position();
        if (!useLimitMaxRange || Distance(FingerInWorld() + besideFinger, hook) < defaultDistance) DoMove();
    }
    if (FirstFinger::IsReleased()) SetMouseUp();
}

void ThrowHook::DoMove() {
    body->SetPosition(Mix(body->Position(), FingerInWorld() + besideFinger, Time::Delta() * speed));
}

// ---- its rope ----

void RopeLine::OnShown() {
    if (!ropeScript) ropeScript = Get<RopeScript>();
    ropeScript->OnNodeCreated.Add(this, &RopeLine::TakeNode);
}

void RopeLine::OnHidden() {
    if (ropeScript) ropeScript->OnNodeCreated.Remove(this, &RopeLine::TakeNode);
}

void RopeLine::LerpColor_A(float alpha) { Start(fading, Fade(alpha)); }

Steps RopeLine::Fade(float alpha) {
    while (line->colors.at(0).a != alpha) {
        float next = Mix(line->colors[0].a, alpha, fadeRate * Time::Delta());
        if (std::abs(next - alpha) < unseenAlpha) next = alpha;
        for (Color& color : line->colors) color.a = next;
        co_await NextFrame();
    }
}
