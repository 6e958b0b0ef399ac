#pragma once

#include "location/core/Places.h"
#include "location/life/things/held/HeldItem.h"

namespace Location::DrawClub {

class FramePictureController : public AStartTakerInializator {};

/// A framed picture, for a wall or a hook. Dropped on nothing, it goes back to where it was taken from.
class FramePictureActivity : public HeldItem {
public:
    void OnDragStart() override;
    void OnDragEnd() override;

protected:
    void OnStarted() override;
    const ItemRules& Rules() const override;

private:
    Ref<FramePictureController> pictureController;
    FIELDS(pictureController)
};

} // namespace Location::DrawClub
