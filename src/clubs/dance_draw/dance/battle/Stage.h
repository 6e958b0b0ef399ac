#pragma once

#include "location/core/ActivityTaker.h"

namespace Location::RurerEdar {

/// A place on the stage. How a doll dances there is the state of `TakerType::STAGE`.
class StageTaker : public ActivityTaker {};

/// Hears every tap on a thing that stands still, and lets it pass.
class StationaryActivitiesEventsHanlder : public Component {
protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void OnTap(Activity&) {}
};

} // namespace Location::RurerEdar
