#include "minigames/sport/stack_jump/bonuses/Bonus.h"

#include "engine/physics/Contact.h"
#include "foundation/patterns/EnumerableExtensions.h"

namespace Game::StackJump {

COMPONENT(Bonus, Component)
COMPONENT(BonusFactory, Component)
COMPONENT(BonusCollector, Component)

Bonus& BonusFactory::CreateBonus(BonusType type) {
    Bonus& bonus = GetBonus(type);
    bonus.object->SetActive(true);
    return bonus;
}

Bonus& BonusFactory::GetBonus(BonusType type) {
    for (const Ref<Bonus>& bonus : bonuses)
        if (bonus->bonusType == type) return *bonus;
    for (const Ref<Bonus>& prefab : bonusPrefabs)
        if (prefab->bonusType == type) return *bonuses.emplace_back(Engine::Copy(*prefab));
    throw std::invalid_argument(Text("no template for the bonus ", int(type)));
}

void BonusCollector::OnContactEnter(const Engine::Contact& contact) {
    const auto bonus = contact.object.Get<Bonus>();
    if (bonus && bonusActivator && bonusActivator->IsCanActivate(bonus->bonusType))
        animatedTransitionToIdle->TryToSetNextTransition(
            EnumerableExtensions::GetRandomElement(pickUpAnimations));
}

} // namespace Game::StackJump
