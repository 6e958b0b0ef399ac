#pragma once

#include "location/core/StationaryActivity.h"
#include "location/life/things/outfits/OutfitVariantController.h"

namespace Location::RurerEdar {

/// Knows the mannequin that shows what comes out of a shoes box.
class ShoesBoxController : public Component {
public:
    Event<> onChanged; ///< the mannequin shows the next pair

    void ChangeOutfit();

    FIELDS(outfitVariantController, onChanged)

private:
    Ref<OutfitVariantController> outfitVariantController;
};

/// A box of shoes: every tap brings out another pair.
class ShoesBoxActivity : public StationaryActivity {
public:
    void Action(ActivityTaker* place) override;

    FIELDS(controller)

private:
    Ref<ShoesBoxController> controller;
};

} // namespace Location::RurerEdar
