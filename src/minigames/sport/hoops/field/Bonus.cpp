#include "minigames/sport/hoops/field/Bonus.h"

#include "framework/audio/AudioController.h"

namespace Game::SportClub::Hoops::Scripts {

COMPONENT(Bonus, Component)
COMPONENT(TimerBonus, Bonus)
COMPONENT(TimerBonusFactory, Component)

constexpr float extraTime = 5; // s

void TimerBonus::Collect(const IEntity& identifier) {
    object->SetActive(false);
    const bool isOver = fixedUpdateTimer->CurrentTime() <= 0; // her last jump ends after that
    if (identifier.Identifier() != Entities::Player || isOver) return;
    fixedUpdateTimer->AddTime(extraTime);
    KOZ::AudioController::PlaySound("SFX_take_time_up");
}

Ref<TimerBonus> TimerBonusFactory::CreateBonus() {
    for (const auto& bonus : bonuses)
        if (!bonus->object->IsActive()) return bonus;
    bonuses.push_back(Engine::Copy(*timerBonusPrefab)->Get<TimerBonus>());
    bonuses.back()->SetTimer(fixedUpdateTimer);
    return bonuses.back();
}

} // namespace Game::SportClub::Hoops::Scripts
