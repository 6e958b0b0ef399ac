#pragma once

#include "minigames/sport/stack_jump/views/HeartsView.h"

namespace Game::StackJump {

/// Her hearts.
class Health : public Component {
public:
    Event<> OnAddHealth, OnLeftHealth;

    int CurrentHealth() const { return currentHealth; }
    int MaxHealth() const { return maxHealth; }
    /// Nothing happens when all are full.
    void AddHealth();
    void RemoveHealth();

private:
    int currentHealth = 1, maxHealth = 3;
    FIELDS(currentHealth, maxHealth)
};

/// Keeps the row of hearts in step with `Health`.
class HealthMediator : public Component {
public:
    void Initialize(HeartsView& view);

private:
    void OnCreated() override;

    Ref<Health> health;
    FIELDS(health)

    Ref<HeartsView> heartsView;
};

} // namespace Game::StackJump
