#include "foundation/economy/ResourceViewInteractive.h"

namespace GameResources::AnimatedAccrualConsumption {

using Self = ResourceViewInteractive;
using Engine::Tween;

constexpr float hop = 0.3f;      // how much the icon grows each time that something leaves or reaches it
constexpr float hopTime = 0.25f; // s

void Self::OnShown() {
    OnCallAccrue.Add(this, &Self::AddAccrue);
    OnCallConsume.Add(this, &Self::AddConsume);
    OnCallRefuse.Add(this, &Self::ShakeHead);
    Get<ShowHideState>()->OnStateChanged.Add(this, &Self::OnStateChanged);
}

void Self::OnHidden() {
    OnCallAccrue.Remove(this, &Self::AddAccrue);
    OnCallConsume.Remove(this, &Self::AddConsume);
    OnCallRefuse.Remove(this, &Self::ShakeHead);
    if (auto state = Get<ShowHideState>()) state->OnStateChanged.Remove(this, &Self::OnStateChanged);
}

void Self::Add(std::vector<Operation>& operations, int count, ResourceType type, Vec3 position) {
    if (type != Get<ResourceView>()->Type()) return;
    operations.push_back({count, position});
    if (ignoreShowHideState) return PlayOperations();
    ComeIntoView();
}

void Self::ComeIntoView() {
    CancelCalls();
    CallAfter(timeoutForHide, {Get<ShowHideState>().Get(), &ShowHideState::Hide}); // also while switched off
    Get<ShowHideState>()->Show();
}

void Self::ShakeHead(ResourceType type) {
    if (type != Get<ResourceView>()->Type()) return;
    if (!ignoreShowHideState) ComeIntoView();
    refusal.Play(transform);
}

void Self::OnStateChanged(ShowHideState::State state) {
    if (state == ShowHideState::State::Visible) PlayOperations();
}

void Self::PlayOperations() {
    for (const Operation& spent : std::exchange(consumeOperations, {})) Fly(spent, false);
    for (const Operation& earned : std::exchange(accrueOperations, {})) Fly(earned, true);
}

void Self::Fly(const Operation& operation, bool isEarned) {
    const Vec3 place =
        positionCalculation ? positionCalculation->CalculatePosition(operation.position) : operation.position;
    const Vec3 counter = icon->Position();
    const auto leave = [this, isEarned](int part) {
        OnResourceSpawn.Raise();
        if (!isEarned) Count(-part);
    };
    const auto arrive = [this, isEarned](int part) {
        if (isEarned) Count(part);
        OnResourceCollected.Raise();
    };
    ++flights;
    const Vec3 from = isEarned ? place : counter, to = isEarned ? counter : place;
    flight.Play(*this, *Get<ResourceItemFactory>(), operation.count, from, to, leave, arrive)
        .Then(this, &Self::EndFlight);
    OnAnimationStart.Raise();
}

void Self::Count(int change) {
    const Ref<ResourceView> view = Get<ResourceView>();
    view->SetTextCount(view->TextCount() + change);
    hopping.Complete();
    hopping = Tween::Wobble(icon, {hop, hop, 0}, hopTime);
}

void Self::EndFlight() {
    // What was earned or spent without a flight shows as well.
    if (--flights == 0 && accrueOperations.empty() && consumeOperations.empty())
        Get<ResourceView>()->ForceUpdateTextCount();
    OnAnimationComplete.Raise();
}

COMPONENT(ResourceViewInteractive, Component)

} // namespace GameResources::AnimatedAccrualConsumption
