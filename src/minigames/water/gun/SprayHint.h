#pragma once

#include "metagame/finger_hints/FingerTutorial.h"
#include "minigames/water/gun/Target.h"

namespace Game::WaterClub::WaterGun::Scripts {

/// For a child who only watches: a hand taps at a target and goes along with it, until she touches.
class SprayHint : public Component {
public:
    void OnShown() override {
        idle = 0;
        hasBegun = false;
    }
    void OnHidden() override { Hide(); }
    void OnFrame() override;

private:
    void Hide();
    bool IsShowable(const Ref<Target>& candidate) const;
    Ref<Target> Middlemost() const;

    float patience = 3;    ///< s without a touch
    float reach = 7;       ///< units from the middle; further out targets are behind the prizes
    float fingerScale = 1; ///< of the hand
    FIELDS(patience, reach, fingerScale)

    float idle = 0;        ///< s since the last touch
    bool hasBegun = false; ///< a finger that was down before doesn't spray
    Ref<Target> target;
    std::optional<KOZ_Tutorials::FingerTutorial> hand;
};

} // namespace Game::WaterClub::WaterGun::Scripts
