#pragma once

#include "minigames/sport/bowling/lane/Skittle.h"
#include "minigames/sport/bowling/lane/SkittleFormation.h"

namespace Game::Bowling {

/// Sets up the pins and counts those that fall.
class SkittleSpawnController : public Component {
public:
    Event<int> HittedSkittles; ///< for each pin found fallen, with their number since the last reset

    /// Makes the pins, once for a match.
    void Init();
    int CountSkittles() const { return int(skittleFormation->points.size()); }
    void CheckPoints();
    void ResetCount() { count = 0; }
    bool IsAnyFalling() const { return std::ranges::any_of(skittleInstances, &Skittle::IsFalling); }
    bool IsAnyTottering() const { return std::ranges::any_of(skittleInstances, &Skittle::IsTottering); }
    /// All stand again; those that fell come down one after the other, from `wait` seconds on.
    void ResetSkittles(float wait = 0);
    void HideSkittles();
    /// The x of any standing pin; 0 when there is none.
    float GetPositionXForHit();

protected:
    void OnHidden() override;

private:
    void Add() { HittedSkittles.Raise(++count); }

    Ref<SkittleFormation> skittleFormation;
    Ref<Object> parent, prefab;
    std::vector<Ref<Skittle>> skittleInstances;
    int count = 0;
    FIELDS(skittleFormation, parent, prefab)
};

} // namespace Game::Bowling
