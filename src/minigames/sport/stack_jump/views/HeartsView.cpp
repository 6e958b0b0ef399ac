#include "minigames/sport/stack_jump/views/HeartsView.h"

namespace Game::StackJump {

COMPONENT(Heart, Component)
COMPONENT(HeartsView, Component)

constexpr float fillDelay = 1; // s

void Heart::SetForce(bool fill) {
    isFilled = fill;
    image->SetActive(fill);
}

void Heart::Fill() {
    isFilled = true;
    fillParticle->Play();
    Start(filling, ShowFullLater());
}

Steps Heart::ShowFullLater() {
    co_await Seconds(fillDelay);
    image->SetActive(true);
}

void Heart::Loss() {
    StopFillCoroutine();
    emptyParticle->Play();
    SetForce(false);
}

void HeartsView::Initialize(int currentHealth, int maxHealth) {
    for (int index = 0; index < maxHealth; ++index) {
        hearts.push_back(Engine::Copy(*heartPrefab, object));
        hearts.back()->SetForce(index < currentHealth);
    }
}

} // namespace Game::StackJump
