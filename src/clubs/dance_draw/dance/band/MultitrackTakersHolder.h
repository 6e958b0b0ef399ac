#pragma once

#include "location/core/ActivityTaker.h"
#include "location/core/MovableActivity.h"

namespace Location {
class PersonageController;
}

namespace Location::RurerEdar {

/// Sends the band's dolls away: at once when it is stopped, after their joy when its song is over.
class MultitrackTakersHolder : public Component {
protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void FreeAll();
    void FreeAllWin();
    Steps FreeTakerWin(Ref<PersonageController> doll, Ref<ActivityTaker> place);
    Steps FreeActivityWin(Ref<MovableActivity> item, Ref<ActivityTaker> hands);

    std::vector<Ref<ActivityTaker>> takersList;       ///< drums and piano
    std::vector<Ref<MovableActivity>> activitiesList; ///< guitars and trumpet
    FIELDS(takersList, activitiesList)
};

} // namespace Location::RurerEdar
