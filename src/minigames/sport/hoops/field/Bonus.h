#pragma once

#include "foundation/Interfaces.h"
#include "foundation/time/FixedUpdateTimer.h"

namespace Game::SportClub::Hoops::Scripts {

enum class Entities { Player = 0, Enemy = 1 };

using IEntity = ::Game::Scripts::Interfaces::IIdentifier<Entities>;
using ::Game::Scripts::Common::FixedUpdateTimer;

/// Waits in a hoop for the doll who lands there.
class Bonus : public Component {
public:
    virtual void Collect(const IEntity& identifier) = 0;
};

/// More time for the player. The opponent only takes it away.
class TimerBonus : public Bonus {
public:
    void SetTimer(Ref<FixedUpdateTimer> timer) { fixedUpdateTimer = std::move(timer); }
    void Collect(const IEntity& identifier) override;

private:
    Ref<FixedUpdateTimer> fixedUpdateTimer;
};

class TimerBonusFactory : public Component {
public:
    /// One that has been collected, or else a new one.
    Ref<TimerBonus> CreateBonus();

private:
    Ref<Object> timerBonusPrefab;
    Ref<FixedUpdateTimer> fixedUpdateTimer;
    std::vector<Ref<TimerBonus>> bonuses;
    FIELDS(timerBonusPrefab, fixedUpdateTimer)
};

} // namespace Game::SportClub::Hoops::Scripts
