#pragma once

#include "location/core/StationaryActivity.h"

namespace Location::DamondBonuses {

/// Diamonds that lie about. A tap raises `_onClick`, once; its template binds `Action` and `Destruction` to
/// that, or nothing happens.
class DiamondBonus : public Component {
public:
    void OnTapAction();
    /// Pays, and lets them fly into the counter.
    void Action();
    void Destruction() { Engine::Destroy(object); }
    void CanTap(bool can) { tapPossibility = can; }

private:
    int diamondRewardCount = 1;
    Event<> onClick;
    bool tapPossibility = true;
    FIELDS(diamondRewardCount, onClick, tapPossibility)
};

class DiamondBonusActivity : public StationaryActivity {
public:
    /// It never stays on, so every tap comes here.
    void Action(ActivityTaker*) override { diamondBonusController->OnTapAction(); }

private:
    Ref<DiamondBonus> diamondBonusController;
    FIELDS(diamondBonusController)
};

} // namespace Location::DamondBonuses
