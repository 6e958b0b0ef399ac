#pragma once

#include "minigames/sport/stack_jump/doll/States.h"

namespace Game::StackJump {

enum class BonusType { Heart = 0, MegaJump = 1, Diamond = 2 };

/// Makes a bonus come true.
class IBonusActivator {
public:
    virtual ~IBonusActivator() = default;
    virtual bool IsCanActivate(BonusType type) const = 0;
    /// Does nothing for a type that it does not accept.
    virtual void Activate(BonusType type) = 0;
};

/// A present that rides in on a pillow.
class Bonus : public Component {
public:
    BonusType bonusType = BonusType::Heart;

    void PickUp() { object->SetActive(false); }

    FIELDS(bonusType)
};

class BonusFactory : public Component {
public:
    /// An active one. There is one of each type: the one before is long gone when its turn comes again.
    Bonus& CreateBonus(BonusType type);

private:
    Bonus& GetBonus(BonusType type);

    std::vector<Ref<Bonus>> bonusPrefabs;
    FIELDS(bonusPrefabs)

    std::vector<Ref<Bonus>> bonuses;
};

/// When the doll touches a bonus, she will land with a cheer. The bonus itself comes with the landing.
class BonusCollector : public Component {
public:
    void Initialize(Ref<IBonusActivator> activator) { bonusActivator = activator; }

private:
    void OnContactEnter(const Engine::Contact& contact) override;

    Ref<AnimatedTransitionToIdle> animatedTransitionToIdle;
    std::vector<std::string> pickUpAnimations{"stack_heart_pickup", "stack_heart_pickup_2"};
    FIELDS(animatedTransitionToIdle, pickUpAnimations)

    Ref<IBonusActivator> bonusActivator;
};

} // namespace Game::StackJump
