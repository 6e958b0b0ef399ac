/*
 * Sends up balloons that add time to the clock when they are pressed. A coroutine places one after
 * each delay, until the clock's end or a call of Stop() ends it. Balloons are not destroyed but
 * switched off, and GetBonus() takes one of those before it copies the template.
 */
#include "minigames/dance_music/dance_battle/clock/Bonus.h"

#include "framework/audio/AudioController.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

constexpr float bonusTime = 5;             // s
constexpr Vec3 balloonMiddle{0, -1.2f, 0}; // it hangs below its origin

COMPONENT(Bonus, Component)
COMPONENT(BonusFactory, Component)

void Bonus::OnFrame() {
    transform->SetPosition(transform->Position() + Vec3{0, speed * Time::Delta(), 0});
    // Being inactive is also what marks it as free for GetBonus().
    if (transform->Position().y >= heightForDisable) object->SetActive(false);
}

Steps BonusFactory::CreationRoutine() {
    while (true) {
        co_await Seconds(delay);
        const Vec3 left = camera->ViewportToWorld({0, 0, 0}), right = camera->ViewportToWorld({1, 0, 0});
        // With edges at -8 and 8 and a border of 1, a draw of -7.6 becomes -7. The view must be at
        // least two borders wide, or std::clamp gets its bounds in the wrong order.
        const float x = std::clamp(Random::Float(left.x, right.x), left.x + spawnBorderHorizontal,
                                   right.x - spawnBorderHorizontal);
        GetBonus()->transform->SetPosition({x, left.y, 0});
    }
}

Ref<Bonus> BonusFactory::GetBonus() {
    for (const Ref<Bonus>& bonus : bonuses) {
        if (bonus->object->IsActive()) continue;
        bonus->object->SetActive(true);
        return bonus;
    }
    const Ref<Bonus> bonus = bonuses.emplace_back(Engine::Copy(*bonusTemplate));
    // Done once for each copy: a reused bonus still has its handler.
    bonus->OnClicked.Add(this, &BonusFactory::Bonus_OnClicked);
    return bonus;
}

void BonusFactory::Bonus_OnClicked(Bonus& bonus) {
    bonus.object->SetActive(false);
    popParticle->transform->SetPosition(bonus.transform->Position() + balloonMiddle);
    popParticle->Play();
    timer->AddTime(bonusTime);
    KOZ::AudioController::PlaySound("SFX_take_time_up");
}

void BonusFactory::Stop() {
    Engine::Stop(spawnLoop);
    for (const Ref<Bonus>& bonus : bonuses) bonus->object->SetActive(false);
}

} // namespace Game::RurerEdar::DanceBattle::Scripts
