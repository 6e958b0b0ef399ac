#include "foundation/economy/CollectorCounterView.h"

namespace Game::Scripts::AnimatedObjectsFlightModule {

using GameResources::AnimatedAccrualConsumption::ResourceItemFactory;

void CollectorCounterView::SetCount(int to) {
    count = to;
    text->SetText(Text(count));
}

void CollectorCounterView::PlayCollectAnimation(int amount, Vec3 position,
                                                Ref<Common::PositionCalculation> given) {
    if (!given) given = positionCalculation;
    if (given) position = given->CalculatePosition(position);
    const Vec3 target = (targetPosition ? targetPosition.Get() : transform)->Position();
    flight
        .Play(*this, *Get<ResourceItemFactory>(), amount, position, target, {},
              [this](int part) { UpdateCount(part); })
        .Then(this, [this] { OnCompleted.Raise(); });
}

void CollectorToViewMediator::SetCollector(Ref<Interfaces::ICollector<>> to) {
    if (collector) collector->OnCollected.Remove(this, &CollectorToViewMediator::OnCollected);
    collector = to;
    if (collector) collector->OnCollected.Add(this, &CollectorToViewMediator::OnCollected);
}

void CollectorToViewMediator::OnCollected(int count, Vec3 position) {
    collectorCounterView->PlayCollectAnimation(count, position);
}

COMPONENT(CollectorCounterView, Component)
COMPONENT(CollectorToViewMediator, Component)

} // namespace Game::Scripts::AnimatedObjectsFlightModule
