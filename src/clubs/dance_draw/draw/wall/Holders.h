#pragma once

#include "location/core/Places.h"

namespace Location::DrawClub {

/// A wall on which stickers and framed pictures stay where they are dropped.
class WallHolderTaker : public FreeTableTaker {
public:
    void Action(Activity& target) override;
    Vec3 RandomPointInWorldBounds() const;
};

/// A basket for any number of toys and stickers.
class BacketHolderTaker : public FreeTableTaker {
public:
    void Action(Activity& target) override;
};

/// A hook for one framed picture.
class WallCustomFrameHolderTaker : public ActivityTaker {
public:
    void Action(Activity& target) override;
};

} // namespace Location::DrawClub
