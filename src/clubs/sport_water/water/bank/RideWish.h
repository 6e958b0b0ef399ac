#pragma once

#include "location/core/ActivityTaker.h"

namespace Location::WaterClub {

/// A doll's wish for a ride that she can't have without a life buoy. It ends when she is refused, and a wish
/// for a slide also when she gets the buoy. As soon as she wears one she has it anew, so that the ride pays.
class RideWish : public Component {
public:
    /// Her wish is about to end, and may be for this ride.
    void Keep(ActivityTaker& place);
    /// She wears a buoy. If she has wished for something else since, she forgets the ride.
    void Renew();

private:
    Ref<ActivityTaker> ride;
};

} // namespace Location::WaterClub
