#pragma once

#include "location/life/games/GamePlayerState.h"

// What dolls do at an APerformancePlace, and with its thing.

namespace Location {

/// Her thing doesn't come along when a finger takes her.
class PerformerState : public GamePlayerState {
public:
    explicit PerformerState(PersonageController& doll) : GamePlayerState(doll, {}) {}
    void StopPlay() override;
};

/// Without her thing she sits down and asks for it.
class SeatedPerformerState : public PerformerState {
public:
    SeatedPerformerState(PersonageController& doll, WishType lack) : PerformerState(doll), lack(lack) {}
    void Play(ActivityTaker& place) override;

private:
    WishType lack;
};

/// Her wish waits for the performance, which begins now if she is at its place.
class PerformanceItemState : public AActivityState {
public:
    PerformanceItemState(PersonageController& doll, TakerType stage) : AActivityState(doll), stage(stage) {}
    void Play(MovableActivity& item) override;

protected:
    virtual void PlayElsewhere(MovableActivity& item) = 0;
    void ShowProps(const Activity& item);

private:
    TakerType stage;
};

} // namespace Location
