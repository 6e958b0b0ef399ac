#pragma once

#include "location/life/games/AGamePlace.h"

namespace Location {

/// A place where one doll performs with one thing: the DJ's table, the easel. She may come with it,
/// or wait there until she gets it; after a snack meanwhile she asks for it again. After a few seconds she
/// leaves both; if she wished for it, after she has paid.
///
/// Its one slot in `players` says where she performs, and has the hint.
class APerformancePlace : public AGamePlace {
public:
    /// Nothing happens while a performance runs, or without a doll who has the thing.
    void StartGame() override;
    void FinalActions() override { ReloadPlaying(); }
    void OnPlayerLeft(PersonageController& player) override;

protected:
    explicit APerformancePlace(ActivityType item) : AGamePlace({.items = {item}, .sleepsForAnyone = true}) {}

    /// What is seen and heard of it begins; `ResetGame` ends that.
    virtual void Perform(PersonageController& player) = 0;
    /// Seconds; asked when it has begun.
    virtual float Duration(const PersonageController& player, bool isWished) const;

    void PersonageTaker_onBreakActivity(ActivityType kind, PersonageController& player) override;

private:
    Steps PlayGame(Ref<PersonageController> player);
    Steps WaitAgain(Ref<PersonageController> player);
};

} // namespace Location
