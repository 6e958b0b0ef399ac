#pragma once

#include "clubs/sport_water/water/river/ALongPoolObject.h"
#include "location/core/doll/PersonageController.h"

namespace Location::WaterClub {

/// A doll as a rider of the lazy river. At fixed stretches of its way she passes behind the scenery, and on a
/// board she makes herself small for that.
class PersonageLongPoolActionController : public ALongPoolObject {
public:
    /// One of the movements with her board; in a life buoy she has only one.
    void ChangeAnimation(int index);
    /// A little smaller, as she stands on a board: so her face stays below the buttons.
    void LookFarAway(bool far);

    FIELDS(personageController)

protected:
    void OnInitialization() override;
    void OnMoveRestarted() override;
    void OnWayPointChange(int point) override;

private:
    Ref<PersonageController> personageController;
    Ref<Activity> targetActivity;   ///< her float
    std::optional<Vec3> sizeAshore; ///< while she looks far away
};

} // namespace Location::WaterClub
