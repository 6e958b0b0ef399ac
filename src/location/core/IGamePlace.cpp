#include "location/core/IGamePlace.h"

#include "location/core/doll/PersonageActivity.h"
#include "location/core/doll/PersonageTaker.h"

namespace Location {

using Checker = APersonageActivitiesChecker;

void Checker::OnShown() {
    PersonageTaker::onSetActivity.Add(this, &Checker::PersonageTaker_onSetActivity);
    PersonageTaker::onBreakActivity.Add(this, &Checker::PersonageTaker_onBreakActivity);
    PersonageActivity::onSetOnTaker.Add(this, &Checker::PersonageActivity_onSetTaker);
    PersonageActivity::onBreakTaker.Add(this, &Checker::PersonageActivity_onBreakTaker);
}

void Checker::OnHidden() {
    PersonageTaker::onSetActivity.Remove(this, &Checker::PersonageTaker_onSetActivity);
    PersonageTaker::onBreakActivity.Remove(this, &Checker::PersonageTaker_onBreakActivity);
    PersonageActivity::onSetOnTaker.Remove(this, &Checker::PersonageActivity_onSetTaker);
    PersonageActivity::onBreakTaker.Remove(this, &Checker::PersonageActivity_onBreakTaker);
}

} // namespace Location
