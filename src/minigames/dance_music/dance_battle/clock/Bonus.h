#pragma once

#include "engine/draw/Camera.h"
#include "engine/draw/Particles.h"
#include "minigames/dance_music/dance_battle/clock/Timer.h"

namespace Game::RurerEdar::DanceBattle::Scripts {

/// More time, for whoever catches it on its way up. It needs a collider.
class Bonus : public Component {
public:
    Event<Bonus&> OnClicked;

    void OnFrame() override;
    void OnPointerPressed() override { OnClicked.Raise(*this); }

private:
    float speed = 2;             ///< units/s
    float heightForDisable = 12; ///< world y
    FIELDS(speed, heightForDisable)
};

/// Lets bonuses rise from the lower edge of the screen until the clock has run out.
class BonusFactory : public Component {
public:
    void Activate() { Start(spawnLoop, CreationRoutine()); }
    /// Those in the air vanish.
    void Stop();
    /// An active one: one that was used before, or a new one.
    Ref<Bonus> GetBonus();

    void OnCreated() override { timer->OnCompleted.Add(this, &BonusFactory::Stop); }

private:
    Steps CreationRoutine();
    void Bonus_OnClicked(Bonus& bonus);

    Ref<Engine::Camera> camera;
    Ref<Bonus> bonusTemplate;
    float delay = 10; ///< s between two
    Ref<Timer> timer;
    Ref<Engine::Particles> popParticle;
    float spawnBorderHorizontal = 1; ///< units that stay free at both sides
    std::vector<Ref<Bonus>> bonuses;
    Running spawnLoop;
    FIELDS(camera, bonusTemplate, delay, timer, popParticle, spawnBorderHorizontal)
};

} // namespace Game::RurerEdar::DanceBattle::Scripts
