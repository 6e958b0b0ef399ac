#include "minigames/sport/stack_jump/bonuses/Health.h"

namespace Game::StackJump {

COMPONENT(Health, Component)
COMPONENT(HealthMediator, Component)

void Health::AddHealth() {
    if (currentHealth >= maxHealth) return;
    ++currentHealth;
    OnAddHealth.Raise();
}

void Health::RemoveHealth() {
    --currentHealth;
    OnLeftHealth.Raise();
}

void HealthMediator::OnCreated() {
    health->OnLeftHealth.Add(this, [this] { heartsView->Loss(health->CurrentHealth()); });
    health->OnAddHealth.Add(this, [this] { heartsView->Fill(health->CurrentHealth() - 1); });
}

void HealthMediator::Initialize(HeartsView& view) {
    heartsView = &view;
    view.Initialize(health->CurrentHealth(), health->MaxHealth());
}

} // namespace Game::StackJump
